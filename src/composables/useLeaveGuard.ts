import { useBackGuard } from './useBackGuard'

/** Whoever is about to leave something unsaved behind is asked first. */
export function useLeaveGuard(isUnsaved: () => unknown) {
  const ask = () => void $toolTipBox({ content: '离开后，已编辑的内容不会保留', cancelVal: '继续编辑', confirmVal: '离开' }).then(() => $backPage(), () => {})
  useBackGuard([[isUnsaved, ask]])
}
