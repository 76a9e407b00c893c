import { useContext, useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'
import { device } from '../platform/device'
import { layers } from './layers'
import { ScreenInSight } from './screenInSight'
import { useNewest } from './useNewest'

interface AnnouncementOptions {
  /** A dialog over the screen tells its own news; this is silent meanwhile. */
  isOnScreen?: boolean
}

/** A screen reader on a phone says what has come up or changed. In browsers the roles "alert" and "status" see to it. */
export function useAnnouncement(text: string | false | undefined, { isOnScreen }: AnnouncementOptions = {}) {
  const isInSight = useContext(ScreenInSight)
  const announce = useNewest((words: string) => {
    if (device.isWeb || !isInSight || (isOnScreen && layers.isCovered())) return
    AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true })
  })
  useEffect(() => {
    if (text) announce(text)
  }, [text, announce])
}
