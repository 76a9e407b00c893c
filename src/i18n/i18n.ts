import { dateTimeUtils } from './dateTimeUtils'
import { moneyFormat } from './money'
import { numberFormat } from './numberFormat'
import { textFormat } from './textFormat'
import { translator } from './translator'

/** Texts, numbers and short forms in the language and the customs of the current site. */
export const i18n = {
  ...translator,
  ...numberFormat,
  ...moneyFormat,
  ...textFormat,
  isDateDiffBtw: dateTimeUtils.isDateDiffBtw,
}
