/*
 * Draws the vehicle's title and picture with one line beneath: the member's standing and the time
 * left if asked for, otherwise the lot number. It reads the lot from the page's store, so it takes
 * no lot from its caller.
 */
import { observer } from 'mobx-react-lite'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { LotRecord } from '../../../lots/lotRecord'
import { useAppState } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { LotLine } from '../../../ui/LotLine'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { useLotPage } from '../lotPage'
import { useTimeLeft } from '../useTimeLeft'
import { newsOf } from './BidStrip'

/** Which vehicle is bid on: the sheet covers its page. The first step also tells how one stands. */
export const OpenLotLine = observer(function OpenLotLine({ tellsStanding }: { tellsStanding?: boolean }) {
  // The lot and its facts may still be missing; the title is then empty, there is no picture, and
  // the lot number is shown even where the standing was asked for.
  const { lot, facts, lotNumber } = useLotPage().store
  return (
    <LotLine title={ordinaryLetters.vehicle(lot?.lotDescription ?? '')} picture={facts?.pictures[0]?.url}>
      {lot && tellsStanding ? <OwnStanding lot={lot} /> : <Text variant="note" color="textMuted">{lotNumberText(lotNumber)}</Text>}
    </LotLine>
  )
})

/**
 * Kept apart because `useTimeLeft` needs a lot, and hooks cannot be called under a condition.
 */
function OwnStanding({ lot }: { lot: LotRecord }) {
  const site = useAppState((state) => state.siteConfig)
  const timeLeft = useTimeLeft(lot)
  // Without any news a clock stands beside the time left. `note` comes after the spread, so it
  // wins over a note in the news.
  return <Standing {...(newsOf(lot, site, authStore.getIsAuthenticated()) ?? { icon: 'clock' })} note={timeLeft} />
}
