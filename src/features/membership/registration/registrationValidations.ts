/*
 * Holds the checks for the fields of a registration. Each gives checkRules pairs of a condition
 * that means failure and the key of its message, with the missing entry before the malformed one,
 * because an empty entry can break both rules.
 */
import { characterSets } from '../../../ui/validation/characterSets'
import { checkRules } from '../../../ui/validation/validationResponse'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/
/**
 * The lookaheads want a digit and a letter from a to z anywhere; blanks count towards the length.
 */
const PASSWORD = /^(?=.*[0-9])(?=.*[a-zA-Z]).{8,25}$/

/** What the fields of a registration take. */
export const registrationValidations = {
  validateName(name: string, which: 'first' | 'last') {
    // `as const` keeps the two possible keys as literal types instead of a plain string.
    const key = `registration.step1.${which}Name` as const
    return checkRules(
      [!name, `${key}RequiredError`],
      [!characterSets.name.test(name), `${key}CharOnlyError`],
      [name.length < 2, `${key}2CharError`],
    )
  },

  validateCompanyName: (companyName: string) =>
    checkRules(
      [!companyName, 'registration.step1.companyNameRequiredError'],
      [!characterSets.company.test(companyName), 'registration.step1.companyNameSpecialCharError'],
    ),

  validateEmailId: (email: string) =>
    checkRules([!email, 'registration.step1.emailIdRequiredError'], [!EMAIL.test(email), 'registration.step1.emailIdNotValidError']),

  validateLatestTermsAccepted: (isAccepted: boolean) => checkRules([!isAccepted, 'registration.step1.latestTermsNotAcceptedError']),

  validatePassword: (password: string) =>
    checkRules([!password, 'registration.passRequired'], [!PASSWORD.test(password), 'registration.passwordCriteria']),

  validateReTypePassword: (password: string, retyped: string) =>
    checkRules([!retyped, 'registration.reTypePassRequired'], [retyped !== password, 'registration.passDoNotMatch']),
}
