import { createContext, useContext, useState, type ReactNode } from 'react'
import { newLayerId } from './Layer'

/** The layer that the sheets around here share. */
export const SharedSheet = createContext<number | undefined>(undefined)

/** Around sheets of which one takes the place of the other: they are one that stays, and whose contents change. */
export function SheetSteps({ children }: { children: ReactNode }) {
  const outer = useContext(SharedSheet)
  const [own] = useState(newLayerId)
  return <SharedSheet value={outer ?? own}>{children}</SharedSheet>
}
