/*
 * Fills the page with an empty scene whose title names the missing lot, and leaves the action to
 * the caller.
 */
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { lotNumberText } from '../../lots/lotNumberText'
import { ScenePage } from '../../ui/ScenePage'

interface LotNotFoundProps {
  /**
   * Left out, it counts as 0, and the title is made from that.
   */
  lotNumber?: number
  handleLotNotFoundAction: () => void
}

/** Stands where a lot would be that no service knows. */
export const LotNotFound = ({ lotNumber = 0, handleLotNotFoundAction }: LotNotFoundProps) => (
  <ScenePage
    scene="empty"
    title={fillText('global.noExistsMessage', { lot: lotNumberText(lotNumber) })}
    text={i18n.translate('global.finderMessage')}
    actionText={i18n.translate('global.searchNow')}
    onAction={handleLotNotFoundAction}
    testId="lotNotFound"
  />
)
