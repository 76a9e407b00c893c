import { i18n } from '../i18n/i18n'
import type { Navigator } from '../shell/Navigator'
import { BUTTONS, getRoutes, ifNoBackKey } from '../shell/routes'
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

/** Lets somebody choose the order of a list. */
export function openSortSheet(navigator: Navigator, { options, chosen, onSort, onSortByZip, zipCode }: SortSheet): void {
  const close = () => navigator.dismissModal(true)
  const { OPTIONLIST } = getRoutes()
  navigator.showModal({
    ...OPTIONLIST,
    title: i18n.translate('global.sort'),
    navigatorButtons: { leftButtons: ifNoBackKey(BUTTONS.CANCEL) },
    passProps: {
      ...OPTIONLIST.passProps,
      data: options,
      keyType: 'localizedString',
      code: 'sortValue',
      preSelectedValue: chosen?.sortValue,
      zipCodePlaceholder: zipCode,
      handleSortByZip: async (typed = '') => void ((await onSortByZip?.(typed)) && close()),
      rowPressed(_: number, { rowData }: { rowData: SortOption }) {
        close()
        onSort(rowData)
      },
    },
  })
}
