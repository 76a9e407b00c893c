import { useEffect } from 'react'
import { useJoinBar } from '../ui/joinBar'
import { useRoomWidth } from '../ui/roomWidth'
import type { TabsProps } from '../ui/Tabs'
import type { Navigator } from './Navigator'

/** Puts a page's tabs behind its title where the room is at least so wide; tells whether they stand there. */
export function useBarTabs(navigator: Navigator, tabs: TabsProps, width: number): boolean {
  const isInBar = useRoomWidth() >= width
  useEffect(() => navigator.setTabs(isInBar ? tabs : undefined), [navigator, isInBar, tabs])
  // Another page can take the place of this one under the same bar.
  useEffect(() => () => navigator.setTabs(), [navigator])
  useJoinBar(!isInBar)
  return isInBar
}
