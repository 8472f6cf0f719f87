/** With a third entry a large figure is told in ten thousands. */
export type FigureLabel<Figures> = [label: string, field: keyof Figures, short?: 'count' | 'amount']
