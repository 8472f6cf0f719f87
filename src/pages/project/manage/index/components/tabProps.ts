import type { ProjectParty, WorkbenchHome } from '@/records/projects'

/** What each tab of the workbench gets to know. */
export interface TabProps {
  /** Missing until it has loaded. */
  party?: ProjectParty
  tools: WorkbenchHome['icos']
  can: (code: string) => boolean
  /** Opens a screen that knows by `projectSquareId` whose it is. */
  open: (url: string) => unknown
}
