import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { BUTTONS, ifNoBackKey } from '../../shell/routes'
import type { SortOption } from './sortOptions'

interface SortSheet {
  options: readonly SortOption[]
  chosen?: SortOption
  onSort: (option: SortOption) => void
  /** Returns whether the place is known; the sheet stays open until it is. */
  onSortByZip?: (zipCode: string) => Promise<boolean>
  /** The last ZIP code sorted by. */
  zipCode?: string
}

/** The sheet opens at the order in force, else at the sale dates, which people ask for most. */
function firstRowInView(options: readonly SortOption[], chosen?: SortOption): number {
  const isWanted = chosen ? ({ sortValue }: SortOption) => sortValue === chosen.sortValue : ({ value }: SortOption) => value === 'sd'
  return Math.max(0, options.findIndex(isWanted) - 3)
}

/** Lets somebody choose the order of a list. */
export function openSortSheet(navigator: Navigator, { options, chosen, onSort, onSortByZip, zipCode }: SortSheet): void {
  const close = () => navigator.dismissModal(true)
  navigator.showModal(
    'OPTIONLIST',
    {
      data: options,
      keyType: 'localizedString',
      code: 'sortValue',
      preSelectedValue: chosen?.sortValue,
      rowNumber: firstRowInView(options, chosen),
      zipCodePlaceholder: zipCode,
      handleSortByZip: async (typed = '') => void ((await onSortByZip?.(typed)) && close()),
      rowPressed(_: number, { rowData }: { rowData: SortOption }) {
        close()
        onSort(rowData)
      },
    },
    { title: i18n.translate('global.sort'), navigatorButtons: { leftButtons: ifNoBackKey(BUTTONS.CANCEL) } },
  )
}
