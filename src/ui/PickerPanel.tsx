import type { ReactNode } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { AboveKeyboard } from './AboveKeyboard'
import { DialogCard } from './DialogCard'
import { IconButton } from './IconButton'
import { Layer } from './Layer'
import { placePopover, type ScreenArea } from './placePopover'
import { Text } from './Text'
import { theme } from './theme'

const { colors, radii, shadows, spacing } = theme

const HEAD_HEIGHT = 56

interface PickerPanelProps {
  title: string
  height: number
  onClose: () => void
  /** The field that asks. On a wide screen the panel opens at it, otherwise in the middle. */
  field?: ScreenArea
  children: ReactNode
  testId?: string
}

/** Holds the choices of a field, above the screen or prompt that asks; a press beside it closes it. */
export function PickerPanel({ title, height, onClose, field, children, testId }: PickerPanelProps) {
  const screen = useWindowDimensions()
  const isPopover = !!field && screen.width >= 700
  const place = isPopover
    ? placePopover(field, screen, height)
    : {
        width: Math.min(screen.width - 2 * spacing.lg, 400),
        height: Math.min(height + HEAD_HEIGHT, screen.height * 0.85),
      }
  return (
    <Layer kind="picker" onBack={onClose}>
      <AboveKeyboard style={[styles.layer, !isPopover && styles.dimmed]}>
        <Pressable style={StyleSheet.absoluteFill} tabIndex={-1} aria-hidden onPress={onClose} />
        <DialogCard label={title} style={[isPopover && styles.popover, place]} testID={testId}>
          {!isPopover && (
            <View style={styles.head}>
              <Text variant="subheading" heading={2} numberOfLines={1} style={styles.title}>
                {title}
              </Text>
              <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} />
            </View>
          )}
          {children}
        </DialogCard>
      </AboveKeyboard>
    </Layer>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: colors.scrim },
  popover: { position: 'absolute', maxWidth: '100%', borderRadius: radii.control, borderWidth: 1, borderColor: colors.border, ...shadows.middle },
  head: { height: HEAD_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.md, paddingRight: spacing.sm },
  title: { flex: 1 },
})
