import type { ReactNode } from 'react'
import type { NavigatorEvent } from './navigation'
import type { NavButton } from './routes'

/** What the layout does for its screen; the functions stay the same for as long as the screen is shown. */
export interface LayoutFunctions {
  /** `screen` tells who asks: a pane beside the screen does not change its bar. */
  changeScreenTitle: (change: { screen: string; title: string }) => void
  setScreenRightButtons: (change: { screen: string; rightButtons: readonly NavButton[] }) => void
  showErrorMessage: (text: string) => void
  closeSnackBar: () => void
  /** Shows a view over the screen, in place of any other. `lockBack`: it needs an answer, the back key does not close it. */
  showModal: (view: () => ReactNode, kind?: 'confirmBid', lockBack?: boolean) => void
  closeModal: () => void
  /** For screens that listen to their navigator themselves: passes on what they do not answer. */
  parentNavigatorEvent: (event: NavigatorEvent) => void
}
