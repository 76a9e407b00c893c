import { createContext } from 'react'

/** Lets what stands in the list's pane take the other one as well, until the function that it returns is called. */
export const FillPanes = createContext<() => (() => void) | void>(() => {})

/** Lets a list tell the pane beside it that its rows are on their way, until the function that it returns is called. */
export const AwaitRows = createContext<() => (() => void) | void>(() => {})
