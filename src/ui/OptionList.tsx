import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { ListFilterSearchBar } from './ListFilterSearchBar'
import { NoMatchingRecordsRow } from './NoMatchingRecordsRow'
import { OptionRow } from './OptionRow'
import { filterOptions, isPreselected, optionLabel, type OptionEntry, type OptionNaming } from './optionRows'
import { PagedList } from './PagedList'
import { theme } from './theme'
import { ZipField } from './ZipField'

export interface OptionListProps<Entry extends OptionEntry = OptionEntry> extends OptionNaming {
  data?: readonly Entry[]
  preSelectedValue?: unknown
  /** The opener closes the list and applies the choice. */
  rowPressed(rowId: number, row: { rowData: Entry }): void
  /** The row in view when the list first shows. */
  rowNumber?: number
  isSearchAllowed?: boolean
  handleSortByZip?: (zipCode: string | undefined) => void
  zipCodePlaceholder?: string
}

/** The order by distance from a postcode, which has to be typed. It stays above the others while they scroll. */
const isZipEntry = (entry: OptionEntry) => 'value' in entry && entry.value === 'zip'

/** The screen on which one of several entries is chosen: a sort order, a make, a time range. */
export function OptionList<Entry extends OptionEntry>(props: OptionListProps<Entry>) {
  const { data = [], keyType, code, preSelectedValue, isSearchAllowed, rowNumber } = props
  const [search, setSearch] = useState('')
  const byZip = data.find(isZipEntry)
  const entries = byZip ? data.filter((entry) => !isZipEntry(entry)) : data
  return (
    <View style={styles.screen}>
      {isSearchAllowed && <ListFilterSearchBar callback={setSearch} />}
      {byZip && (
        <View style={styles.zip}>
          <ZipField
            placeholder={props.zipCodePlaceholder}
            buttonText={i18n.translate('sortOptions.sortByZip')}
            onSubmit={(zipCode) => props.handleSortByZip?.(zipCode)}
            isChosen={isPreselected(byZip, code, preSelectedValue)}
          />
        </View>
      )}
      <PagedList
        key={search}
        rows={isSearchAllowed ? filterOptions(entries, search) : entries}
        rowKey={(_entry, index) => String(index)}
        initialRow={search ? undefined : rowNumber}
        empty={<NoMatchingRecordsRow />}
        renderRow={(entry, index) => (
          <OptionRow
            label={optionLabel(entry, keyType)}
            isChosen={isPreselected(entry, code, preSelectedValue)}
            onPress={() => props.rowPressed(index, { rowData: entry })}
          />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.surface },
  zip: { paddingHorizontal: theme.spacing.md, paddingVertical: theme.spacing.sm, borderBottomWidth: 1, borderBottomColor: theme.colors.border },
})
