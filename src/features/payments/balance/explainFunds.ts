import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'

/** Says what money is that belongs to no invoice. */
export const explainFunds = () => showAlert('', i18n.translate('unpaid.unAppliedFundToolTip'), [{ text: i18n.translate('global.ok') }])
