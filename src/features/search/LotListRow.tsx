/*
 * Turns a lot's record into what `LotRow` shows, and lets a signed-in member watch the lot by a
 * swipe, by the star or, on Android, by a long press. All three lead to `toggleWatch`, which
 * changes the store; the star is read from there and not kept here. `memo` spares a row whose
 * properties are the same, which works only if the owner passes a stable `handleRowClick`; a
 * change in the selected state still redraws it.
 */
import { memo } from 'react'
import { Platform, Vibration } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { RowSigns } from '../../lots/RowSigns'
import { STANDING_LOOKS, standingOfRow } from '../../lots/standing'
import { showAlert } from '../../platform/alert'
import type { LotListItem } from '../../services/lotListRecords'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { IconButton } from '../../ui/IconButton'
import { LotRow } from '../../ui/LotRow'
import type { StandingProps } from '../../ui/Standing'
import { SwipeRow } from '../../ui/SwipeRow'
import { theme } from '../../ui/theme'
import { lotRowFacts } from './lotRowFacts'

interface LotListRowProps {
  lot: LotListItem
  handleRowClick: (lot: { id: number }) => void
  /** What the member has offered for the lot. */
  ownOffer?: number
  /** Shown in the pane beside the list. */
  isSelected?: boolean
}

/** One lot of a search, of the watch list or of a yard. */
export const LotListRow = memo(function LotListRow({ lot, handleRowClick, ownOffer, isSelected }: LotListRowProps) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const isMember = useAppState((state) => !!state.auth.user?.isAuthenticated)
  // A guest's star stays off whatever the store holds, and a watch list that is not there yet
  // counts as not watched.
  const isWatched = useAppState((state) => isMember && !!state.watchlist.lotNumbers?.includes(lot.lotNumber))

  function toggleWatch() {
    const { addToWatchlist, removeFromWatchlist } = watchlistActions
    void dispatch((isWatched ? removeFromWatchlist : addToWatchlist)(lot.lotNumber, !isSelected))
  }
  // The description goes in through a function, because `replace` gives signs such as `$&` a
  // special meaning in a plain text.
  const watchText = i18n
    .translate(isWatched ? 'actions.watchlist.remove' : 'actions.watchlist.add')
    .replace('{0}', () => lot.lotDescription ?? '')

  // Asks before it changes anything: the second button alone calls `toggleWatch`.
  function offerWatching() {
    Vibration.vibrate(60)
    showAlert('', watchText, [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate(isWatched ? 'global.remove' : 'global.watch'), onPress: toggleWatch },
    ])
  }

  // A guest has no standing, so neither a bid's position nor its colour appears.
  const ownStanding = isMember ? standingOfRow(lot) : undefined
  // Of lots that others have bought there is no news.
  const position = ownStanding && ownStanding !== 'neverBid' && ownStanding !== 'sold' ? STANDING_LOOKS[ownStanding] : undefined
  // Shown in one place alone: within the standing while the lot is live, otherwise as the amount.
  const price = lotRowFacts.price(lot)
  const offer = lotRowFacts.offer(lot, site)
  const grade = lotRowFacts.conditionGrade(lot, site)
  // A lot with sealed bids is not treated as live, even when `isLiveBid` is set.
  const isLive = lot.isLiveBid && !lot.isSealedBid

  // The first that applies wins: live bidding, then the member's position, then an offer. A live
  // lot on which the member has a position therefore shows the price with the gavel and not that
  // position.
  function standing(): StandingProps | undefined {
    if (isLive) return { text: price, tone: 'success', icon: 'gavel' }
    if (position) return { text: i18n.translate(position.key), tone: position.tone }
    // An offer binds whoever has made it, though it is no bid.
    if (!ownOffer || lot.isClosed) return undefined
    // Reached only for an open lot with an offer above nothing; a missing offer and one of 0 have
    // both ended above.
    return { text: labelled(i18n.translate('global.yourOffer'), i18n.formatCurrency(ownOffer, lot.currencyCode)), tone: 'info' }
  }

  return (
    <SwipeRow subject={lot.lotNumber} icon={isWatched ? 'star' : 'star-outline'} onAction={toggleWatch} disabled={!isMember}>
      <LotRow
        title={ordinaryLetters.vehicle(lot.lotDescription ?? '')}
        picture={lot.lotImageSmall}
        mileage={lotRowFacts.odometer(lot, site)}
        facts={[
          lot.yardName && ordinaryLetters.place(lot.yardName),
          lotRowFacts.lotNumber(lot),
          grade && labelled(i18n.translate('lotdetails.conditionReporting'), grade),
        ]}
        standing={standing()}
        amount={price && !isLive ? { text: price } : undefined}
        timeLeft={lotRowFacts.timeLeft(lot, site)}
        notes={offer ? [lot.isBuyTodayLot ? { text: offer, tone: 'success' } : { text: offer }] : []}
        onPicture={<RowSigns lot={lot} />}
        corner={
          isMember && (
            <IconButton
              icon={isWatched ? 'star' : 'star-outline'}
              color={isWatched ? theme.colors.chosen : theme.colors.textMuted}
              label={i18n.translate('global.watch')}
              chosen={isWatched}
              onPress={toggleWatch}
              testId="addToWatchlist"
            />
          )
        }
        selected={isSelected}
        onPress={() => handleRowClick({ id: lot.lotNumber })}
        onLongPress={isMember && Platform.OS === 'android' ? offerWatching : undefined}
        testId={`lot_${lot.lotNumber}`}
      />
    </SwipeRow>
  )
})
