import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'
import { device } from '../platform/device'
import { layers } from './layers'

interface AnnouncementOptions {
  /** What lies over the screen tells its own news, and this is silent meanwhile. */
  isOnScreen?: boolean
}

/** A screen reader on a phone says what has come up or changed. In browsers the roles "alert" and "status" see to it. */
export function useAnnouncement(text: string | false | undefined, { isOnScreen }: AnnouncementOptions = {}) {
  useEffect(() => {
    if (!text || device.isWeb || (isOnScreen && layers.isCovered())) return
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
  }, [text, isOnScreen])
}
