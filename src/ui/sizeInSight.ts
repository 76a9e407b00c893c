import type { LayoutChangeEvent, LayoutRectangle } from 'react-native'

/**
 * For `onLayout`, where the size decides what is drawn. In a browser everything on a covered screen has none, and would be
 * seen as drawn for that in the first moment after the other screen has gone.
 */
export const sizeInSight = (take: (size: LayoutRectangle) => void) => ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
  if (layout.width > 0) take(layout)
}
