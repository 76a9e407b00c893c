import { createContext } from 'react'

/** Whether the screen around a control can be seen. The shell tells it before another screen covers this one. */
export const ScreenInSight = createContext(true)
