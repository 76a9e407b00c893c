import { createContext } from 'react'

/** Lets what stands in the list's pane take the other one as well, until the function that it returns is called. */
export const FillPanes = createContext<() => (() => void) | void>(() => {})
