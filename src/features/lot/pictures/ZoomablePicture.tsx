import { StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Picture } from '../../../ui/Picture'

const CLOSEST = 5
const BY_DOUBLE_TAP = 2.5

interface ZoomablePictureProps {
  source: string
  name: string
  /** Shown while the picture loads. */
  placeholder: string
  width: number
  height: number
  isZoomed: boolean
  /** While a picture is zoomed, a moving finger moves it and turns no page. */
  onZoom: (isZoomed: boolean) => void
}

/** A picture that comes closer by two fingers, or by a double tap. */
export function ZoomablePicture(props: ZoomablePictureProps) {
  const { source, name, placeholder, width, height, isZoomed, onZoom } = props
  const scale = useSharedValue(1)
  const x = useSharedValue(0)
  const y = useSharedValue(0)
  const start = useSharedValue({ scale: 1, x: 0, y: 0 })

  const begin = () => {
    'worklet'
    start.value = { scale: scale.value, x: x.value, y: y.value }
  }
  /** The picture's edges stop at those of the screen. */
  const within = (offset: number, size: number) => {
    'worklet'
    const most = ((scale.value - 1) * size) / 2
    return Math.min(most, Math.max(-most, offset))
  }
  const pinch = Gesture.Pinch()
    .onStart(() => {
      begin()
      // It grows over what stands around it.
      scheduleOnRN(onZoom, true)
    })
    .onUpdate((event) => {
      scale.value = Math.min(CLOSEST, Math.max(1, start.value.scale * event.scale))
      x.value = within(x.value, width)
      y.value = within(y.value, height)
    })
    .onEnd(() => scheduleOnRN(onZoom, scale.value > 1))
  const move = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(begin)
    .onUpdate((event) => {
      x.value = within(start.value.x + event.translationX, width)
      y.value = within(start.value.y + event.translationY, height)
    })
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => {
      const isNear = scale.value > 1
      scale.value = withTiming(isNear ? 1 : BY_DOUBLE_TAP)
      x.value = withTiming(0)
      y.value = withTiming(0)
      scheduleOnRN(onZoom, !isNear)
    })
  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }))

  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, move))} touchAction={isZoomed ? 'none' : 'pan-x'}>
      <Animated.View style={[{ width, height }, moved]}>
        <Picture
          source={source}
          accessibilityLabel={name}
          placeholder={placeholder}
          contentFit="contain"
          style={styles.picture}
        />
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  // A browser would drag the picture away as a file.
  picture: { flex: 1, pointerEvents: 'none' },
})
