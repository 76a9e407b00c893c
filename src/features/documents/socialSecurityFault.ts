import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { validators } from '../../ui/validation/validators'

/** Why no bank can confirm a Finnish social security number, in words. */
export function socialSecurityFault(number: string): string | undefined {
  const birthDate = validators.validateFinlandSSN(number) ? dateTimeUtils.getActualDOBFromSSN(number) : ''
  if (!validators.validateDate(birthDate)) return i18n.translate('docUpload.tupas.ssnInvalidMessage')
  return validators.validateAge(birthDate) ? undefined : i18n.translate('docUpload.tupas.ssnAgeInvalidMessage')
}
