import { useLayoutEffect, useRef, useState, type RefObject } from 'react'
import { View, type ViewProps } from 'react-native'
import { keepRowOrder } from './keepRowOrder'

interface CellProps extends ViewProps {
  index: number
  ref?: RefObject<View | null>
}

/** What holds a row. One that has just left the list may still report its size, for which the list has no place. */
export function useCell(rowCount: number) {
  const newestCount = useRef(rowCount)
  useLayoutEffect(() => {
    newestCount.current = rowCount
  }, [rowCount])
  const [Cell] = useState(() => function Cell({ index, onLayout, ref, style, ...cell }: CellProps) {
    useLayoutEffect(() => keepRowOrder(ref?.current, index), [ref, index])
    // The list places rows to within a pixel. Each lies over the next one, which would hide the line at its foot.
    const place = [style, { zIndex: -index }]
    return <View ref={ref} {...cell} style={place} onLayout={(event) => index < newestCount.current && onLayout?.(event)} />
  })
  return Cell
}
