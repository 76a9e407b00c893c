import BottomSheet, {
  BottomSheetBackdrop,
  BottomSheetScrollView,
  BottomSheetTextInput,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
} from '@gorhom/bottom-sheet'
import { createContext, useContext, useEffect, useEffectEvent, useRef, useState, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, TextInput, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '../platform/device'
import { layers } from './layers'
import { useScreenFoot } from './screenFoot'
import { ScreenInSight } from './screenInSight'
import { TextInputRenderer, type NativeFieldProps } from './textInputRenderer'
import { theme } from './theme'
import { Touchable } from './Touchable'

const { colors, radii, shadows, spacing } = theme

const DRAG_DISTANCE = 8

// A browser moves its fields above the keyboard by itself, and the sheet's own field fails there.
const PanelInput = (device.isWeb ? TextInput : BottomSheetTextInput) as ComponentType<NativeFieldProps>
const renderPanelInput = (props: NativeFieldProps) => <PanelInput {...props} />

/** What a closed panel holds can be seen while it is pulled up, but a browser's focus must not wander into it. */
function keepFocusOut(content: View | null, isClosed: boolean) {
  if (content && device.isWeb) Object.assign(content, { inert: isClosed })
}

// What hangs below the screen is cut off. A browser would scroll it into view with the next field that takes the focus,
// and so the panel out of its place, were it merely hidden.
const cutOff = { overflow: device.isWeb ? 'clip' : 'hidden' } as ViewStyle

interface BottomPanelProps {
  open: boolean
  /** Told when the reader drags the panel, presses its grip or presses beside it; the owner passes `open` back. */
  onOpenChange: (open: boolean) => void
  /** Names the panel for a screen reader. */
  label: string
  /** Above the content. It stays in sight while the panel is closed; without one a closed panel is gone. */
  header?: ReactNode
  /** Scrolls when it is higher than the screen. */
  children: ReactNode
  /** The panel cannot be dragged, nor closed by a press beside it. */
  locked?: boolean
  /** What the back key and escape do in place of closing the panel, also while it is locked. */
  onBack?: () => void
}

/** A panel over the lower part of the screen that it stands in, as high as its content. */
export function BottomPanel({ open, onOpenChange, label, header, children, locked = false, onBack }: BottomPanelProps) {
  const { width, height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const [roomHeight, setRoomHeight] = useState(height - top)
  const [headHeight, setHeadHeight] = useState(72)
  const openIndex = header ? 1 : 0
  useScreenFoot(open ? height : header ? headHeight + bottom : 0)
  const isInSight = useContext(ScreenInSight)
  const goBack = useEffectEvent(() => (onBack ? onBack() : onOpenChange(false)))
  const takesBack = open && isInSight && (!locked || !!onBack)
  useEffect(() => (takesBack ? layers.putPanel(() => goBack()) : undefined), [takesBack])
  const backdrop = locked ? FixedBackdrop : header ? LoweringBackdrop : ClosingBackdrop
  return (
    <TextInputRenderer value={renderPanelInput}>
      <PanelHead value={{ open, label, locked, header, onToggle: () => onOpenChange(!open), onHeight: setHeadHeight }}>
        <View style={[styles.room, cutOff]} onLayout={({ nativeEvent }) => setRoomHeight(nativeEvent.layout.height)}>
          <BottomSheet
            // Cut off by the view around it alone.
            detached={device.isWeb}
            index={open ? openIndex : openIndex - 1}
            snapPoints={header ? [headHeight + bottom] : undefined}
            maxDynamicContentSize={roomHeight - spacing.md}
            onChange={(index) => onOpenChange(index >= openIndex)}
            enablePanDownToClose={!header && !locked}
            enableHandlePanningGesture={!locked}
            enableContentPanningGesture={!locked}
            keyboardBehavior="interactive"
            keyboardBlurBehavior="restore"
            android_keyboardInputMode="adjustResize"
            // One element for a screen reader otherwise, with all that it holds out of reach.
            accessible={false}
            accessibilityRole={null}
            accessibilityLabel={null}
            handleComponent={PanelHandle}
            backdropComponent={backdrop}
            backgroundComponent={PanelGround}
            style={[styles.panel, { marginHorizontal: Math.max(0, (width - theme.readableWidth) / 2) }]}
          >
            <BottomSheetScrollView
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={{ paddingBottom: bottom + spacing.md }}
            >
              <View ref={(content) => keepFocusOut(content, !open)} aria-hidden={!open} style={styles.content}>
                {children}
              </View>
            </BottomSheetScrollView>
          </BottomSheet>
        </View>
      </PanelHead>
    </TextInputRenderer>
  )
}

interface PanelHeadValue extends Pick<BottomPanelProps, 'open' | 'label' | 'locked' | 'header'> {
  onToggle: () => void
  onHeight: (height: number) => void
}

const PanelHead = createContext<PanelHeadValue | null>(null)

/** The sheet mounts a component here, not an element: the header reaches it by context and so keeps its state. */
function PanelHandle() {
  const head = useContext(PanelHead)
  const pressedAt = useRef(0)
  if (!head) return null
  return (
    <View onLayout={(event) => head.onHeight(event.nativeEvent.layout.height)}>
      <Touchable
        aria-label={head.label}
        aria-expanded={head.open}
        disabled={head.locked}
        onPressIn={({ nativeEvent }) => (pressedAt.current = nativeEvent.pageY)}
        onPress={({ nativeEvent }) => {
          // The grip follows the finger, so the end of a drag looks like a press.
          const dragged = Math.abs((nativeEvent.pageY ?? pressedAt.current) - pressedAt.current) > DRAG_DISTANCE
          if (!dragged) head.onToggle()
        }}
        hitSlop={{ top: 12 }}
        style={styles.grip}
        testID="panelGrip"
      >
        {!head.locked && <View style={styles.bar} />}
      </Touchable>
      {head.header}
    </View>
  )
}

const PanelGround = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.ground]} />

// A screen reader closes the panel by its grip.
const unheard = { accessible: false, accessibilityRole: null, accessibilityLabel: null }
const FixedBackdrop = (props: BottomSheetBackdropProps) => <BottomSheetBackdrop {...props} {...unheard} pressBehavior="none" />
const LoweringBackdrop = (props: BottomSheetBackdropProps) => <BottomSheetBackdrop {...props} {...unheard} pressBehavior="collapse" />
const ClosingBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} {...unheard} appearsOnIndex={0} disappearsOnIndex={-1} pressBehavior="close" />
)

const styles = StyleSheet.create({
  /** All that the screen leaves to the panel under its bar. */
  room: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  panel: { borderTopLeftRadius: radii.sheet, borderTopRightRadius: radii.sheet, ...shadows.high },
  // Goes on below, for a finger that pulls the panel higher than it is.
  ground: { bottom: -200, backgroundColor: colors.surface, borderTopLeftRadius: radii.sheet, borderTopRightRadius: radii.sheet },
  grip: { height: 24, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 5, borderRadius: radii.round, backgroundColor: colors.border },
  content: { paddingHorizontal: spacing.md, gap: spacing.md },
})
