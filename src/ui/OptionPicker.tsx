import { useState } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { Icon } from './Icon'
import { IconButton } from './IconButton'
import { PagedList } from './PagedList'
import { placePopover, type ScreenArea } from './placePopover'
import { Text } from './Text'
import { TextInputField } from './TextInputField'
import { theme } from './theme'
import { TopLayer } from './TopLayer'
import { Touchable } from './Touchable'

const { colors, radii, shadows, spacing } = theme

const ROW_HEIGHT = 48
const HEAD_HEIGHT = 56
const SEARCH_HEIGHT = 64
/** Above this many options a search field helps. */
const MANY = 12

export interface OptionPickerProps {
  title: string
  pickerData: readonly string[]
  selectedValue?: string
  onPickerDone: (text: string) => void
  onClose: () => void
  /** The field that asks. On a wide screen the list opens at it, otherwise in the middle. */
  field?: ScreenArea
}

/** Lets the reader choose one of several texts. Its owner shows it, and takes it away in `onClose`. */
export function OptionPicker({ title, pickerData, selectedValue, onPickerDone, onClose, field }: OptionPickerProps) {
  const screen = useWindowDimensions()
  const [search, setSearch] = useState('')
  const hasSearch = pickerData.length > MANY
  const found = search ? pickerData.filter((text) => text.toLowerCase().includes(search.trim().toLowerCase())) : pickerData

  const isPopover = !!field && screen.width >= 700
  const wantedHeight =
    (isPopover ? 0 : HEAD_HEIGHT) + (hasSearch ? SEARCH_HEIGHT : 0) + Math.min(pickerData.length, 8) * ROW_HEIGHT + 2
  const place = isPopover
    ? placePopover(field, screen, wantedHeight)
    : { width: Math.min(screen.width - 2 * spacing.lg, 400), height: Math.min(wantedHeight, screen.height * 0.8) }

  return (
    <TopLayer visible onBack={onClose}>
      <View style={[styles.layer, !isPopover && styles.dimmed]}>
        <Pressable style={StyleSheet.absoluteFill} tabIndex={-1} aria-hidden onPress={onClose} />
        <View role="dialog" aria-label={title} style={[styles.panel, isPopover && styles.popover, place]} testID="optionPicker">
          {!isPopover && (
            <View style={styles.head}>
              <Text variant="subheading" role="heading" numberOfLines={1} style={styles.grow}>
                {title}
              </Text>
              <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} />
            </View>
          )}
          {hasSearch && (
            <View style={styles.search}>
              <TextInputField
                icon="search"
                aria-label={i18n.translate('global.searchText')}
                placeholder={i18n.translate('global.searchText')}
                inputText={search}
                onChange={setSearch}
                autoCapitalize="none"
                autoCorrect={false}
                testId="optionSearch"
              />
            </View>
          )}
          <PagedList
            key={search}
            rows={found}
            rowKey={(text) => text}
            initialRow={search ? undefined : Math.max(0, pickerData.indexOf(selectedValue ?? ''))}
            renderRow={(text) => (
              <Touchable
                role="option"
                aria-selected={text === selectedValue}
                onPress={() => {
                  onClose()
                  onPickerDone(text)
                }}
                style={({ pressed, hovered }) => [
                  styles.option,
                  hovered && styles.hovered,
                  pressed && styles.pressed,
                  text === selectedValue && styles.chosen,
                ]}
              >
                <Text numberOfLines={1} color={text === selectedValue ? 'brandText' : 'text'} style={styles.grow}>
                  {text}
                </Text>
                {text === selectedValue && <Icon name="check" size={20} color={colors.brandText} />}
              </Touchable>
            )}
          />
        </View>
      </View>
    </TopLayer>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: colors.scrim },
  panel: { overflow: 'hidden', borderRadius: radii.lg, backgroundColor: colors.surface, ...shadows.high },
  popover: { position: 'absolute', borderRadius: radii.md, borderWidth: 1, borderColor: colors.border, ...shadows.middle },
  head: { height: HEAD_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.md, paddingRight: spacing.sm },
  search: { height: SEARCH_HEIGHT, padding: spacing.sm },
  option: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.surfacePressed },
  chosen: { backgroundColor: colors.primarySoft },
  grow: { flex: 1 },
})
