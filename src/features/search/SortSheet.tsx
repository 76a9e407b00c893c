/*
 * Lets somebody pick the order of a list from a sheet. The options are split in two: the usual
 * ones become lines, and the one by ZIP code becomes a field at the foot. Picking a line closes
 * the sheet and reports through onSort, while a ZIP code is first tried through onSortByZip and
 * closes the sheet if no error comes back. The present order is the owner's; the sheet itself
 * keeps just the ZIP error.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Chip } from '../../ui/Chip'
import { Sheet } from '../../ui/Sheet'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { ZipField } from '../../ui/ZipField'
import { isByZip, reverseOption, type SortOption } from './sortOptions'

export interface SortChoice {
  options: readonly SortOption[]
  chosen?: SortOption
  onSort: (option: SortOption) => void
  /** Returns why not, if the place cannot be found; the sheet stays open until it can. */
  onSortByZip?: (zipCode: string) => Promise<string | undefined>
  /** The last ZIP code sorted by. */
  zipCode?: string
}

/** What people sort by most; the others follow in their own order. */
const FIRST = ['sd', 'cb', 'yr', 'mi', 'rv', 'ma', 'mod', 'loc', 'da', 'itemNo', 'dt']
/**
 * The place in FIRST, so 'sd' gives 0 and 'yr' gives 2; a value that is not listed gives 11, the
 * length, and lands behind them all.
 */
const rank = ({ value }: SortOption) => (FIRST.includes(value) ? FIRST.indexOf(value) : FIRST.length)

/** One line for each order. The present one says its direction, and a press there turns it round. */
export function SortSheet({ options, chosen, onSort, onSortByZip, zipCode, onClose }: SortChoice & { onClose: () => void }) {
  const [zipError, setZipError] = useState<string>()
  const byZip = options.find(isByZip)
  // The filter makes a new array, so sorting leaves the owner's options as they are. The sort is
  // stable, which keeps options of equal rank in their given order.
  const shown = options.filter((option) => option.isUsual && !isByZip(option)).sort((one, other) => rank(one) - rank(other))
  // An error keeps the sheet open and is shown at the field; a later try without one clears it.
  async function sortByZip(typed = '') {
    const error = await onSortByZip?.(typed)
    setZipError(error)
    if (!error) onClose()
  }
  // The sheet is closed before the owner starts to sort, so it does not wait for the new order.
  function choose(option: SortOption) {
    onClose()
    onSort(option)
  }
  return (
    <Sheet
      title={i18n.translate('global.sort')}
      onClose={onClose}
      foot={
        byZip && (
          <ZipField
            placeholder={zipCode}
            buttonText={i18n.translate('sortOptions.sortByZip')}
            onSubmit={(typed) => void sortByZip(typed)}
            error={zipError}
            isChosen={!!chosen && isByZip(chosen)}
          />
        )
      }
      testId="sortSheet"
    >
      <View style={styles.lines}>
        {shown.map((option) => {
          // Compared by value and not by object, so the line is marked whichever direction the
          // chosen option holds.
          const isChosen = option.value === chosen?.value
          // Stays falsy for the other lines, and also where reverseOption finds no counterpart;
          // then there is no chip. Pressing the name of the present order passes chosen itself,
          // which keeps its direction, while the chip passes the reversed one.
          const reversed = isChosen && reverseOption(chosen, options)
          return (
            <View key={option.value} style={styles.line}>
              <Touchable chosen={isChosen} onPress={() => choose(isChosen ? chosen : option)} style={styles.name}>
                <Text color={isChosen ? 'chosen' : 'text'} style={[styles.text, isChosen && styles.strong]}>
                  {i18n.translate(option.localizedString)}
                </Text>
              </Touchable>
              {reversed && chosen.sortTypeLocalizedString && (
                <Chip
                  chosen
                  icon={chosen.sortReverse === '1' ? 'arrow-up' : 'arrow-down'}
                  text={i18n.translate(chosen.sortTypeLocalizedString)}
                  onPress={() => choose(reversed)}
                  testId="sortReverse"
                />
              )}
            </View>
          )
        })}
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  lines: { marginTop: -theme.spacing.xs },
  // A long direction goes below its order.
  line: { minHeight: 48, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.spacing.sm },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto', minHeight: 48, justifyContent: 'center' },
  text: { fontWeight: '500' },
  strong: { fontWeight: '600' },
})
