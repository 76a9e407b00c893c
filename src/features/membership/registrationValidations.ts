/*
 * Checks the entries of a registration step and of a password change, and answers with a message
 * and the field it belongs to. Single checks go through forField, which adds the field's name to
 * the outcome of checkRules. validateStep1 and validateChangePassword hand such checks to
 * firstFailure in the order in which faults are to be told. Null and undefined entries count as
 * empty.
 */
import { characterSets } from '../../ui/validation/characterSets'
import { checkRules, firstFailure, type ValidationResponse } from '../../ui/validation/validationResponse'

export interface RegistrationResponse extends ValidationResponse {
  /** The field that the message belongs to. */
  fieldName: string
}

/** A phone entry with the verdict of the phone field. */
export interface PhoneEntry {
  phoneNumber?: string
  /**
   * validatePhoneNumber relies on this verdict and does not look at the digits itself, so a
   * missing verdict fails like a false one.
   */
  isValid?: boolean
}

/**
 * Everything is optional, so a half-filled step can be checked; what is missing fails its own
 * rule, except a company name without the flag 'Y' and a phone that is not required.
 */
export interface RegistrationStep1 {
  firstName?: string
  lastName?: string
  /** "Y" for a company. */
  companyFlag?: string
  companyName?: string
  emailId?: string
  phoneNumber?: PhoneEntry
  latestTermsAccepted?: boolean
}

export interface PasswordChange {
  userName?: string
  newPassword?: string
  confirmNewPassword?: string
}

type Text = string | null | undefined

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/
/**
 * Both lookaheads start at the beginning, so digit and letter may come in either order within the
 * 8 to 25 characters.
 */
const PASSWORD = /^(?=.*[0-9])(?=.*[a-zA-Z]).{8,25}$/

/**
 * Given no rules, nothing can fail and the answer is valid; validateCompanyName uses this for
 * whoever is not a company.
 */
const forField = (fieldName: string, ...rules: Parameters<typeof checkRules>): RegistrationResponse => ({
  ...checkRules(...rules),
  fieldName,
})

export const registrationValidations = {
  validateName(name: Text, which: 'first' | 'last') {
    const key = `registration.step1.${which}Name`
    // RegExp.test would turn undefined into the word 'undefined', which consists of letters; `??
    // ''` keeps a missing name from being tested as that word.
    return forField(
      `${which}Name`,
      [!name, `${key}RequiredError`],
      [!characterSets.englishName.test(name ?? ''), `${key}CharOnlyError`],
      [(name ?? '').length < 2, `${key}2CharError`],
    )
  },

  validateCompanyName(companyFlag: Text, companyName: Text) {
    // Any other flag, a missing one included, asks for no company name, and one that was typed
    // goes unchecked.
    if (companyFlag !== 'Y') return forField('companyName')
    return forField(
      'companyName',
      [!companyName, 'registration.step1.companyNameRequiredError'],
      [!characterSets.company.test(companyName ?? ''), 'registration.step1.companyNameSpecialCharError'],
    )
  },

  // The field can be renamed because validateChangePassword checks its userName as an e-mail
  // address too.
  validateEmailId: (email: Text, fieldName = 'emailId') =>
    forField(
      fieldName,
      [!email, 'registration.step1.emailIdRequiredError'],
      [!EMAIL.test(email ?? ''), 'registration.step1.emailIdNotValidError'],
    ),

  validatePhoneNumber: (phone: PhoneEntry | null | undefined) =>
    forField(
      'phoneNumber',
      [!phone?.phoneNumber, 'addressUpdate.phoneError'],
      [!phone?.isValid, 'addressUpdate.phoneNotValid'],
    ),

  validateLatestTermsAccepted: (accepted: boolean | undefined) =>
    forField('latestTermsAccepted', [!accepted, 'registration.step1.latestTermsNotAcceptedError']),

  validateStep1(step: RegistrationStep1, isPhoneRequired: boolean) {
    // Reached through the constant and not through `this`, so the method also works when it is
    // passed on without its object.
    const rules = registrationValidations
    // The checks are passed as functions, to be run by firstFailure. Their order decides the
    // answer: if lastName and emailId are both empty, lastName is named.
    return firstFailure(
      () => rules.validateName(step.firstName, 'first'),
      () => rules.validateName(step.lastName, 'last'),
      () => rules.validateCompanyName(step.companyFlag, step.companyName),
      () => rules.validateEmailId(step.emailId),
      ...(isPhoneRequired ? [() => rules.validatePhoneNumber(step.phoneNumber)] : []),
      () => rules.validateLatestTermsAccepted(step.latestTermsAccepted),
    )
  },

  validatePassword: (password: Text) =>
    forField(
      'newPassword',
      [!password, 'registration.passRequired'],
      [!PASSWORD.test(password ?? ''), 'registration.passwordCriteria'],
    ),

  // Compares the two entries exactly, case included. Whether the password itself is good enough is
  // left to validatePassword.
  validateReTypePassword: (password: Text, retyped: Text) =>
    forField(
      'confirmNewPassword',
      [!retyped, 'registration.reTypePassRequired'],
      [retyped !== password, 'registration.passDoNotMatch'],
    ),

  validateChangePassword({ userName, newPassword, confirmNewPassword }: PasswordChange) {
    const rules = registrationValidations
    // The comparison comes last, so a mismatch is told only once the user name and the new
    // password have passed.
    return firstFailure(
      () => rules.validateEmailId(userName, 'userName'),
      () => rules.validatePassword(newPassword),
      () => rules.validateReTypePassword(newPassword, confirmNewPassword),
    )
  },
}
