import { inOwnOrder } from './inOwnOrder'

/** "Dubai · Lane A · 24 lots", without what is empty. */
export const dotted = (parts: readonly (string | number | false | null | undefined)[]) =>
  parts.flatMap((part) => (part ? inOwnOrder(String(part)) : [])).join(' · ')
