/** With `short`, a figure above 10,000 is shown in units of 10,000. */
export type FigureLabel<Figures> = [label: string, field: keyof Figures, short?: 'count' | 'amount']
