import type { PermissionKind } from '@/platform/permissions'

/** Says what the phone is about to ask for and why, unless all of it is allowed. Rejects when the person would rather not. */
export async function explainPermissions(kinds: PermissionKind[], reason: string) {
  const held = await Promise.all(kinds.map($checkAppPermission))
  if (held.includes(false))
    await $toolTipBox({ content: reason, confirmVal: '继续' })
}
