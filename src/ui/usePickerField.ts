import { useRef, useState } from 'react'
import type { View } from 'react-native'
import type { ScreenArea } from './placePopover'

/** A field that opens a picker: where it stands while the picker is open, and the ways to open and close it. */
export function usePickerField() {
  const ref = useRef<View>(null)
  const [field, setField] = useState<ScreenArea>()
  return {
    ref,
    field,
    open: () => ref.current?.measureInWindow((x, y, width, height) => setField({ x, y, width, height })),
    close: () => setField(undefined),
  }
}
