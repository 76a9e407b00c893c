/*
 * Checks a yard visit against an ordered list of rules and gives a flag with one translated
 * message.
 */
import { i18n } from '../../i18n/i18n'

interface YardVisitRequest {
  phoneNumber?: string
  firstName?: string
  /** A single blank while no yard is chosen. */
  yardNumber?: string | number
  /**
   * Text or list: `length` tells for both whether there is one.
   */
  reason?: string | readonly unknown[]
}

interface YardVisitErrors {
  phoneNumber?: string
  lotReasonEmpty?: boolean
}

export const virtualqValidations = {
  /** Of several things missing, the last is told. */
  requiredFieldsCheck(request: YardVisitRequest | null | undefined, errors: YardVisitErrors = {}) {
    // Without a request there are no rules, so it passes.
    const rules: [broken: boolean, messageKey: string][] = request
      ? [
          [!request.phoneNumber || errors.phoneNumber === i18n.translate('addressUpdate.phoneNotValid'), 'virtualQ.addPhone'],
          [!!errors.lotReasonEmpty, 'virtualQ.minReasonError'],
          [!request.firstName?.trim(), 'virtualQ.mandatory'],
          [request.yardNumber === ' ', 'virtualQ.selectLocation'],
          [!request.reason?.length, 'virtualQ.selectReason'],
        ]
      : []
    // The order decides: with phone and yard both missing, 'virtualQ.selectLocation' wins.
    const broken = rules.findLast(([isBroken]) => isBroken)
    // True means that nothing is missing; the message is filled either way.
    return {
      requiredFieldsFlag: !broken,
      requiredFieldsMessage: i18n.translate(broken ? broken[1] : 'virtualQ.mandatory'),
    }
  },
}
