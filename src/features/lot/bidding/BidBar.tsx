import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import { standingOfLot } from '../../../lots/standing'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { BrandButton } from '../../../ui/BrandButton'
import { useRoomWidth } from '../../../ui/roomWidth'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { BidFoot } from './BidFoot'
import { BidPrice } from './BidPrice'
import { BidStrip, newsOf } from './BidStrip'
import type { BidBarAction, BidBarContent } from './chooseBidPanel'

export interface BidBarProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  /** Left out for a lot that offers nothing any more: the bar then only says so. */
  bar?: BidBarContent
  follow: (action: BidBarAction) => void
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
}

/** Who finds a lot sold to somebody else may find another one like it. */
export const SoldToAnother = ({ lot, follow }: Pick<BidBarProps, 'lot' | 'follow'>) =>
  isSold(lot) && standingOfLot(lot) !== 'awaitingApproval' && (
    <View style={styles.foot}>
      <BrandButton
        text={i18n.translate('global.lot.findSimilarVehicles')}
        onSubmit={() => follow('findSimilarVehicles')}
        customContainerStyles={styles.grows}
        testId="findSimilarVehicles"
      />
    </View>
  )

/** Of a button's words, on average; Tamil has wide ones. */
const letterWidth = (text: string) => (/[\u0b80-\u0bff]/.test(text) ? 11 : 8)
const BUTTON_EDGES = 40
/** Of a price, on average. */
const FIGURE = 12
/** Around both, with the distance between them. */
const BAR_EDGES = 44
/** What stands beside the button in place of a price, too. */
const PRICE_ROOM = 160

/** Whether a button stands under the price: beside it, it would take more than half of the room, or break the price. */
export const isLongButton = (text: string, price: string, room: number) =>
  text.length * letterWidth(text) + BUTTON_EDGES > Math.min(room / 2, room - Math.max(PRICE_ROOM, price.length * FIGURE + BAR_EDGES))

/** Who leads has nothing to do, and who follows a lot already need not press. */
export const barButtonKind = ({ bidStatus }: LotRecord, action: BidBarAction) =>
  action === 'unwatch' || (action === 'openPanel' && bidStatus === 'WINNING') ? 'quiet' : 'main'

/** How the member stands on the lot, how long it lasts, what it costs now, and the one thing to do next: said here alone. */
export function BidBar({ bar, follow, busy, ...facts }: BidBarProps) {
  const { lot, site, isSignedIn } = facts
  const room = useRoomWidth()
  if (!bar && !newsOf(lot, site, isSignedIn)) return null
  const buttonText = bar?.button ? i18n.translate(bar.button.text) : ''
  // The last bid matters less than the facts of the lot: it stands where the time has run out.
  const isLost = bar?.button?.action === 'findSimilarVehicles'
  const isStacked = isLost || isLongButton(buttonText, amountText(bar?.amount, lot.currencyCode), room)
  return (
    <BidFoot>
      <BidStrip {...facts} lined end={isLost ? `${i18n.translate(bar.label)} ${i18n.formatCurrency(bar.amount, lot.currencyCode)}` : undefined} />
      {!bar && <SoldToAnother lot={lot} follow={follow} />}
      {bar && (
        <View style={[styles.foot, isStacked && styles.stacked, isLost && styles.close]} {...getTestProperty('bidBar')}>
          {isLost ? (
            <Text variant="note" color="textMuted">
              {i18n.translate(bar.note!)}
            </Text>
          ) : (
            <BidPrice {...facts} bar={bar} isWide={isStacked} />
          )}
          {bar.button && (
            <BrandButton
              kind={barButtonKind(lot, bar.button.action)}
              text={buttonText}
              onSubmit={() => follow(bar.button!.action)}
              busy={busy}
              testId="bidBarButton"
            />
          )}
        </View>
      )}
    </BidFoot>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.ms,
  },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: spacing.sm, paddingTop: spacing.sm },
  close: { paddingTop: 0 },
  grows: { flex: 1 },
})
