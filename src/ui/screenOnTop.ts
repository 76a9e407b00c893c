import { createContext } from 'react'

/** Whether the screen around a control is the one on top. The shell tells it before another screen covers this one. */
export const ScreenOnTop = createContext(true)
