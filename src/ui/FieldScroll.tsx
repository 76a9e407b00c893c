import { useRef, type RefObject } from 'react'
import { ScrollView, TextInput, type LayoutChangeEvent, type ScrollViewProps, type View } from 'react-native'
import { device } from '../platform/device'

interface FieldScrollProps extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>
}

/**
 * Scrolls what gives way to the keyboard as a whole. When that takes some of its room, the field in which somebody types
 * stays in sight; browsers see to that themselves.
 */
export function FieldScroll({ ref, onLayout, ...props }: FieldScrollProps) {
  const own = useRef<ScrollView>(null)
  const scroll = ref ?? own
  const content = useRef<View>(null!)
  const lastRoom = useRef(0)

  function measure(event: LayoutChangeEvent) {
    const room = event.nativeEvent.layout.height
    if (room < lastRoom.current && !device.isWeb) showField(room)
    lastRoom.current = room
    onLayout?.(event)
  }

  function showField(room: number) {
    const page = content.current
    page.measure((_x, _y, _width, length) =>
      TextInput.State.currentlyFocusedInput()?.measureLayout(page, (_left, top, _fieldWidth, height) => {
        // An iPhone scrolls beyond the end, too.
        const y = Math.min(top + height / 2 - room / 2, length - room)
        scroll.current?.scrollTo({ y: Math.max(0, y) })
      }),
    )
  }

  return <ScrollView ref={scroll} innerViewRef={content} keyboardShouldPersistTaps="handled" {...props} onLayout={measure} />
}
