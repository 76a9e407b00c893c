/*
 * Shows a titled panel with a list of options, and a search field above it when there are many.
 * What is typed narrows the rows by their text and lives only here, while the chosen key belongs
 * to the owner. A press on a row first closes the panel and then reports the key.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { Icon } from './Icon'
import { PagedList } from './PagedList'
import { PickerPanel } from './PickerPanel'
import type { ScreenArea } from './placePopover'
import { Text } from './Text'
import { TextInputField } from './TextInputField'
import { theme } from './theme'
import { Touchable } from './Touchable'

const { colors, spacing } = theme

/**
 * Sets both the height of a row and the share of the panel reckoned for it, so the two stay in
 * step.
 */
const ROW_HEIGHT = 48
const SEARCH_HEIGHT = 64
/** Above this many options a search field helps. */
const MANY = 12
/** The half of a row tells that there are more. */
const ROWS_IN_SIGHT = 9.5

/** Texts may repeat, so each choice is known by its key. */
export interface Option<Key extends string | number = string | number> {
  key: Key
  text: string
}

interface OptionPickerProps<Key extends string | number> {
  title: string
  options: readonly Option<Key>[]
  /**
   * When it is left out or matches no option, `findIndex` gives -1, which is raised to 0, so the
   * list starts at its first row.
   */
  chosen?: Key
  onChoose: (key: Key) => void
  onClose: () => void
  /** The field that asks. On a wide screen the list opens at it, otherwise in the middle. */
  field?: ScreenArea
}

/** Lets the reader choose one of many. Its owner shows it, and takes it away in `onClose`. */
export function OptionPicker<Key extends string | number>({ title, options, chosen, onChoose, onClose, field }: OptionPickerProps<Key>) {
  const [search, setSearch] = useState('')
  // Twelve options show no search field, thirteen do.
  const hasSearch = options.length > MANY
  // " Ford " becomes "ford". An empty search is part of every text, so all rows stay. It is also
  // the list's `key`: a new search starts a new list at the top, while an added space changes
  // nothing.
  const wanted = search.trim().toLowerCase()
  // Counts all options, not the matching ones, so the panel keeps its height while someone types.
  // Five options give 5 * 48 + 2 = 242; twenty give 64 + 9.5 * 48 + 2 = 522, and the rest scrolls.
  const height = (hasSearch ? SEARCH_HEIGHT : 0) + Math.min(options.length, ROWS_IN_SIGHT) * ROW_HEIGHT + 2
  return (
    <PickerPanel title={title} height={height} onClose={onClose} field={field} testId="optionPicker">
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
      <View role="radiogroup" aria-label={title} style={styles.grow}>
        <PagedList
          key={wanted}
          rows={options.filter(({ text }) => text.toLowerCase().includes(wanted))}
          rowKey={({ key }) => String(key)}
          initialRow={wanted ? undefined : Math.max(0, options.findIndex(({ key }) => key === chosen))}
          renderRow={({ key, text }) => (
            <Touchable
              role="radio"
              aria-checked={key === chosen}
              onPress={() => {
                // Closing comes first, so that state which `onChoose` sets is not overwritten by
                // what the owner resets in `onClose`.
                onClose()
                onChoose(key)
              }}
              style={({ pressed, hovered }) => [styles.option, hovered && styles.hovered, pressed && styles.pressed]}
            >
              <Text variant={key === chosen ? 'bodyStrong' : 'body'} color={key === chosen ? 'chosen' : 'text'} numberOfLines={1} style={styles.grow}>
                {text}
              </Text>
              {key === chosen && <Icon name="check" size={20} color={colors.chosen} />}
            </Touchable>
          )}
        />
      </View>
    </PickerPanel>
  )
}

const styles = StyleSheet.create({
  search: { height: SEARCH_HEIGHT, paddingVertical: spacing.sm, paddingHorizontal: spacing.md },
  option: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  grow: { flex: 1 },
})
