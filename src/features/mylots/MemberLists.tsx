import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { LotListItem, OfferListItem, PaymentListItem } from '../../services/lotListRecords'
import { BUTTONS, getRoutes, ifNoBackKey } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { SITE_CODES } from '../../site/appConstants'
import type { DateRange } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { BottomToolbar } from '../../ui/BottomToolbar'
import { EmptyState } from '../../ui/EmptyState'
import { PagedList } from '../../ui/PagedList'
import { TOOLBAR_ITEMS, type ToolbarItem } from '../../ui/toolbarItems'
import { ZeroResultsView } from '../../ui/ZeroResultsView'
import { openSortSheet } from '../search/openSortSheet'
import { SortDescriptionHeader } from '../search/SortDescriptionHeader'
import { useOpenLot, type LotPaneProps } from '../search/useOpenLot'
import { currencyOf, exactAmount, rowPress } from './describeRow'
import { listPageData } from './listPages'
import { MasterListRow } from './MasterListRow'
import { OfferRow } from './OfferRow'
import { PayButton } from './PayButton'
import { useInvoicePayment } from './useInvoicePayment'
import { useListMessages } from './useListMessages'
import { useMemberList } from './useMemberList'
import { useRowLinks } from './useRowLinks'
import { WON_LOST_FILTER_OPTIONS } from './wonLostFilterOptions'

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

interface ListOpening {
  /** Opened by a payment that went through. */
  fromPaymentSuccessfulScreen?: boolean
}

type ListRoute = 'MYBIDS' | 'MYOFFERS' | 'LOTSWON' | 'LOTSLOST' | 'PAYMENTS_HISTORY' | 'GS_PAYMENT_HISTORY' | 'GS_PAYMENTS_DUE'
type MemberListsProps = ScreenProps<ListRoute> & LotPaneProps

type Row = LotListItem & PaymentListItem & OfferListItem

/** Two invoices of one lot are two rows. */
const idOf = ({ invoice_number, invoiceNumber, lotNumber }: Row) => Number(invoice_number || invoiceNumber || lotNumber)

/** What the member has bid on, offered for, won, lost, paid and still has to pay: one screen, seven lists. */
export function MemberLists(props: MemberListsProps) {
  const { page, navigator, fromPaymentSuccessfulScreen } = props
  const { isTablet, selectedIndex = 0, selectRow, isMasterUpdatedForTablet } = props
  const site = useAppState((state) => state.siteConfig)
  const user = useAppState((state) => state.auth.user)
  const externalLinks = useAppState((state) => state.settings.externalLinks)
  const totalBalanceDue = useAppState((state) => state.lotlist.paymentsdue.totalBalanceDue)

  const { route, toolbar, icon, emptyText, opensFirstRow } = listPageData(page)
  const list = useMemberList<Row>(page)
  const { rows, resultCount, loadMore, sortOption, reversed } = list
  const payment = useInvoicePayment(navigator, rows ?? [])
  const openRowLink = useRowLinks({ page, navigator, reload: list.reload })
  const ownRoute = getRoutes()[route]
  const paysHere = page === 'GS_PAYMENTS_DUE' && site.siteCode === SITE_CODES.QXVLFI

  const title = `${i18n.translate(ownRoute.localizedTitle ?? '')}${resultCount ? ` (${resultCount})` : ''}`
  useEffect(() => navigator.setTitle({ title }), [navigator, title])

  const hasRows = !!rows?.length
  useListMessages({ hasPaid: !!fromPaymentSuccessfulScreen, canPay: paysHere && hasRows, reload: list.reload })

  const { openLot } = useOpenLot({
    navigator,
    results: { data: rows ?? [], resultCount },
    loadMore,
    isTablet: isTablet && opensFirstRow,
    selectedIndex,
    selectRow,
    isMasterUpdatedForTablet,
  })

  function openInvoice(row: Row) {
    const id = idOf(row)
    const { currencyCode, hazardDocFlag, lotNumber, invoiceNumber } = row
    const url = {
      paymentType: 'P', currencyCode, hazardDocFlag, outputType: 'D', isPDF: true, invoiceNumber: lotNumber || invoiceNumber,
    }
    const details = { id, url, isObject: true, paymentsUrl: externalLinks?.paymentsHistory }
    if (selectRow) selectRow(id, details)
    else navigator.push('PDFVIEW', details)
  }

  function pressRow(row: Row) {
    const press = rowPress(row, page, site)
    if (press === 'lot') openLot({ id: row.lotNumber })
    if (press === 'select') payment.toggle(idOf(row))
    if (press === 'invoice') openInvoice(row)
  }

  function chooseRange() {
    navigator.showModal(
      'OPTIONLIST',
      {
        data: WON_LOST_FILTER_OPTIONS,
        keyType: 'localizedString',
        code: 'value',
        preSelectedValue: list.range,
        rowPressed(_: number, { rowData }: { rowData: { value: DateRange } }) {
          navigator.dismissModal(true)
          list.chooseRange(rowData.value)
        },
      },
      { title: i18n.translate('global.timeRange'), navigatorButtons: { leftButtons: ifNoBackKey(BUTTONS.CANCEL) } },
    )
  }

  function showTotalDue() {
    const total = exactAmount(totalBalanceDue ?? 0, currencyOf(rows?.[0], site))
    showAlert(i18n.translate('global.totalDueAlert'), total, [{ text: i18n.translate('global.ok') }])
  }

  const pressed: Partial<Record<ToolbarItem['type'], () => void>> = {
    selectdates: chooseRange,
    sort: () => openSortSheet(navigator, { options: list.sortOptions, chosen: sortOption, onSort: list.sortBy }),
    due: showTotalDue,
  }

  if (!list.isSignedIn) {
    return (
      <EmptyState
        icon="account"
        title={i18n.translate('memberLists.signIn')}
        actionText={i18n.translate('sidebar.signIn')}
        onAction={() => navigator.showModal('SIGN_IN_MODAL')}
      />
    )
  }
  const range = WON_LOST_FILTER_OPTIONS.find(({ value }) => value === list.range)
  return (
    <View style={styles.screen}>
      <PagedList
        key={JSON.stringify([list.range, sortOption?.sortValue])}
        rows={rows}
        rowKey={(row) => String(idOf(row))}
        renderRow={(row) =>
          page === 'MYOFFERS' ? (
            <OfferRow offer={row} site={site} onOpen={() => openLot({ id: row.lotNumber })} isSelected={row.lotNumber === selectedIndex} />
          ) : (
            <MasterListRow
              row={row}
              page={page}
              site={site}
              roles={user?.details?.roles}
              onPress={() => pressRow(row)}
              onLink={(link) => openRowLink(row, link)}
              isSelected={paysHere ? payment.selected.includes(row) : [row.lotNumber, idOf(row)].includes(selectedIndex)}
            />
          )
        }
        loading={list.loading}
        failure={list.failure}
        onMore={loadMore}
        onRefresh={() => {
          payment.clear()
          list.reload()
        }}
        header={hasRows && sortOption && <SortDescriptionHeader option={sortOption} onReverse={reversed && (() => list.sortBy(reversed))} />}
        caption={toolbar.includes('selectdates') && range ? i18n.translate(range.localizedString) : undefined}
        empty={
          <ZeroResultsView
            icon={icon}
            page={page}
            displayText={i18n.translate(emptyText)}
            buttonText={i18n.translate('global.searchText')}
            buttonAction={() => navigator.push('FINDER')}
          />
        }
        contentStyle={paysHere ? styles.abovePayButton : undefined}
        testId="memberList"
      />
      {paysHere && hasRows && <PayButton invoices={payment.selected} onPress={payment.pay} />}
      {toolbar.length > 0 && (
        <BottomToolbar
          user={user}
          siteConfig={site}
          data={TOOLBAR_ITEMS.filter(({ type }) => toolbar.includes(type)).map((item) => ({ ...item, handleClick: pressed[item.type] }))}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  abovePayButton: { paddingBottom: 96 },
})
