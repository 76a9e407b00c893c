/*
 * Puts a lot on the watchlist or takes it off with one star button. Icon, texts and busy state
 * come from watchlistStore, and the component is an observer so that it can follow changes there.
 * A press leads a signed-in member to toggleWatch and anybody else to the sign-in modal.
 */
import { observer } from 'mobx-react-lite'
import { i18n } from '../../i18n/i18n'
import type { LotRecord } from '../../lots/lotRecord'
import { getReviewPop } from '../../shell/getReviewPop'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { watchlistStore } from '../../state/lots/watchlistStore'
import { authStore } from '../../state/member/authStore'
import { ActionButton, type ActionPlace } from './ActionButton'
import { logLotEvent } from './logLotEvent'

const isWatched = ({ lotNumber }: LotRecord) => watchlistStore.getWatchlistLots().includes(lotNumber)

/**
 * Asks the store again at the press instead of relying on what was last drawn. Removal is sent off
 * without waiting for its end.
 */
async function toggleWatch(lot: LotRecord) {
  const { dispatch, getState } = appStateStore
  const { addToWatchlist, removeFromWatchlist } = watchlistActions
  if (isWatched(lot)) return void dispatch(removeFromWatchlist(lot.lotNumber))
  // A falsy result stops here, so a failed addition is neither logged nor followed by the review
  // prompt.
  if (!(await dispatch(addToWatchlist(lot.lotNumber)))) return
  logLotEvent(lot, 'addedToWatchList')
  if (getState().settings.showReview) await getReviewPop('watch')
}

export const WatchLotButton = observer(function WatchLotButton({ lot, navigator, place }: { lot: LotRecord; navigator: Navigator; place: ActionPlace }) {
  const isChosen = isWatched(lot)
  const isGlobalStack = useAppState((state) => state.siteConfig.isGlobalStack)
  // Either sign is enough. A sold lot disables the button unless isGlobalStack is set; an unsold
  // one leaves it enabled in both cases.
  const isSold = lot.bidState === 'SOLDLOT' || lot.soldFlag
  return (
    <ActionButton
      place={place}
      icon={isChosen ? 'star' : 'star-outline'}
      text={i18n.translate(isChosen ? 'lotdetails.action.watching' : 'global.watch')}
      label={i18n.translate(isChosen ? 'remove.from.watchlist' : 'add.to.watchlist')}
      chosen={isChosen}
      busy={watchlistStore.getIsLoading()}
      disabled={Boolean(isSold && !isGlobalStack)}
      onPress={() => {
        if (authStore.getIsAuthenticated()) void toggleWatch(lot)
        else navigator.showModal('SIGN_IN_MODAL')
      }}
      testId="watchIcon"
    />
  )
})
