/*
 * Loads a lot, lets the member pick a port abroad, and lists what shippers ask for the way there.
 * The screen keeps two ports: the one picked in the form and the one last asked about, and only
 * the latter reaches the quotes. The quotes load under a key made of lot, port and time of asking.
 * An order goes out for the marked quote, or the first if none is marked, and once it is noted the
 * screen closes if it is still shown.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { amountText } from '../../i18n/money'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { lotNumberText } from '../../lots/lotNumberText'
import type { LotRecord } from '../../lots/lotRecord'
import { memberApi } from '../../services/memberApi'
import type { ShippingPort, ShippingQuote } from '../../services/shippingRecords'
import type { ScreenProps } from '../../shell/screenProperties'
import { useQueryScope } from '../../shell/useQueryScope'
import { useAppState } from '../../state/appStateStore'
import { Banner } from '../../ui/Banner'
import { BrandButton } from '../../ui/BrandButton'
import { BusyWheel } from '../../ui/BusyWheel'
import { Card } from '../../ui/Card'
import { EmptyState } from '../../ui/EmptyState'
import { ErrorState } from '../../ui/ErrorState'
import { FormPage } from '../../ui/form/FormPage'
import { LotLine } from '../../ui/LotLine'
import { Mark } from '../../ui/Mark'
import { MethodRow } from '../../ui/MethodRow'
import { useRoomWidth } from '../../ui/roomWidth'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { ShippingDestination } from '../lot/delivery/ShippingDestination'
import { loadLot } from '../lot/loadLot'
import { orderShipping } from './orderShipping'

/**
 * Merges this screen's properties into the shared interface, which is what lets ScreenProps accept
 * its name.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    SHIPPING_OPTIONS: { lotNumber: number; port: ShippingPort }
  }
}

const { translate } = i18n

/** Below this width a shipper's sign would take the room of his name. */
const MARKS_FROM = 375

/** What shippers ask for bringing a lot to a port abroad. Whoever has paid for the lot can order from them. */
export function ShippingOptions({ navigator, lotNumber, port }: ScreenProps<'SHIPPING_OPTIONS'>) {
  // A lot that isn't found becomes null, since a query function may not resolve to undefined. It
  // then ends in the error state below, with a way to retry.
  const facts = useQuery({ ...useQueryScope('shippedLot', lotNumber), queryFn: async () => (await loadLot(lotNumber)) ?? null })
  const [chosen, setChosen] = useState<ShippingPort | undefined>(port)
  // Shippers give their offers new references with each request, and the member may go to compare: only a press asks anew.
  const [asked, setAsked] = useState(() => ({ port, at: Date.now() }))
  const isSignedIn = useAppState((state) => !!state.auth.user?.isAuthenticated)

  if (facts.isPending) return <BusyWheel />
  if (!facts.data) return <ErrorState failure={facts.error} onRetry={() => void facts.refetch()} style={styles.fill} />
  const { lot, pictures } = facts.data
  // Without payment the quotes can still be read, but rows can't be pressed and the order button
  // is absent.
  const isPaid = lot.bidStatus === 'PAID'
  const signIn = () => navigator.showModal('SIGN_IN_MODAL')
  return (
    <FormPage testId="shippingOptions">
      {!isPaid && (
        <Banner tone="warning" text={translate('intlShipping.vehiclePayAlertMesg')} testId="payFirst">
          {!isSignedIn && <BrandButton small kind="quiet" text={translate('global.signIn')} onSubmit={signIn} testId="signInToShip" />}
        </Banner>
      )}
      <Card style={styles.search}>
        <LotLine title={ordinaryLetters.vehicle(lot.lotDescription ?? '')} picture={pictures[0]?.url}>
          <Text variant="note" color="textMuted">
            {lotNumberText(lotNumber)}
          </Text>
        </LotLine>
        <ShippingDestination port={chosen} onChange={setChosen} />
        <BrandButton kind="quiet" text={translate('intlShipping.updateSearch')} disabled={!chosen} onSubmit={() => chosen && setAsked({ port: chosen, at: Date.now() })} testId="updateShipping" />
      </Card>
      <ShippingQuotes lot={lot} {...asked} canOrder={isPaid} onSignIn={isSignedIn ? undefined : signIn} onOrdered={() => navigator.pop()} />
    </FormPage>
  )
}

interface ShippingQuotesProps {
  lot: LotRecord
  /**
   * The port last asked about, which may differ from the one now picked in the form.
   */
  port: ShippingPort
  /** When the quotes were asked for. */
  at: number
  canOrder: boolean
  /** The session may have ended meanwhile. */
  onSignIn?: () => void
  onOrdered: () => void
}

function ShippingQuotes({ lot, port, at, canOrder, onSignIn, onOrdered }: ShippingQuotesProps) {
  // With the time in the key, each press makes a new entry: asking for the same port at 1000 and
  // at 5000 gives two requests. The endless stale time keeps an answer from being fetched again
  // merely for its age.
  const quotes = useQuery({
    ...useQueryScope('shippingQuotes', lot.lotNumber, port.portCode, at),
    queryFn: async () => (await memberApi.getQuote(lot, port)).data,
    staleTime: Infinity,
  })
  // Holds the quote object itself, not its position, so a mark can't slip to another offer when a
  // new list arrives.
  const [marked, setMarked] = useState<ShippingQuote>()
  const [isOpening, setOpening] = useState(false)
  // A room exactly 375 wide still has signs; at 374 they are left out.
  const hasMarks = useRoomWidth() >= MARKS_FROM
  // The order is noted also when the member has gone on meanwhile.
  const isShown = useRef(true)
  // Set to true again on each setup, because React's strict mode runs the cleanup and the setup
  // once more in development, which would otherwise leave it false.
  useEffect(() => {
    isShown.current = true
    return () => void (isShown.current = false)
  }, [])

  async function order(quote: ShippingQuote) {
    // A member without a session is sent to sign in and nothing is ordered; the button has to be
    // pressed again afterwards.
    if (onSignIn) return onSignIn()
    setOpening(true)
    // The busy state ends through the callback passed here, not through the awaited result.
    const isNoted = await orderShipping({ lotNumber: lot.lotNumber, quote, port }, () => setOpening(false))
    // The parent answers by popping a screen, so this must not run after the member has left, or
    // another screen could be closed.
    if (isNoted && isShown.current) onOrdered()
  }

  const from = ordinaryLetters.place(lot.yardCityName ?? '')
  // True only when the first load failed and there is nothing to show.
  if (quotes.isLoadingError) return <ErrorState failure={quotes.error} onRetry={() => void quotes.refetch()} />
  if (!quotes.data) return <BusyWheel />
  // Leaves at least one quote for the code below, so taking the first one is sound.
  if (!quotes.data.length) {
    return <EmptyState icon="ferry" title={fillText('intlShipping.noProviders', { number: lot.lotNumber, from, to: port.portName })} />
  }
  // After a new answer the marked quote is no longer in the list by identity, and the choice falls
  // back to the first offer.
  const chosen = quotes.data.find((quote) => quote === marked) ?? quotes.data[0]
  return (
    <>
      <View style={styles.heading}>
        <Text variant="subheading" heading={2}>
          {translate('intlShipping.selectYourShipper')}
        </Text>
        <Text variant="small" color="textMuted">{labelled(translate('intlShipping.departure'), `${from} → ${port.portName}`)}</Text>
      </View>
      <Card lines>
        {quotes.data.map((quote, index) => (
          <MethodRow
            key={index}
            mark={hasMarks && <Mark {...markOf(quote)} />}
            title={SHIPPERS[quote.providerName]?.name ?? ordinaryLetters.place(quote.providerName)}
            // Some offer the way to another port near by.
            note={labelled(translate('intlShipping.destination'), quote.destinationPortName ?? port.portName)}
            amount={{ text: amountText(quote.totalQT, 'USD'), label: translate('intlShipping.subTotal') }}
            chosen={canOrder ? quote === chosen : undefined}
            onPress={canOrder ? () => setMarked(quote) : undefined}
            disabled={isOpening && quote !== chosen}
            testId="shippingQuote"
          />
        ))}
      </Card>
      {canOrder && <BrandButton commits text={translate('intlShipping.orderNow')} busy={isOpening} onSubmit={() => void order(chosen)} testId="orderShipping" />}
    </>
  )
}

/** As they write themselves. */
const SHIPPERS: Record<string, { name: string; sign: string; color: string } | undefined> = {
  auctionXM: { name: 'AuctionXM', sign: 'AXM', color: '#0b6b53' },
  autoBidMaster: { name: 'AutoBidMaster', sign: 'ABM', color: '#b3261e' },
  haulMatch: { name: 'HaulMatch', sign: 'HM', color: '#1c4ece' },
  W8Shipping: { name: 'W8Shipping', sign: 'W8', color: '#7a4100' },
}

/**
 * A shipper missing from the table gets the ferry icon, just as its row falls back to the
 * provider's name for a title.
 */
function markOf({ providerName }: ShippingQuote) {
  const shipper = SHIPPERS[providerName]
  return shipper ? { text: shipper.sign, color: shipper.color } : { icon: 'ferry' as const }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: { gap: 20 },
  heading: { gap: 2, paddingTop: theme.spacing.sm },
})
