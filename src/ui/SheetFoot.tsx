import { createContext, useContext, useLayoutEffect, type ReactNode } from 'react'

/** Takes what a sheet draws in its foot. */
export const SheetFootPlace = createContext<(foot: ReactNode) => void>(() => {})

/** For a step that brings its own buttons: they stand in the foot of the sheet around it, in sight however long the step is. */
export function SheetFoot({ children }: { children: ReactNode }) {
  const place = useContext(SheetFootPlace)
  useLayoutEffect(() => place(children), [place, children])
  useLayoutEffect(() => () => place(undefined), [place])
  return null
}
