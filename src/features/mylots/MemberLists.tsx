/*
 * Runs the member's seven lists in one screen, with the page name choosing the data, texts and
 * abilities through listPageData. useMemberList supplies the rows, which are reordered when the
 * screen was opened for one lot and then shared by the payment, picture and opening hooks. A press
 * goes through rowPress and ends in opening a lot, ticking an invoice or showing an invoice
 * document. Ticked invoices are held by useInvoicePayment, and the pay button above the list sends
 * them off. On a tablet, selectRow and selectedIndex tie the list to the pane beside it.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { amountText } from '../../i18n/money'
import { showAlert } from '../../platform/alert'
import { knowsDates } from '../../services/backEnds/servingBackEnd'
import type { LotListItem, OfferListItem, PaymentListItem } from '../../services/lotListRecords'
import { openPayments } from '../../shell/openPayments'
import { getRoutes } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { useAppState } from '../../state/appStateStore'
import { Banner } from '../../ui/Banner'
import { Chip } from '../../ui/Chip'
import { ListHead } from '../../ui/ListHead'
import { PagedList } from '../../ui/PagedList'
import { theme } from '../../ui/theme'
import { ZeroResultsView } from '../../ui/ZeroResultsView'
import { SortChip } from '../search/SortChip'
import { useOpenLot, type LotPaneProps } from '../search/useOpenLot'
import { currencyOf, rowPress } from './describeRow'
import { listPageData } from './listPages'
import { MemberRow } from './MemberRow'
import { OfferRow } from './OfferRow'
import { PayButton } from './PayButton'
import { RangeChip } from './RangeChip'
import { useAcceptOffer } from './useAcceptOffer'
import { useInvoicePayment } from './useInvoicePayment'
import { useListMessages } from './useListMessages'
import { useLotDelivery } from './useLotDelivery'
import { useLotPictures } from './useLotPictures'
import { useMemberList } from './useMemberList'
import { useRowLinks } from './useRowLinks'

/**
 * Adds these routes to the shell's own interface by declaration merging, so ScreenProps accepts
 * them and knows their opening props. A route added to ListRoute needs an entry here too.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    MYBIDS: ListOpening
    MYOFFERS: ListOpening
    LOTSWON: ListOpening
    LOTSLOST: ListOpening
    PAYMENTS_HISTORY: ListOpening
    GS_PAYMENT_HISTORY: ListOpening
    GS_PAYMENTS_DUE: ListOpening
  }
}

/**
 * Both are optional: a list opened without them shows its rows in the order in which they were
 * loaded.
 */
interface ListOpening {
  /** Opened by a payment that went through. */
  fromPaymentSuccessfulScreen?: boolean
  /** Which the member wants to pay: its invoices stand first, and are marked. */
  lotNumber?: number
}

type ListRoute = 'MYBIDS' | 'MYOFFERS' | 'LOTSWON' | 'LOTSLOST' | 'PAYMENTS_HISTORY' | 'GS_PAYMENT_HISTORY' | 'GS_PAYMENTS_DUE'
type MemberListsProps = ScreenProps<ListRoute> & LotPaneProps

/**
 * Joins three record types so that one screen can handle each list. At run time a row comes from
 * one list only, so fields that belong to the other kinds may be missing whatever the type says.
 */
type Row = LotListItem & PaymentListItem & OfferListItem

/** Two invoices of one lot are two rows. */
const idOf = ({ invoice_number, invoiceNumber, lotNumber }: Row) => Number(invoice_number || invoiceNumber || lotNumber)

/** What the member has bid on, offered for, won, lost, paid and still has to pay: one screen, seven lists. */
export function MemberLists(props: MemberListsProps) {
  const { page, navigator, fromPaymentSuccessfulScreen, lotNumber } = props
  // Zero stands for nothing selected, and makes isBesideLot false for the rows. Without selectRow
  // there is no pane to fill, and an invoice is pushed as a screen of its own.
  const { isTablet, selectedIndex = 0, selectRow, isMasterUpdatedForTablet } = props
  const site = useAppState((state) => state.siteConfig)
  const user = useAppState((state) => state.auth.user)
  const externalLinks = useAppState((state) => state.settings.externalLinks)
  const totalBalanceDue = useAppState((state) => state.lotlist.paymentsdue.totalBalanceDue)

  // The list name is renamed because list is used below for the loaded data.
  const { route, list: name, hasRange, listsBills, emptyText, opensFirstRow } = listPageData(page)
  const list = useMemberList<Row>(page)
  const { resultCount, loadMore, sortOption } = list
  // Who comes to pay a lot finds its invoices first.
  const rows = lotNumber && list.rows ? [...list.rows].sort((one, other) => Number(other.lotNumber === lotNumber) - Number(one.lotNumber === lotNumber)) : list.rows
  const delivery = useLotDelivery(navigator)
  const acceptance = useAcceptOffer()
  // Gets the reordered rows and the wanted lot, so it works on the same row objects that are
  // drawn. That matters below, where payment.selected.includes(row) compares by identity: a copied
  // row would never look ticked.
  const payment = useInvoicePayment(navigator, rows ?? [], lotNumber)
  const openRowLink = useRowLinks({ page, navigator, reload: list.reload })
  const ownRoute = getRoutes()[route]
  // True only on the payments due page of a site with an invoice per lot. It switches several
  // things together: the floating pay button and the space for it, ticks in place of the selected
  // lot, the sign for a payment under way, and no automatic opening in the pane.
  const paysHere = page === 'GS_PAYMENTS_DUE' && !!site.hasInvoicePerLot

  const title = ownRoute.localizedTitle ? i18n.translate(ownRoute.localizedTitle) : ''
  // Zero and an unknown count both give undefined, so the title then stands without a number.
  const count = resultCount ? i18n.formatCount(resultCount) : undefined
  // Title and count are plain strings, so the effect runs again only when their text changes and
  // not on each render.
  useEffect(() => navigator.setTitle({ title, count }), [count, navigator, title])

  const hasRows = !!rows?.length
  // Hooks must run on every render, so the other pages call it with undefined instead of skipping
  // it.
  const offerPictures = useLotPictures(page === 'MYOFFERS' ? rows : undefined)
  useListMessages({ hasPaid: !!fromPaymentSuccessfulScreen, canPay: paysHere && hasRows, reload: list.reload })

  // Receives the rows in the order shown, with an empty array while none are loaded.
  const { openLot } = useOpenLot({
    navigator,
    results: { data: rows ?? [], resultCount },
    loadMore,
    // Where the rows are ticked for a payment, none of them opens anything.
    isTablet: isTablet && opensFirstRow && !paysHere,
    selectedIndex,
    selectRow,
    isMasterUpdatedForTablet,
  })

  // The document is asked for by lot number where there is one, and by invoice number otherwise,
  // while the id prefers the invoice. A row with invoice_number 900 and lotNumber 123 gives the id
  // 900 and a url whose invoiceNumber is 123.
  function openInvoice(row: Row) {
    const id = idOf(row)
    // This lotNumber is the row's own and hides the screen's prop of the same name inside the
    // function.
    const { currencyCode, hazardDocFlag, lotNumber, invoiceNumber } = row
    const url = {
      paymentType: 'P', currencyCode, hazardDocFlag, outputType: 'D', isPDF: true, invoiceNumber: lotNumber || invoiceNumber,
    }
    const details = { id, url, isObject: true, paymentsUrl: externalLinks?.paymentsHistory }
    if (selectRow) selectRow(id, details)
    else navigator.push('PDFVIEW', details)
  }

  // Asks rowPress again with the same arguments that the row uses for its look, so what a row
  // offers and what it does agree. A result that is none of the three does nothing. Ticks go by
  // idOf, which keeps two invoices of one lot apart; opening a lot goes by lotNumber.
  function pressRow(row: Row) {
    const press = rowPress(row, page, site)
    if (press === 'lot') openLot({ id: row.lotNumber })
    if (press === 'select') payment.toggle(idOf(row))
    if (press === 'invoice') openInvoice(row)
  }

  // The sum comes from the app state and not from adding up the loaded rows, which may be only the
  // first part of the list. Without a sum it shows zero. The currency is taken from the first row,
  // or from the site alone when there are no rows.
  function showTotalDue() {
    const total = amountText(totalBalanceDue ?? 0, currencyOf(rows?.[0], site))
    showAlert(i18n.translate('global.totalDueAlert'), total, [{ text: i18n.translate('global.ok') }])
  }

  // Ticks are dropped before the reload, so that none made on the old rows carry over to the new
  // ones.
  function refresh() {
    payment.clear()
    list.reload()
  }

  // The key of the list holds the range and sort value, so changing either mounts a fresh list
  // instead of keeping the old scroll position. With both undefined it is the text [null,null].
  // Raising an offer opens the lot with the current time, so that each press carries a new value
  // even for the same lot.
  return (
    <View style={styles.screen}>
      {paysHere && hasRows && <PayButton invoices={payment.selected} onPress={payment.pay} />}
      <PagedList
        key={JSON.stringify([list.range, sortOption?.sortValue])}
        rows={rows}
        rowKey={(row) => String(idOf(row))}
        renderRow={(row) =>
          page === 'MYOFFERS' ? (
            <OfferRow
              offer={row}
              picture={offerPictures?.[row.lotNumber]}
              site={site}
              onOpen={() => openLot({ id: row.lotNumber })}
              onRaise={() => openLot({ id: row.lotNumber, offerAskedAt: Date.now() })}
              onAccept={() => acceptance.accept(row)}
              isSelected={row.lotNumber === selectedIndex}
            />
          ) : (
            <MemberRow
              row={row}
              page={page}
              site={site}
              roles={user?.details?.roles}
              onPress={() => pressRow(row)}
              onLink={(link) => openRowLink(row, link)}
              isUnderWay={paysHere && payment.isUnderWay(row)}
              onPay={() => openPayments(navigator, site, row.lotNumber)}
              onDelivery={() => delivery.open(row)}
              isSelected={paysHere ? payment.selected.includes(row) : [row.lotNumber, idOf(row)].includes(selectedIndex)}
              isBesideLot={!!selectedIndex}
            />
          )
        }
        loading={list.loading}
        failure={list.failure}
        onMore={loadMore}
        onRefresh={refresh}
        header={(hasRange || sortOption || page === 'GS_PAYMENTS_DUE') && (
          <ListHead onRefresh={refresh} refreshing={!!list.loading}>
            {hasRange && knowsDates(site, name) && <RangeChip chosen={list.range} onChoose={list.chooseRange} />}
            {sortOption && <SortChip options={list.sortOptions} chosen={sortOption} onSort={list.sortBy} />}
            {page === 'GS_PAYMENTS_DUE' && <Chip icon="cash" text={i18n.translate('global.totalDue')} onPress={showTotalDue} testId="totalDue" />}
          </ListHead>
        )}
        keepsHeader={hasRange}
        top={page === 'GS_PAYMENTS_DUE' && site.paysByTransferAlone && rows?.length ? <Banner text={i18n.translate('payments.byTransferAlone')} style={styles.banner} testId="byTransferAlone" /> : undefined}
        empty={
          <ZeroResultsView
            displayText={i18n.translate(emptyText)}
            buttonText={listsBills ? undefined : i18n.translate('global.searchNow')}
            buttonAction={() => navigator.push('FINDER')}
          />
        }
        contentStyle={paysHere ? styles.abovePayButton : undefined}
        testId="memberList"
      />
      {delivery.sheet}
      {acceptance.sheet}
    </View>
  )
}

/**
 * The extra bottom padding is used only where payments are made here, to let the last rows scroll
 * up from under the floating button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  abovePayButton: { paddingBottom: 96 },
  banner: { margin: theme.spacing.md },
})
