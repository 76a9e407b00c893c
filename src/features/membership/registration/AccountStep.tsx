/*
 * Draws the first step of the registration and has the store create the account. The rows follow
 * from the site, the chosen account type, the visitor's country and the store's doubt about the
 * email, so a change in one of them redraws the form. On submit, `create` waits for the store; a
 * doubt left there becomes an error on the email field, and links to existing accounts appear
 * below it. The ticks for advertising are tied together by `consentToAll` and `follow`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useFormState, useWatch, type UseFormReturn } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { openLink } from '../../../platform/openLink'
import type { Navigator } from '../../../shell/Navigator'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import type { FormRow } from '../../../ui/form/formFields'
import { FormPage } from '../../../ui/form/FormPage'
import { FormRows } from '../../../ui/form/FormRows'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { mdsUtils } from '../../payments/mdsUtils'
import { useVisitorCountry } from '../../payments/methods/useVisitorCountry'
import { CONSENTS, type AccountAnswers } from './accountAnswers'
import { AccountTypeChoice } from './AccountTypeChoice'
import { phoneFields } from './phoneFields'
import { registrationValidations as rules } from './registrationValidations'
import type { AccountDoubt, RegistrationStore } from './RegistrationStore'
import { termsInWords, TermsSentence } from './TermsSentence'

const { translate } = i18n

/**
 * The form is made by the caller, so the step keeps no answers of its own.
 */
interface AccountStepProps {
  store: RegistrationStore
  form: UseFormReturn<AccountAnswers>
  navigator: Navigator
}

/** Who the newcomer is. At its end there is an account, which cannot bid yet. */
export const AccountStep = observer(function AccountStep({ store, form, navigator }: AccountStepProps) {
  const site = useAppState((state) => state.siteConfig)
  // Advertising needs a consent of its own where the visitor is in one of the countries that ask for it.
  const needsConsent = mdsUtils.checkIfGdprCountry(useVisitorCountry(!site.asksForPhoneFirst))
  // Watched, not just read, so that choosing a business redraws the rows: the company name comes
  // in and the hint below the first name goes.
  const companyFlag = useWatch({ control: form.control, name: 'companyFlag' })
  const { isSubmitting } = useFormState({ control: form.control })
  const isBusiness = companyFlag === 'Y'
  // The empty dependency list ties the event to the step's appearance; without it, each redraw
  // would log again.
  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('REGISTRATION_NEW', { fromScreenForAnalytics: 'RegistrationStep1Loaded' }), [])

  // The order here is the order of the rows. The links for a doubt stand right below the email
  // they speak of, and editing that address calls `forgetDoubt`, since a doubt belongs to the
  // address that was sent.
  const fields: FormRow<AccountAnswers>[] = [
    <AccountTypeChoice key="type" chosen={companyFlag} onChoose={(type) => form.setValue('companyFlag', type)} />,
    {
      name: 'firstName', label: translate('accountInfo.firstName'), check: (name) => rules.validateName(name, 'first'),
      hint: isBusiness ? undefined : translate('registration.step1.firstNameText'),
      input: { maxLength: 20, autoCompleteType: 'given-name', textContentType: 'givenName' },
    },
    {
      name: 'lastName', label: translate('accountInfo.lastName'), check: (name) => rules.validateName(name, 'last'),
      input: { maxLength: 20, autoCompleteType: 'family-name', textContentType: 'familyName' },
    },
    isBusiness && {
      name: 'companyName', label: translate('registration.step1.companyName'), check: (name) => rules.validateCompanyName(name),
      hint: translate('registration.step1.companyNameText'), input: { maxLength: 30 },
    },
    {
      name: 'emailId', kind: 'email', label: translate('registration.email'), check: (email) => rules.validateEmailId(email),
      input: { maxLength: 40 }, onChange: store.forgetDoubt,
    },
    store.doubt && <WaysToAccount key="doubt" doubt={store.doubt} navigator={navigator} />,
    ...(site.asksForPhoneFirst ? phoneAndConsents(site, form) : []),
    {
      name: 'latestTermsAccepted', kind: 'tick', label: termsInWords(), words: <TermsSentence />,
      check: (isAccepted) => rules.validateLatestTermsAccepted(isAccepted),
    },
    needsConsent && {
      name: 'selectAll', kind: 'tick', label: translate('registration.step1.checkbox2'), onChange: (isOn) => consentToAll(form, isOn),
      words: <Text variant="small">{translate('registration.step1.checkbox2')}</Text>,
    },
  ]
  async function create(answers: AccountAnswers) {
    // Has to be awaited: the doubt read next is the one this attempt left in the store.
    await store.createAccount(answers)
    // Without a doubt there is nothing more to do here; this step does not navigate on by itself.
    if (!store.doubt) return
    form.setError('emailId', { message: translate(DOUBTS[store.doubt]) })
    // Leads the member back to the address, with the message and the links beside it.
    form.setFocus('emailId')
  }
  const submit = useSubmit({ form, fields, onSubmit: create })
  return (
    <FormPage
      hasNoCards
      title={translate('registration.createAccount')}
      testId="accountStep"
      foot={
        <BrandButton text={translate('registration.createAccount')} busy={isSubmitting} onSubmit={() => void submit()} testId="createAccount" />
      }
    >
      <FormRows form={form} fields={fields} submit={() => void submit()} />
    </FormPage>
  )
})

/**
 * Writes the one tick through to the single consents, on and off alike. Where just the one tick is
 * shown, this is how the single ones get their values.
 */
function consentToAll(form: UseFormReturn<AccountAnswers>, isOn: boolean) {
  for (const way of CONSENTS) form.setValue(way, isOn)
}

/** On sites where a telephone belongs to the account, and each way of advertising is agreed to by itself. */
function phoneAndConsents(site: SiteDefinition, form: UseFormReturn<AccountAnswers>): FormRow<AccountAnswers>[] {
  // Keeps the common tick true exactly while all of `CONSENTS` are: taking one back clears it,
  // ticking the last one sets it. It reads the form, so the new value must be in there before
  // `onChange` runs.
  const follow = () => form.setValue('selectAll', CONSENTS.every((way) => form.getValues(way)))
  return [
    ...phoneFields(site),
    <Text key="consent" variant="label">
      {i18n.translateIfKnown(`registration.step1.selectAllAdditionalText.${site.siteCode}`)}
    </Text>,
    {
      name: 'selectAll', kind: 'tick', label: translate('registration.step1.selectAllOption'), onChange: (isOn) => consentToAll(form, isOn),
    },
    { name: 'email', kind: 'tick', label: translate('registration.email'), onChange: follow },
    { name: 'sms', kind: 'tick', label: translate('registration.step1.sms'), onChange: follow },
    { name: 'telephone', kind: 'tick', label: translate('registration.step1.telephone'), onChange: follow },
    { name: 'social', kind: 'tick', label: translate('registration.step1.social'), onChange: follow },
  ]
}

/**
 * `Record` makes the compiler ask for a text whenever a kind of doubt is added.
 */
const DOUBTS: Record<AccountDoubt, TextKey> = { exists: 'registration.step1.emailExistsError', mayExist: 'registration.accountMayExist' }

/** For whoever has an account already, or one without a password: an answer was lost, and browsers ask again by themselves. */
function WaysToAccount({ doubt, navigator }: { doubt: AccountDoubt; navigator: Navigator }) {
  // May be missing from the settings; the link to choose a password is then left out.
  const passwordPage = useAppState((state) => state.settings.externalLinks?.forgotPassword)
  // `exists` offers signing in and, where its page is known, a new password. `mayExist` offers the
  // password alone, as it is not certain that there is an account to sign in to.
  return (
    <View style={styles.ways}>
      {doubt === 'exists' && (
        <Text variant="label" color="link" role="link" onPress={() => navigator.push('SIGN_IN', { fromRegistration: true })} testID="signInInstead">
          {translate('registration.step1.clickToSignIn')}
        </Text>
      )}
      {passwordPage && (
        <Text variant="label" color="link" role="link" onPress={() => void openLink(passwordPage)} testID="choosePassword">
          {translate('signin.forgotPassword')}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ways: { gap: theme.spacing.ms },
})
