import { i18n } from '../../i18n/i18n'
import type { LotRecord } from '../../lots/lotRecord'
import { getReviewPop } from '../../shell/getReviewPop'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore } from '../../state/appStateStore'
import { watchlistActions } from '../../state/lots/watchlistActions'
import { watchlistStore } from '../../state/lots/watchlistStore'
import { authStore } from '../../state/member/authStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import type { IconName } from '../../ui/iconPaths'
import { logLotEvent } from './logLotEvent'

/** What can be done with a lot by an icon that is known everywhere. */
export interface LotIconAction {
  icon: IconName
  /** Spoken where the icon stands alone. */
  text: string
  onPress: () => void
  chosen?: boolean
  busy?: boolean
  /** Looks disabled, and tells why when it is pressed. */
  faded?: boolean
  testId: string
}

const isWatched = ({ lotNumber }: LotRecord) => watchlistStore.getWatchlistLots().includes(lotNumber)

/** Puts the lot on the member's watch list, or takes it off. */
export async function toggleWatch(lot: LotRecord) {
  const { dispatch } = appStateStore
  const { addToWatchlist, removeFromWatchlist } = watchlistActions
  if (isWatched(lot)) return void dispatch(removeFromWatchlist(lot.lotNumber))
  if (!(await dispatch(addToWatchlist(lot.lotNumber)))) return
  logLotEvent(lot, 'addedToWatchList')
  await getReviewPop('watch')
}

/** The star of a lot: a press puts it on the member's watch list, another one takes it off. */
export function watchAction(lot: LotRecord, isGlobalStack: boolean, navigator: Navigator): LotIconAction {
  const isChosen = isWatched(lot)
  const isClosed = !isGlobalStack && Boolean(lot.bidState === 'SOLDLOT' || lot.soldFlag)
  return {
    icon: isChosen ? 'star' : 'star-outline',
    text: i18n.translate(isChosen ? 'remove.from.watchlist' : 'add.to.watchlist'),
    chosen: isChosen,
    busy: watchlistStore.getIsLoading(),
    faded: isClosed,
    onPress() {
      if (!authStore.getIsAuthenticated()) navigator.showModal('SIGN_IN_MODAL')
      else if (isClosed) snackbarStore.showError(i18n.translate('watchlist.disabled'))
      else void toggleWatch(lot)
    },
    testId: 'watchIcon',
  }
}
