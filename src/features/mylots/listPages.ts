import type { TextKey } from '../../i18n/textKey'
import type { RouteKey } from '../../shell/routes'
import type { ListState, MemberListName } from '../../state/appState'
import type { SortedPage } from '../search/sortOptions'
import type { masterListActions } from './masterListActions'

type Actions = typeof masterListActions
type Named<Prefix extends string> = Extract<keyof Actions, `${Prefix}${string}`>

interface ListPageData {
  route: RouteKey
  list: MemberListName
  get: Named<'get'>
  /** Left out for a list without an order to choose. */
  sort?: { by: Named<'sort'>; options: SortedPage; first: Required<Pick<ListState, 'sortBy' | 'sortReverse'>> }
  /** Lists what lies within a range of time that the member chooses. */
  hasRange?: boolean
  /** What the member owes or has paid: a search does not add to it. */
  listsBills?: boolean
  emptyText: TextKey
  /** A tablet shows the details of the first row at once. */
  opensFirstRow?: boolean
}

const ascendingBy = (sortBy: string) => ({ sortBy, sortReverse: '1' }) as const

/** The screens of the member's own lists, by the key that their routes pass. */
const LOT_LIST_PAGES = {
  MYBIDS: {
    route: 'MYBIDS', list: 'mybids', get: 'getMyBids',
    sort: { by: 'sortMyBids', options: 'mybids', first: ascendingBy('loc') },
    emptyText: 'myBids.zeroMyBids', opensFirstRow: true,
  },
  MYOFFERS: {
    route: 'MYOFFERS', list: 'myOffers', get: 'getMyOffers',
    emptyText: 'myOffers.zeroMyOffers', opensFirstRow: true,
  },
  LOTSWON: {
    route: 'LOTSWON', list: 'lotswon', get: 'getLotsWon',
    sort: { by: 'sortLotsWon', options: 'lotswon', first: { sortBy: 'sd', sortReverse: '0' } },
    hasRange: true, emptyText: 'lotsWon.zeroLotsWon', opensFirstRow: true,
  },
  LOTSLOST: {
    route: 'LOTSLOST', list: 'lotslost', get: 'getLotsLost',
    sort: { by: 'sortLotsLost', options: 'lotslost', first: ascendingBy('sd') },
    hasRange: true, emptyText: 'lotsLost.zeroLotsLost', opensFirstRow: true,
  },
  PAYMENTHISTORY: {
    route: 'PAYMENTS_HISTORY', list: 'paymenthistory', get: 'getPaymentHistory',
    sort: { by: 'sortPaymentHistory', options: 'paymenthistory', first: ascendingBy('invdate') },
    hasRange: true, emptyText: 'paymentHistory.zero', listsBills: true,
  },
  GS_PAYMENT_HISTORY: {
    route: 'GS_PAYMENT_HISTORY', list: 'paymenthistory', get: 'getGSPaymentHistory',
    sort: { by: 'sortGSPaymentHistory', options: 'paymenthistory', first: ascendingBy('in') },
    emptyText: 'paymentHistory.zero', listsBills: true, opensFirstRow: true,
  },
  GS_PAYMENTS_DUE: {
    route: 'GS_PAYMENTS_DUE', list: 'paymentsdue', get: 'getGSPaymentsDue',
    sort: { by: 'sortGSPaymentsDue', options: 'paymentsdue', first: ascendingBy('loc') },
    emptyText: 'paymentStatus.noPaymentsDue', listsBills: true, opensFirstRow: true,
  },
} satisfies Record<string, ListPageData>

export type ListPage = keyof typeof LOT_LIST_PAGES

export const listPageData = (page: ListPage): ListPageData => LOT_LIST_PAGES[page]
