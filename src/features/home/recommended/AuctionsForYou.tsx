/*
 * Shows the sales recommended to the member as lines of a card, and opens the live auction of the
 * line that is pressed. One query fetches them and repeats while the card is on screen; its state
 * decides whether the card holds sales, a line for none, skeletons or an offer to try again. Each
 * sale line adds the site and the time zone from the app state.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { AuctionRow } from '../../../services/auctionsConverter'
import { memberApi } from '../../../services/memberApi'
import type { Navigator } from '../../../shell/Navigator'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppState } from '../../../state/appStateStore'
import { useLastKnown } from '../../../state/lastKnown'
import { Badge } from '../../../ui/Badge'
import { Card } from '../../../ui/Card'
import { LineItem } from '../../../ui/LineItem'
import { Skeleton } from '../../../ui/Skeleton'
import { theme } from '../../../ui/theme'
import { NamedGroup } from '../NamedGroup'

/**
 * In milliseconds: 5 × 60 × 1000.
 */
const FIVE_MINUTES = 300_000

const { translate } = i18n

/** Sales that run now and have something for the member; a press joins. */
export function AuctionsForYou({ navigator }: { navigator: Navigator }) {
  const memberId = useAppState(({ auth }) => auth.user?.memberId)
  // Sales fetched once stay in data when a later refetch fails, so the card keeps its lines and
  // the error line appears only if no answer ever came.
  const { data: sales, isPending, refetch } = useQuery({
    ...useQueryScope('recommendedAuctions'),
    queryFn: async () => (await memberApi.getRecommendedAuctions({ memberId })).data,
    refetchInterval: FIVE_MINUTES,
  })
  // Sets how many skeleton lines hold the place of the sales, 2 if no number is known. A known 0
  // still draws one line, through Math.max below, so the card is not blank while it waits.
  const expected = useLastKnown('salesForMember', memberId, sales?.length) ?? 2
  return (
    <NamedGroup name={translate('global.auctionsForYou')}>
      <Card lines testId="auctionsForYou">
        {sales?.length ? (
          sales.map((sale) => <SaleLine key={`${sale.yardNumber}${sale.lane}`} sale={sale} navigator={navigator} />)
        ) : sales ? (
          <LineItem text={translate('global.noRecommendations')} />
        ) : isPending ? (
          Array.from({ length: Math.max(1, expected) }, (_, line) => (
            <View key={line} style={styles.bones}>
              <Skeleton style={styles.name} />
              <Skeleton style={styles.note} />
            </View>
          ))
        ) : (
          <LineItem text={translate('global.fetchError')} note={translate('epay.tryAgain')} endIcon="refresh" onPress={() => void refetch()} />
        )}
      </Card>
    </NamedGroup>
  )
}

/**
 * One sale of the card. Yard and lane have defaults here because both go on to the auction screen,
 * and the yard also serves to look up the zone.
 */
function SaleLine({ sale, navigator }: { sale: AuctionRow; navigator: Navigator }) {
  const site = useAppState(({ siteConfig }) => siteConfig)
  const { facility, companyCode, saleStartTimestamp, laneDesc, totalItems, yardNumber = 0, lane = '', auctionId } = sale
  // These sales name no zone of their own; among all that run they do.
  const zone = useAppState(({ auctions }) => auctions.salesLive?.find((each) => each.yardNumber === yardNumber)?.timeZoneCode)
  // The zone is undefined as long as salesLive is not loaded or holds no sale of this yard; the
  // line renders again with the zone once the store has it.
  const startTime = dateTimeUtils.convertTimepartFromUTC(saleStartTimestamp, undefined, zone)
  // The company code is named only where it differs from that of the site, and the number of lots
  // is left out when it is 0 or missing.
  return (
    <LineItem
      text={ordinaryLetters.place(facility)}
      note={dotted([startTime, companyCode !== site.companyCode && companyCode, ordinaryLetters.place(laneDesc), totalItems && countText('global.lots', totalItems)])}
      mark={<Badge tone="success" text={translate('global.inAuction')} style={styles.badge} />}
      markText={translate('global.inAuction')}
      onPress={() => navigator.push('LIVEAUCTIONS', { yardNumber, auctionLane: lane, auctionId })}
      testId="auctionForYou"
    />
  )
}

const styles = StyleSheet.create({
  bones: { height: 58, justifyContent: 'center', gap: theme.spacing.sm, paddingHorizontal: theme.spacing.md },
  badge: { alignSelf: 'center' },
  name: { height: 14, width: '45%' },
  note: { height: 12, width: '70%' },
})
