import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { ScreenArea } from '../../ui/placePopover'
import { Scrim } from '../../ui/Scrim'
import { theme } from '../../ui/theme'
import { SEARCH_ENTRY, SearchEntry } from './SearchEntry'

interface SearchDialogProps {
  /** Where the field stands that was pressed. */
  place: ScreenArea
  text?: string
  onSearch: (text: string) => void
  onClose: () => void
}

/** Where the field that it covers is no wider. */
const WIDTH = 640

const { edge, height } = SEARCH_ENTRY

/** A tablet's search while it is typed: its field lies over the one that was pressed. */
export function SearchDialog({ place, text, onSearch, onClose }: SearchDialogProps) {
  const window = useWindowDimensions()
  const width = Math.min(Math.max(WIDTH, place.width + 2 * edge), window.width - 2 * spacing.md)
  const left = Math.max(spacing.md, Math.min(place.x - edge, window.width - width - spacing.md))
  const top = Math.max(0, place.y + (place.height - height) / 2)
  return (
    <>
      <Scrim onClose={onClose} />
      <View style={[styles.room, { left, top, width }]}>
        <View role="dialog" aria-label={i18n.translate('global.searchText')} style={styles.dialog}>
          <SearchEntry text={text} onSearch={onSearch} />
        </View>
      </View>
    </>
  )
}

const { colors, radii, shadows, spacing } = theme

const styles = StyleSheet.create({
  // To where the screen ends, or an Android keyboard begins.
  room: { position: 'absolute', bottom: spacing.lg, pointerEvents: 'box-none' },
  dialog: { flexShrink: 1, overflow: 'hidden', borderRadius: radii.sheet, backgroundColor: colors.surface, ...shadows.high },
})
