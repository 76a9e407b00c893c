import { fillText } from './fillText'

/** "Invoice Date: 12/28/2026"; not every language sets the colon like English. */
export const labelled = (label: string, value: string | number): string => fillText('global.labelled', { label, value })
