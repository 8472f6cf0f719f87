/** Nobody gives a new name to what has just got another one on another phone without knowing it. Rejects when the person would rather not. */
export async function askToRename(was: string | undefined, is: string | undefined, mine: string) {
  if (is !== undefined && is !== was && is !== mine)
    await $toolTipBox({ content: `“${was ?? ''}”刚被改名为“${is}”，仍要改为“${mine}”？`, confirmVal: '修改' })
}
