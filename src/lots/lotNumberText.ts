import { fillText } from '../i18n/fillText'

/** "Lot # 41210205" */
export const lotNumberText = (number: number | string): string => fillText('payments.lotNumber', { number })
