/*
 * Collects the details of a car and its owner in a form and turns them into a mail that the user
 * sends. The field lists are the single source: they give the rows on the page, the rules that
 * `useSubmit` is handed, and the labels and order of the lines in the mail. Nothing is sent to a
 * server from here; `composeMail` gets the text, and an error message appears if it reports that
 * no mail could be opened.
 */
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import { labelled } from '../../../i18n/labelled'
import type { TextKey } from '../../../i18n/textKey'
import { communicationUtils } from '../../../platform/communicationUtils'
import { composeMail } from '../../../platform/composeMail'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppDispatch } from '../../../state/appStateStore'
import { snackbarActions } from '../../../state/messages/snackbarActions'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { FormRows } from '../../../ui/form/FormRows'
import type { FormField } from '../../../ui/form/formFields'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Icon } from '../../../ui/Icon'
import { Sentence } from '../../../ui/Sentence'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

/**
 * Merges this screen's parameters into the shared interface, so that `navigator.push` and
 * `ScreenProps` know their types.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    /** Who answers. */
    REQUESTQUOTE: { mail: string; phone?: string }
  }
}

/**
 * Taken off `i18n` and called on its own throughout this module, so it must not rely on `this`.
 */
const { translate } = i18n

/**
 * Holds the starting values and also defines the valid field names, since `QuoteField` is derived
 * from it. A new question needs a key here before a field can use it. Every answer is a string,
 * and the empty string means unanswered.
 */
const NO_ANSWERS = {
  FirstName: '', LastName: '', Email: '', PhoneNumber: '', PhoneNumberExt: '', mailingAddressZip: '',
  year: '', make: '', model: '', approxMileage: '', vehicleLoan: '', approxValue: '', referralCode: '',
}

type QuoteField = FormField<typeof NO_ANSWERS>

/**
 * The limit while typing. It is given separately from the `isMaxLength` rule of the same field, so
 * the two numbers have to be changed together.
 */
const input = (maxLength: number, placeholder?: string) => ({ maxLength, placeholder })

/**
 * A function and not a constant, so the labels are translated at each render in the language then
 * in use. Optional fields simply lack `required`; a phone number needs 8 to 10 digits, its
 * extension may stay empty.
 */
const ownerFields = (): QuoteField[] => [
  { name: 'FirstName', label: translate('registration.firstName'), required: true, rules: ['isMaxLength:20', 'isLetters'], input: input(20) },
  { name: 'LastName', label: translate('registration.lastName'), required: true, rules: ['isMaxLength:20', 'isLetters'], input: input(20) },
  { name: 'Email', kind: 'email', label: translate('registration.email'), required: true, rules: ['isEmail', 'isMaxLength:40'], input: input(40, 'name@example.com') },
  { name: 'PhoneNumber', kind: 'digits', label: translate('registration.phNumber'), required: true, rules: ['isNumbers', 'isMaxLength:10', 'isMinLength:8'], input: input(10) },
  { name: 'PhoneNumberExt', kind: 'digits', label: translate('registration.phoneExt'), rules: ['isNumbers', 'isMaxLength:6'], input: input(6) },
  { name: 'mailingAddressZip', label: translate('global.zipOrPostal'), required: true, rules: ['isZip', 'isMaxLength:8'], input: input(8) },
]

/**
 * Only year, make and model are required. The year takes exactly four digits, as its smallest and
 * largest length are equal.
 */
const vehicleFields = (): QuoteField[] => [
  { name: 'year', kind: 'digits', label: translate('global.year'), required: true, rules: ['isNumbers', 'isMinLength:4', 'isMaxLength:4'], input: input(4) },
  { name: 'make', label: translate('finder.form.make'), required: true, rules: ['isMaxLength:20'], input: input(20) },
  { name: 'model', label: translate('finder.form.model'), required: true, rules: ['isMaxLength:20'], input: input(20) },
  { name: 'approxMileage', kind: 'digits', label: translate('global.approximateMileage'), rules: ['isNumbers', 'isMaxLength:6'], input: input(6) },
  {
    name: 'vehicleLoan', label: translate('global.vehicleLoan'),
    // Yields false when there is nothing to object to, otherwise the message. An empty answer
    // passes because of the first condition; "0" is parsed to 0 and gets the message; "12000"
    // passes, and so does a word, which parses to NaN.
    check: (loan) => loan !== '' && Number.parseInt(loan, 10) === 0 && fillText('forms.isNotSelected', { label: translate('global.vehicleLoan') }),
  },
  { name: 'approxValue', kind: 'digits', label: translate('requestQuote.form.message'), rules: ['isNumbers', 'isMaxLength:6'], input: input(6) },
  { name: 'referralCode', kind: 'digits', label: translate('global.referralCode'), rules: ['isNumbers', 'isMaxLength:10'], input: input(10) },
]

/** Owners of a car describe it; the answers go into a letter of their own mail program. */
export function RequestQuote({ mail, phone }: ScreenProps<'REQUESTQUOTE'>) {
  const dispatch = useAppDispatch()
  const form = useFormAnswers(NO_ANSWERS)
  const owner = ownerFields()
  const vehicle = vehicleFields()
  // Only groups the two lists under headings; the mail is built from the same lists without the
  // headings.
  const fields = [
    { title: translate('requestQuote.owner'), rows: owner },
    { title: translate('requestQuote.vehicle'), rows: vehicle },
  ]
  const submit = useSubmit({
    form,
    fields,
    // The address in the error message lets the user write by other means when no mail program
    // opens.
    async onSubmit(answers) {
      // Goes through the owner's fields, then the vehicle's, in the order of the page. Unanswered
      // ones add no line, so with only the required fields filled in the mail has lines for 8 of
      // the 13 answers. An answer of "0" is a non-empty string and is kept.
      const lines = [...owner, ...vehicle].flatMap(({ name, label }) => (answers[name] ? labelled(label, answers[name]) : []))
      const isOpen = await composeMail(mail, translate('requestQuote.submit'), lines.join('\n'))
      if (!isOpen) dispatch(snackbarActions.showError(translate('requestQuote.noMailProgram').replace('{0}', mail)))
    },
  })
  return (
    <FormPage foot={<BrandButton text={translate('requestQuote.submit')} onSubmit={submit} testId="sendQuote" />} testId="quotePage">
      <Invitation phone={phone} />
      <FormRows form={form} fields={fields} submit={submit} />
    </FormPage>
  )
}

/**
 * Each is translated when drawn, not here, and serves as the key of its row, so a text may be
 * listed only once.
 */
const REASONS: readonly TextKey[] = ['requestQuote.ThirdMessage', 'requestQuote.FourthMessage', 'requestQuote.FifthMessage', 'requestQuote.nationwideOperation']

/**
 * The button to call is left out when there is no number. `inOwnOrder` is applied only to the
 * number on the button; the call gets the number as it was passed.
 */
const Invitation = ({ phone }: { phone?: string }) => (
  <Card>
    <Text variant="heading" heading={1}>
      {translate('requestQuote.description.chooseQarvel')}
    </Text>
    <Sentence text={translate('requestQuote.firstMessage')} gaps={{ vehicles: { text: translate('requestQuote.millionVehicles') } }} />
    {REASONS.map((reason) => (
      <View key={reason} style={styles.reason}>
        <Icon name="check-circle" size={20} color={theme.tones.success.text} />
        <Text style={styles.words}>{translate(reason)}</Text>
      </View>
    ))}
    {phone && (
      <BrandButton kind="quiet" icon="phone" text={translate('requestQuote.call').replace('{0}', inOwnOrder(phone))} onSubmit={() => communicationUtils.phonecall(phone)} />
    )}
  </Card>
)

/**
 * `words` takes the rest of the row, so a long reason wraps beside its icon instead of pushing
 * past the edge.
 */
const styles = StyleSheet.create({
  reason: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  words: { flex: 1 },
})
