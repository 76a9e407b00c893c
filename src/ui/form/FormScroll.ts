import { createContext, type RefObject } from 'react'
import type { ScrollView, View } from 'react-native'

export interface FormPageScroll {
  scroll: RefObject<ScrollView | null>
  /** What moves in it, from its upper end on. */
  content: RefObject<View | null>
}

/** What scrolls around a form, so that its first mistake can be brought into sight on a phone. A browser finds it by itself. */
export const FormScroll = createContext<FormPageScroll | null>(null)
