import { useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { focusQuietly } from '../../../ui/focusQuietly'
import { IconButton } from '../../../ui/IconButton'

/** Only slides this near to the one in sight are drawn. */
const SLIDES_AHEAD = 2

export interface PicturePagerHandle {
  show: (index: number, animated?: boolean) => void
}

interface PicturePagerProps {
  count: number
  /** Of a slide. */
  width: number
  gap?: number
  firstIndex?: number
  index: number
  onIndexChange: (index: number) => void
  /** What is not in sight takes no keys: the strip would turn to it. */
  renderSlide: (index: number, isInSight: boolean) => ReactNode
  /** No finger turns it. */
  locked?: boolean
  /** Of the slide in sight. With it the keys begin here. */
  name?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<PicturePagerHandle>
}

// A browser snaps by style, phones by the distance of the slides.
const snapping = device.isWeb ? ({ scrollSnapType: 'x mandatory' } as ViewStyle) : undefined
const snappingSlide = device.isWeb ? ({ scrollSnapAlign: 'center' } as ViewStyle) : undefined

/** A row of slides that a finger moves by one; a mouse has arrows. */
export function PicturePager(props: PicturePagerProps) {
  const { count, width, gap = 0, firstIndex = 0, index, onIndexChange, renderSlide, locked, name, style, ref } = props
  const strip = useRef<ScrollView>(null)
  const step = width + gap
  const hasArrows = device.hasMouse()
  const isPlaced = useRef(false)
  const show = (position: number, animated = true) => {
    isPlaced.current = true
    strip.current?.scrollTo({ x: position * step, animated })
  }
  useImperativeHandle(ref, () => ({ show }))

  const takesKeys = name !== undefined
  useEffect(() => {
    if (takesKeys) focusQuietly(strip.current?.getScrollableNode())
  }, [takesKeys])

  /** Only once: a later layout, as when a browser's bars give way, must not take back a turn under way. */
  const place = () => {
    if (!isPlaced.current) show(firstIndex, false)
  }

  const settle = (position: number) => {
    if (position !== index && position >= 0 && position < count) onIndexChange(position)
  }

  return (
    <View style={[{ width }, style]}>
      <ScrollView
        ref={strip}
        horizontal
        // The arrow keys turn it too.
        tabIndex={0}
        role={takesKeys ? 'group' : undefined}
        aria-label={name}
        scrollEnabled={!locked}
        showsHorizontalScrollIndicator={false}
        snapToInterval={step}
        decelerationRate="fast"
        disableIntervalMomentum
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => settle(Math.round(nativeEvent.contentOffset.x / step))}
        onLayout={place}
        style={snapping}
        contentContainerStyle={{ gap }}
      >
        {Array.from({ length: count }, (_, position) => (
          <View key={position} style={[{ width }, snappingSlide]}>
            {Math.abs(position - index) <= SLIDES_AHEAD && renderSlide(position, position === index)}
          </View>
        ))}
      </ScrollView>
      {hasArrows && index > 0 && (
        <IconButton
          icon="chevron-left"
          label={i18n.translate('lotdetails.picture.previous')}
          ground="raised"
          onPress={() => show(index - 1)}
          style={[styles.arrow, styles.left]}
        />
      )}
      {hasArrows && index < count - 1 && (
        <IconButton
          icon="chevron-right"
          label={i18n.translate('lotdetails.picture.next')}
          ground="raised"
          onPress={() => show(index + 1)}
          style={[styles.arrow, styles.right]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: '50%', marginTop: -22, opacity: 0.9 },
  left: { left: 12 },
  right: { right: 12 },
})
