import { i18n } from '../../i18n/i18n'
import { EmptyState } from '../../ui/EmptyState'

interface LotNotFoundProps {
  lotNumber?: number
  handleLotNotFoundAction: () => void
}

/** Stands where a lot would be that no service knows. */
export const LotNotFound = ({ lotNumber = 0, handleLotNotFoundAction }: LotNotFoundProps) => (
  <EmptyState
    icon="car"
    title={`${i18n.translate('global.lot')} # ${lotNumber} ${i18n.translate('global.noExistsMessage')}`}
    text={i18n.translate('global.finderMessage')}
    actionText={i18n.translate('global.searchNow')}
    onAction={handleLotNotFoundAction}
    testId="lotNotFound"
  />
)
