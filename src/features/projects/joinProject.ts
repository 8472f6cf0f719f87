/*
 * Sends the request for a signed-in user, then confirms it in a dialog with a single button.
 * Repeated taps are held back for each project id separately.
 */
import type { Numeric } from '@/records/common'
import { oneAtATime } from '@/kit/saving/oneAtATime'
import { createScreenCheck } from '@/shell/stack'

/** Adds a project to all business units of the user. */
export const joinProject = oneAtATime(async (projectId: Numeric) => {
  if (!$checkLogin())
    return
  // Taken before the request, so that a user who has left meanwhile sees no dialog.
  const isStillHere = createScreenCheck()
  await $API.project.client.addCareerProject.http({ projectId })
  if (isStillHere())
    await $toolTipBox({ content: '该项目已加入至您的所有事业部中，您可以选择事业部联营项目', confirmVal: '完成', delCancel: true }).catch(() => {})
}, projectId => projectId)
