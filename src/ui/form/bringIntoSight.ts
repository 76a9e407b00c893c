import type { View } from 'react-native'
import type { FormPageScroll } from './FormScroll'

const ROOM_ABOVE = 24

/** The whole field, with its name and what is wrong with it. */
export function bringIntoSight(place: View | null, page: FormPageScroll | null) {
  const content = page?.content.current
  if (content) place?.measureLayout(content, (_left, top) => page?.scroll.current?.scrollTo({ y: Math.max(0, top - ROOM_ABOVE) }))
}
