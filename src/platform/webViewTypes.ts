import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export interface WebViewHandle {
  goBack(): void
  stopLoading(): void
}

export interface WebViewWrapperProps {
  url: string
  /** A page of our own, shown in place of the one at `url`; it may use what belongs to that address. */
  html?: string
  /** Shows progress until the first page has loaded. */
  startInLoadingState?: boolean
  /** Runs in every page after it has loaded; a browser allows it only on pages of the application's own origin. */
  injectedJavaScript?: string
  styles?: StyleProp<ViewStyle>
  /** What the page stores on the device is there at the next visit: for a page that is its own application. */
  keepsData?: boolean
  /** The device's own wallet may be used on the page. */
  takesPayments?: boolean
  /** Read out by a screen reader. */
  title?: string
  /**
   * Asked before the page moves to an address; true keeps the page where it is. Whoever hears of the move alone is too late
   * for a document: Android loads that into the phone's downloads.
   */
  takesOver?: (address: string) => boolean
  /** Told each address to which the page moves, and the return address that a page of our own posts. */
  onNavigate?: (address: string) => void
  /** Hears the words that the page at `url` sends; what another site sends is left out. */
  onMessage?: (text: string) => void
  ref?: Ref<WebViewHandle>
}
