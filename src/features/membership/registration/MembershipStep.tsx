/*
 * Lets the reader choose a membership and pay for it. The products are loaded, turned into offers
 * for this site and language, and matched with the store's productCode. On a wide window choice
 * and payment are drawn together; on a narrow one store.isPaying says which of them is on the
 * page. Choosing, going on and having paid are all reported to the store.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { useAppState } from '../../../state/appStateStore'
import { describeFailure } from '../../../state/messages/errorActions'
import { BrandButton } from '../../../ui/BrandButton'
import { ErrorState } from '../../../ui/ErrorState'
import { FormPage } from '../../../ui/form/FormPage'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { MembershipSelection } from '../choice/MembershipSelection'
import { membershipOffers } from '../choice/membershipOffers'
import { useMembershipProducts } from '../choice/useMembershipProducts'
import { MembershipPayment } from '../MembershipPaymentStandIn'
import type { RegistrationStore } from './RegistrationStore'

/** From this width on choosing and paying stand side by side. */
const WIDE = 900

/** Which membership, and its payment: on a phone two pages of one step. */
export const MembershipStep = observer(function MembershipStep({ store }: { store: RegistrationStore }) {
  const site = useAppState((state) => state.siteConfig)
  const language = useAppState((state) => state.settings.userLanguageCode)
  const { data, error, isFetching, refetch } = useMembershipProducts('buy')
  // The hook draws again when the window changes, so turning a device can switch the layout. A
  // width of exactly 900 is wide.
  const isWide = useWindowDimensions().width >= WIDE
  // Before the first answer data is undefined, which gives no offers and leads to the branch for a
  // missing offer below.
  const offers = membershipOffers(data ?? [], site, language)
  // A code that is not on offer falls back to the first offer: with A and C offered and B in the
  // store, A is shown. Without offers this is undefined.
  const offer = offers.find(({ product }) => product.productCode === store.productCode) ?? offers.at(0)

  // What the reader sees chosen is what is paid for.
  const productCode = offer?.product.productCode
  // Writes the fallback into the store too, so that the store does not keep B while A is on the
  // page. It is an effect because a store should not be changed while an observer is being drawn.
  useEffect(() => {
    if (productCode) store.choose(productCode)
  }, [store, productCode])

  // Fetching is asked about before the error, so a retry shows the bones instead of the old
  // message. Products that loaded without yielding an offer get the general text, as there is no
  // error to describe.
  if (!offer) {
    if (isFetching) return <Bones />
    return <ErrorState title={error ? describeFailure(error) : i18n.translate('membership.pricingApiError')} onRetry={() => void refetch()} />
  }

  const selection = (
    <>
      <Text variant="title" heading={2}>
        {i18n.translate(offers.length > 1 ? 'membership.selectMembership' : 'membership.Membership')}
      </Text>
      <MembershipSelection offers={offers} chosen={offer.product.productCode} onChoose={store.choose} />
    </>
  )
  // Without an applicant, as for a member, there is no referenceId to pass. The element is built
  // here but mounts only where one of the returns below uses it.
  const payment = <MembershipPayment purpose="buy" product={offer.product} referenceId={store.applicant?.referenceId} onPaid={store.paid} />
  if (isWide) {
    return (
      <View style={styles.sides}>
        <ScrollView style={styles.choice} contentContainerStyle={styles.content}>
          {selection}
        </ScrollView>
        <View style={styles.payment}>{payment}</View>
      </View>
    )
  }
  // The wide layout has returned already, so isPaying decides on narrow windows alone.
  if (store.isPaying) return payment
  return (
    <FormPage testId="membershipStep" foot={<BrandButton text={i18n.translate('global.continue')} onSubmit={store.goToPayment} testId="goToPayment" />}>
      {selection}
    </FormPage>
  )
})

/**
 * Shares its spacing with the real content, so little moves when the offers arrive.
 */
const Bones = () => (
  <View style={styles.content}>
    <Skeleton style={styles.title} />
    <Skeleton style={styles.card} />
    <Skeleton style={styles.card} />
  </View>
)

const { radii, spacing } = theme

const styles = StyleSheet.create({
  sides: { flex: 1, flexDirection: 'row' },
  choice: { flex: 5 },
  payment: { flex: 4 },
  content: { gap: spacing.md, padding: spacing.md },
  title: { height: 30, width: '70%' },
  card: { height: 160, borderRadius: radii.card },
})
