/*
 * Lets a buyer pick a membership and pay for it. Loaded products, plus the digital one where there
 * is a sale of it, become offers, and one offer is resolved from the order, the site's preference
 * or the first in the list. Effects write that result and the layout back to the shared
 * MembershipOrder, whose observable fields then decide what is rendered. The digital membership
 * has a page of its own; the others go through MembershipPayment, whose end is noted on the order
 * before the caller hears of it.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { CheckedPoints } from '../../../ui/CheckedPoints'
import { ErrorState } from '../../../ui/ErrorState'
import { FormPage } from '../../../ui/form/FormPage'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { fillText } from '../../../i18n/fillText'
import { MembershipPayment, type MembershipPaymentProps } from '../../payments/membership/MembershipPayment'
import { MembershipSum } from '../../payments/membership/MembershipSum'
import { DigitalPayment } from '../digital/DigitalPayment'
import type { Buyer } from '../digital/DigitalPurchases'
import { useDigitalSale } from '../digital/useDigitalSale'
import { membershipProduct } from '../membershipProduct'
import { MembershipSelection } from './MembershipSelection'
import type { MembershipOrder } from './MembershipOrder'
import { membershipOffers, type MembershipOffer } from './membershipOffers'
import { useMembershipProducts } from './useMembershipProducts'

/** From this width on choosing and paying stand side by side. */
const WIDE = 900

const { translate } = i18n

interface BuyMembershipProps extends Pick<MembershipPaymentProps, 'purpose' | 'onPaid' | 'onDashboard'> {
  order: MembershipOrder
  /** Whoever registers and cannot sign in yet. */
  applicant?: Buyer
}

/** Which membership, and its payment: on a phone two pages of one step. */
export const BuyMembership = observer(function BuyMembership({ order, applicant, ...payment }: BuyMembershipProps) {
  const site = useAppState((state) => state.siteConfig)
  const { data, error, isFetching, refetch } = useMembershipProducts(payment.purpose, order.isUnderWay)
  const isWide = useWindowDimensions().width >= WIDE
  const digital = useDigitalSale(order, payment, applicant)
  // It joins the others, which wait for no store.
  const products = data && digital ? [...data, digital.product] : (data ?? [])
  const offers = membershipOffers(products, site)
  const offerOf = (productCode: string) => offers.find(({ product }) => product.productCode === productCode)
  // With the code still '' no offer matches: of Premium and Basic, Basic is taken if the site
  // proposes it, otherwise Premium, as the offers come highest first.
  const offer = offerOf(order.productCode) ?? (site.proposesBasic ? offerOf(MEMBERSHIP_TYPES.BASIC) : undefined) ?? offers.at(0)

  // What the reader sees chosen is what is paid for.
  const productCode = offer?.product.productCode
  // propose does nothing while the store holds the order. Otherwise the next render finds the same
  // offer by its code, so this settles after one round.
  useEffect(() => {
    if (productCode) order.propose(productCode)
  }, [order, productCode])
  // Its payment always stands beside the choice, or below it.
  const isDigital = order.isHeldByStore || (!!digital && offer?.product === digital.product)
  // The digital sale resets isPaying. For another membership layOut(true) opens the payment at
  // once, whereas layOut(false) leaves a narrow screen on the page it was on.
  useEffect(() => (isDigital ? order.goToChoice() : order.layOut(isWide)), [order, isDigital, isWide])

  // Stands below the hooks, which must run on every render. A finished load in which no product
  // has a price ends in the error state too, even if the query itself did not fail.
  if (!offer) {
    if (isFetching) return <Bones />
    return <ErrorState failure={error} title={translate('membership.pricingApiError')} onRetry={() => void refetch()} />
  }

  // A single Premium offer to a lower member leaves nothing to choose between, so the pitch takes
  // the place of the radio list. A renewal keeps the list.
  const isPitch = payment.purpose === 'upgrade' && offers.length === 1 && productCode === MEMBERSHIP_TYPES.PREMIUM && !order.isRenewal
  const choice = isPitch ? (
    <PremierPitch offer={offer} />
  ) : (
    <>
      <Text variant="title" heading={2}>
        {translate(offers.length < 2 ? 'membership.Membership' : payment.purpose === 'upgrade' ? 'membership.selectMembership' : 'registration.chooseMembership')}
      </Text>
      <MembershipSelection offers={offers} chosen={isDigital ? MEMBERSHIP_TYPES.DIGITAL : offer.product.productCode} onChoose={(chosen) => void order.choose(chosen)} />
    </>
  )
  // digital may be missing here, since the store can hold the order without a sale on offer.
  if (isDigital) {
    return <DigitalPayment order={order} digital={digital} price={offerOf(MEMBERSHIP_TYPES.DIGITAL)?.price} choice={<View style={styles.choice}>{choice}</View>} />
  }
  const tellPaid: typeof payment.onPaid = (paid) => {
    // Without a receipt another one may have been paid for elsewhere: the account knows it by now.
    const { details } = appStateStore.getState().auth.user ?? {}
    // With a receipt or a transfer reference, paid.productCode is what gets noted; without either,
    // the type on the account goes first and paid.productCode is the fallback.
    const own = paid.receipt || paid.transferReference ? undefined : membershipProduct(details?.membershipType)
    order.notePaid(own ?? paid.productCode)
    payment.onPaid(paid)
  }
  // isWide counts by itself, because the effect that sets isPaying runs only after the render.
  const isPaying = isWide || order.isPaying
  const paying = (
    <MembershipPayment
      {...payment}
      order={order}
      isRenewal={order.isRenewal}
      before={order.before}
      onPaid={tellPaid}
      referenceId={applicant?.referenceId}
      product={offer.product}
      choice={choice}
      isCovered={!isPaying}
    />
  )
  // On a phone's first visit hasBegun is false and just the choice is mounted. After goToPayment
  // the payment shows alone, and after going back it stays mounted under display none. A false
  // first child keeps its slot, so the payment is not remounted when the choice comes and goes.
  return (
    <>
      {!isPaying && (
        <FormPage
          testId="membershipChoice"
          sum={<MembershipSum price={offer.product} />}
          foot={<BrandButton commits text={translate(isPitch ? 'membership.upgrade' : 'global.continue')} onSubmit={order.goToPayment} testId="goToPayment" />}
        >
          <View style={styles.choice}>{choice}</View>
        </FormPage>
      )}
      {/* What was typed, and a payment that is under way, outlive another look at the choice, and a turn of the tablet. */}
      {(isWide || order.hasBegun) && <View style={isPaying ? styles.page : styles.covered}>{paying}</View>}
    </>
  )
})

/** For members who can only go up: what they would win, and what it costs. */
const PremierPitch = ({ offer: { price, note, benefits } }: { offer: MembershipOffer }) => (
  <>
    <Text variant="title" heading={2}>
      {translate('membership.upgradeToPremier')}
    </Text>
    <Card testId="premierPitch">
      <CheckedPoints points={benefits} />
      <Text variant="subheading">{fillText('membership.getPremierText', { amount: price })}</Text>
      {note && (
        <Text variant="small" color="textMuted">
          {note}
        </Text>
      )}
    </Card>
  </>
)

const Bones = () => (
  <View style={styles.bones}>
    <Skeleton style={styles.title} />
    <Skeleton style={styles.card} />
    <Skeleton style={styles.card} />
  </View>
)

const { radii, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1 },
  covered: { display: 'none' },
  choice: { gap: spacing.md, marginTop: spacing.xs },
  bones: { gap: spacing.md, padding: spacing.md },
  title: { height: 30, width: '70%' },
  card: { height: 160, borderRadius: radii.card },
})
