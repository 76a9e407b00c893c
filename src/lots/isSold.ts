import type { LotRecord } from './lotRecord'

/** Nobody can bid on the lot any more; its seller may still have to agree. */
export const isSold = ({ bidState, soldFlag }: Pick<LotRecord, 'bidState' | 'soldFlag'>): boolean => bidState === 'SOLDLOT' || Boolean(soldFlag)
