/*
 * Shows a titled card on a layer of its own in one of three shapes: a popover at the field, a card
 * in the middle of a wide screen, or a sheet at the lower edge of a narrow one. `isWide` and
 * `isPopover` choose the shape, and with it the place, head, grip and movement. Going back, the
 * scrim and the close button all end in `onClose`; the panel itself does not know whether it is
 * open.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../i18n/i18n'
import { AboveKeyboard } from './AboveKeyboard'
import { DialogCard } from './DialogCard'
import { IconButton } from './IconButton'
import { Layer } from './Layer'
import { placePopover, type ScreenArea } from './placePopover'
import { Scrim } from './Scrim'
import { SecondTapGuard } from './SecondTapGuard'
import { SheetGrip } from './SheetGrip'
import { Text } from './Text'
import { theme } from './theme'
import { useArrival } from './useArrival'

const { colors, radii, shadows, spacing } = theme

/** With the grip above it. */
const HEAD_HEIGHT = 64

interface PickerPanelProps {
  title: string
  /**
   * Height of the choices alone; head and lower inset are added here where the panel has them.
   */
  height: number
  /** What it shows does not scroll. */
  isWhole?: boolean
  onClose: () => void
  /** The field that asks. On a wide screen the panel opens at it, otherwise in the middle. */
  field?: ScreenArea
  children: ReactNode
  testId?: string
}

/** Holds the choices of a field, above the screen or prompt that asks; a press beside it closes it. */
export function PickerPanel({ title, height, isWhole, onClose, field, children, testId }: PickerPanelProps) {
  const screen = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  /** What a keyboard leaves of the screen. */
  const [room, setRoom] = useState(screen.height)
  const isWide = screen.width >= 700
  // On a narrow screen a field that is given makes no difference: the sheet comes all the same.
  const isPopover = !!field && isWide
  // For a popover both the field and the room are counted from below the upper inset, which the
  // card has as its margin: with an inset of 24, a field at 300 is passed as 276. Otherwise a
  // height of 300 with a lower inset of 34 gives 398, and on a screen 800 high no more than 680.
  const place = isPopover
    ? placePopover({ ...field, y: field.y - top }, { width: screen.width, height: room - top }, height, isWhole ? height : undefined)
    : {
        width: isWide ? 400 : screen.width,
        height: Math.min(height + HEAD_HEIGHT + bottom, screen.height * 0.85),
        paddingBottom: bottom,
      }
  // A popover stays where it is, a card comes from 24 below, a sheet from a whole screen below.
  const translateY = useArrival(isPopover ? 0 : isWide ? 24 : screen.height, 0)
  return (
    <Layer kind="picker" onBack={onClose} movesItself>
      <AboveKeyboard style={[styles.layer, !isWide && styles.low]}>
        <Scrim clear={isPopover} onClose={onClose} />
        {isPopover && <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} />}
        <DialogCard label={title} style={[{ marginTop: isWide ? top : Math.max(top, spacing.sm) + 36 }, isPopover && styles.popover, !isWide && styles.sheet, place, { transform: [{ translateY }] }]} testID={testId}>
          {!isWide && <SheetGrip />}
          {!isPopover && (
            <View style={styles.head}>
              <Text variant="heading" heading={2} numberOfLines={1} style={styles.title}>
                {title}
              </Text>
              <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} />
            </View>
          )}
          {children}
          <SecondTapGuard />
        </DialogCard>
      </AboveKeyboard>
    </Layer>
  )
}

/**
 * The head's 52 are part of `HEAD_HEIGHT`: whoever changes one must change the other.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  room: { flex: 1, pointerEvents: 'none' },
  low: { justifyContent: 'flex-end' },
  sheet: { maxWidth: '100%', borderBottomLeftRadius: 0, borderBottomRightRadius: 0, borderTopLeftRadius: radii.sheet, borderTopRightRadius: radii.sheet },
  popover: { position: 'absolute', maxWidth: '100%', borderRadius: radii.control, borderWidth: 1, borderColor: colors.border, ...shadows.middle },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.md, paddingRight: 6 },
  title: { flex: 1 },
})
