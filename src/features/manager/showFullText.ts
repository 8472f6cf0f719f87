/** Shows the whole text of a cell and offers to copy it. */
export function showFullText(content = '') {
  if (!content)
    return
  $toolTipBox({ content, cancelVal: '关闭', confirmVal: '复制' }).then(() => $copy(content), () => {})
}
