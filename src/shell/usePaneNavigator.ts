import { useMemo } from 'react'
import { Navigator } from './Navigator'

class PaneNavigator extends Navigator {
  override setTitle(): void {}
  override setButtons(): void {}
  override remember(): void {}
  override listen(): void {}
}

/** For what stands beside a screen on a tablet: it opens screens as the screen does, but the title bar is not its own. */
export const usePaneNavigator = ({ navigatorID, navigatorEventID, screenInstanceID }: Navigator): Navigator =>
  useMemo(() => new PaneNavigator(navigatorID, navigatorEventID, screenInstanceID), [navigatorID, navigatorEventID, screenInstanceID])
