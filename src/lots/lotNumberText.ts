import { fillText } from '../i18n/fillText'
import { i18n } from '../i18n/i18n'

/** "Lot # 41210205" */
export const lotNumberText = (number: number | string): string => fillText('payments.lotNumber', { number })

/** "Lot 41210205", as an auctioneer calls it */
export const calledLotText = (number: number): string => `${i18n.translate('global.lot')} ${number}`
