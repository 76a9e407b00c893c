import { createContext, useCallback, useContext, type ReactNode } from 'react'
import { PageContexts } from './PageContext'

interface DialogOptions {
  /** There is no way out but the answers: the back key and escape leave the dialog open. */
  needsAnswer?: boolean
  /** Where the platform's phones have no back key, a swipe down closes the dialog too: for one that does not scroll. */
  closesOnSwipe?: boolean
}

export interface DialogRequest extends DialogOptions {
  content: ReactNode
  /** Puts the contexts of the component that asks around the dialog. */
  withContexts: (content: ReactNode) => ReactNode
}

const outside = () => {
  throw new Error('Dialogs open, and close, within a DialogHost')
}

/** Both are filled by `DialogHost`. */
export const DialogOpener = createContext<(dialog: DialogRequest) => void>(outside)
export const DialogCloser = createContext<() => void>(outside)

export type OpenDialog = (content: ReactNode, options?: DialogOptions) => void

/**
 * Opens dialogs over the screen around the component:
 *
 *     const openDialog = useDialog()
 *     openDialog(<SaveSearchForm query={query} />)
 *
 * A dialog has the contexts of the component that opens it, and goes with its screen. It never takes the place of
 * another one, but lies over it. What is in it ends it with `useCloseDialog`.
 */
export function useDialog(): OpenDialog {
  const open = useContext(DialogOpener)
  const withContexts = useContext(PageContexts)
  return useCallback((content, options) => open({ content, withContexts, ...options }), [open, withContexts])
}

/** Closes the dialog around the component. */
export const useCloseDialog = () => useContext(DialogCloser)
