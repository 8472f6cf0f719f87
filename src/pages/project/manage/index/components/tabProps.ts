import type { ProjectParty, WorkbenchHome } from '@/records/projects'

export interface TabProps {
  /** Missing until it has loaded. */
  party?: ProjectParty
  tools: WorkbenchHome['icos']
  can: (code: string) => boolean
  /** Opens a screen and adds the party's `projectSquareId` to its query. */
  open: (url: string) => unknown
}
