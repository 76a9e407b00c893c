import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import { amountText } from '../../../i18n/money'
import { paymentsRoute } from '../../../shell/paymentsRoute'
import { BrandButton } from '../../../ui/BrandButton'
import { useRoomWidth } from '../../../ui/roomWidth'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { barButtonKind, isLongButton, SoldToAnother, type BidBarProps } from './BidBar'
import { BidFoot, useHasLongFoot } from './BidFoot'
import { BidPrice } from './BidPrice'
import { BidStrip, newsOf } from './BidStrip'
import { pageText } from './pageText'

type BidButton = NonNullable<NonNullable<BidBarProps['bar']>['button']>

interface BidSideProps extends BidBarProps {
  place: 'column' | 'foot' | 'head'
  /** The form of the first step, given the price that stands over it. */
  form?: (price: ReactNode) => ReactNode
}

/** The bidding of a page that has room for it, beside the lot or at the foot: the first step is open from the start. Over the page stands a lot that only waits. */
export function BidSide({ place, form, bar, follow, busy, ...facts }: BidSideProps) {
  const { lot, site, isSignedIn } = facts
  const room = useRoomWidth()
  const hasLongFoot = useHasLongFoot()
  if (!bar && !newsOf(lot, site, isSignedIn)) return null
  /** Where the payment is made on the web site, the button names it. */
  const buttonText = ({ text, action }: BidButton) =>
    action === 'pay' && paymentsRoute(site) === 'PAYMENTS_DUE' && site.payNowUrl ? i18n.translate('global.payNow').replace('{0}', () => inOwnOrder(site.payNowUrl!)) : pageText(text)
  const text = !form && bar?.button && buttonText(bar.button)
  const isInLine = place === 'head' || (place === 'foot' && text && !isLongButton(text, amountText(bar?.amount, lot.currencyCode), room))
  const price = bar && <BidPrice large={place === 'column' ? place : 'foot'} {...facts} bar={bar} />
  const content = (
    <>
      <BidStrip {...facts} lined={place === 'foot'} />
      {!bar && <SoldToAnother lot={lot} follow={follow} />}
      {bar && (
        <View style={[styles.panel, place === 'column' ? styles.column : isInLine ? styles.inLine : !hasLongFoot && styles.stacked]} {...getTestProperty('bidBar')}>
          {form ? form(price) : price}
          {text && (
            <BrandButton
              kind={barButtonKind(lot, bar.button!.action)}
              text={text}
              onSubmit={() => follow(bar.button!.action)}
              busy={busy}
              testId="bidBarButton"
            />
          )}
        </View>
      )}
    </>
  )
  return place === 'foot' ? <BidFoot>{content}</BidFoot> : content
}

const styles = StyleSheet.create({
  panel: { gap: theme.spacing.ms, paddingVertical: theme.spacing.ms, paddingHorizontal: theme.spacing.md },
  column: { gap: theme.spacing.md, paddingVertical: theme.spacing.md },
  stacked: { gap: theme.spacing.md, paddingBottom: theme.spacing.md },
  inLine: { flexDirection: 'row', alignItems: 'center' },
})
