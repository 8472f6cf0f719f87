/** Shows a cell's whole text, and copies it if wished. */
export function previewText(content = '') {
  $toolTipBox({ content, cancelVal: '关闭', confirmVal: '复制' }).then(() => $copy(content), () => {})
}
