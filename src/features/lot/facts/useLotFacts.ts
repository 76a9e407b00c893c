import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotInfoRows, type LotInfoAction, type LotInfoRow } from '../../../lots/facts/lotInfoRows'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { getBuildSettings, isTablet } from '../../../site/buildSettings'
import { useAppState } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { useDialog } from '../../../ui/useDialog'
import { shownBid } from '../bidding/chooseBidPanel'
import { useLotPage } from '../lotPage'
import { followLotInfo } from './followLotInfo'
import { lotNotices, type LotNotice } from './lotNotices'
import { lotNumberLine } from './lotNumberLine'
import { saleRows } from './saleRows'

interface LotFactGroups {
  /** What decides a bid. */
  deciding: LotInfoRow[]
  /** When and how it is sold. */
  sale: LotInfoRow[]
  others: LotInfoRow[]
  /** What nobody knows. */
  missing: LotInfoRow[]
  reports: LotInfoRow[]
  notices: LotNotice[]
  follow: (action: LotInfoAction) => void
}

/** The bar of a lot that waits for its money tells the sum: the bid takes the place of the value. */
function winningBid(lot: LotRecord): LotInfoRow[] {
  if (!lot.isLotOwner || !lot.currentAmountDue) return []
  return [{ id: 'winningBid', label: i18n.translate('global.winningBid'), values: [{ text: i18n.formatCurrency(shownBid(lot), lot.currencyCode) }], decides: true }]
}

/** Everything that is known of the open lot, in the groups in which its page shows it. */
export function useLotFacts(lot: LotRecord, navigator: Navigator): LotFactGroups {
  const site = useAppState((state) => state.siteConfig)
  const externalLinks = useAppState((state) => state.settings.externalLinks)
  const openDialog = useDialog()
  const { store } = useLotPage()
  const reader = { site, member: authStore.getUserDetails(), externalLinks, isTablet: isTablet() }
  // The yard beside the number mostly holds the sale as well.
  const yard = ordinaryLetters.place(lotNumberLine(lot, site, false).yard)
  const rows = lotInfoRows(lot, reader).filter(({ id, values }) => id !== 'auctionHostName' || values[0].text !== yard)
  const known = rows.filter((row) => !row.isMissing && !row.isReport)
  const won = winningBid(lot)
  const decides = (row: LotInfoRow) => Boolean(row.decides) && !(won.length && row.id === 'estRetailValue')
  // By it the yard knows the car that somebody comes to fetch.
  const number = won.length ? known.filter(({ id }) => id.startsWith('vin')) : []
  return {
    deciding: [...known.filter(decides), ...won, ...number],
    sale: saleRows(lot, site),
    others: known.filter((row) => !decides(row) && !number.includes(row)),
    missing: rows.filter((row) => row.isMissing),
    reports: rows.filter((row) => row.isReport && !row.isMissing),
    notices: lotNotices(lot, reader, getBuildSettings().warningsPage),
    follow: (action) => followLotInfo(action, { lot, site, store, navigator, openDialog }),
  }
}
