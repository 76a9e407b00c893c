import { createContext, type ComponentType } from 'react'

/** What stands in the place of a web page that did not load. How that looks is known below, where the application begins. */
export const PageFailure = createContext<ComponentType<{ onRetry: () => void }>>(() => null)
