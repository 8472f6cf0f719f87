import type { Spec } from '@/records/goods'

/** The traffic value (流量值) that comes with a gift. */
export const trafficText = ({ luckyPrice }: Pick<Spec, 'luckyPrice'>) => `流量值:${luckyPrice || 0}L`
