/*
 * Collects the address, phone, date of birth and papers of a newcomer, and hands them to the
 * store. InformationStep waits for the list of countries and then mounts InformationForm, which
 * starts from what the store knows already. A whole address is shown as a card until the reader
 * wants to edit it. Submitting first asks remindOfDocuments about the chosen papers; then
 * store.finish saves the answers and sends the queue.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { useFormState, useWatch } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { useAppState } from '../../../state/appStateStore'
import { countryStore } from '../../../state/site/countryStore'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { Card } from '../../../ui/Card'
import { ErrorState } from '../../../ui/ErrorState'
import type { FormRow } from '../../../ui/form/formFields'
import { FormPage } from '../../../ui/form/FormPage'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { readPhone } from '../../../ui/phoneNumber'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { addressUpdateValidations as rules } from '../../address/addressUpdateValidations'
import type { AddressAnswers } from '../../address/addressAnswers'
import { findCountry } from '../../address/findCountry'
import { useAddressFields } from '../../address/useAddressFields'
import { AcceptedDocuments } from '../../documents/AcceptedDocuments'
import { AttachAnother, AttachDocument } from '../../documents/AttachDocument'
import { QueuedDocuments } from '../../documents/QueuedDocuments'
import { remindOfDocuments } from '../../documents/remindOfDocuments'
import type { UploadQueue } from '../../documents/UploadQueue'
import { knownInformation, type InformationAnswers } from './informationAnswers'
import { phoneFields } from './phoneFields'
import type { RegistrationStore } from './RegistrationStore'

const { translate } = i18n

const FULL_AGE = 18

/**
 * The latest date of birth that makes somebody 18 today, at local midnight. On 10 March 2025 it is
 * 10 March 2007. It is worked out again with each drawing of the form, so it follows the calendar.
 */
function latestBirthday(): Date {
  const today = new Date()
  return new Date(today.getFullYear() - FULL_AGE, today.getMonth(), today.getDate())
}

/** Nothing would be wrong with it if it were sent. */
function isWhole(address: AddressAnswers): boolean {
  // May find nothing; the rules below are given the missing country as it is, and the zip code
  // rule an undefined country code.
  const country = findCountry(address.country)
  // The address holds just the code of a state, while validateState is given an object or
  // undefined. The empty object says that some state is set, so a code is not compared with the
  // country's states here. One rule that fails is enough to show the fields instead of the card.
  return [
    rules.validateLine1(address), rules.validateLine2(address), rules.validateCity(address), rules.validateCountry(country),
    rules.validateState(address.state ? {} : undefined, country), rules.validateZipCode(address, country?.twoCharCountryCode),
  ].every(({ isValid }) => isValid)
}

interface InformationStepProps {
  store: RegistrationStore
  documents: UploadQueue
}

/** Where the newcomer lives, and the papers that prove it. */
export const InformationStep = observer(function InformationStep(props: InformationStepProps) {
  useEffect(() => countryStore.loadIfMissing(), [])
  // What is known of the address names its country by the list.
  if (countryStore.getCountriesList().length) return <InformationForm {...props} />
  // An empty list without a failure counts as still loading, and the wheel stays until the store
  // changes.
  return countryStore.hasFailed ? (
    <ErrorState onRetry={() => countryStore.loadIfMissing()} />
  ) : (
    <BusyWheel style={styles.busy} />
  )
})

/**
 * To be mounted once the countries are there: isKnown is judged a single time, on the first
 * drawing, and isWhole looks the country up for it. Mounted earlier, a good address could be taken
 * for an incomplete one.
 */
const InformationForm = observer(function InformationForm({ store, documents }: InformationStepProps) {
  // The sources are the addresses of the payment's receipt, the member's details and the site's
  // default country.
  const form = useFormAnswers<InformationAnswers>(knownInformation(store.sources))
  const site = useAppState((state) => state.siteConfig)
  const { isSubmitting } = useFormState({ control: form.control })
  // Watched, so that a change of country or state draws the form again: the phone row and the home
  // given to AttachDocument both depend on it.
  const [country, state] = useWatch({ control: form.control, name: ['country', 'state'] })
  // Matters from the second paper on. With an empty queue AttachDocument is open anyway; later it
  // opens by AttachAnother and closes when a paper is attached.
  const [isAttaching, setAttaching] = useState(false)
  const isFirstPaper = !documents.documents.length
  // Whoever begins to change an address keeps the fields, whole or not.
  const [isKnown, setKnown] = useState(() => isWhole(form.getValues()))
  // movePhone stands further down, which works because function declarations are hoisted.
  const addressFields = useAddressFields(form, { hasSearch: site.asksForPhoneFirst, onCountry: movePhone })

  // Either the card or the address rows are drawn, never both; the card reads the same form values
  // that the rows would edit. The phone is left out where the site has asked for it before, and
  // the date of birth appears where the site checks the identity.
  const fields: FormRow<InformationAnswers>[] = [
    isKnown ? <KnownAddress key="known" address={form.getValues()} onEdit={() => setKnown(false)} /> : { title: translate('registration.address'), rows: addressFields },
    !site.asksForPhoneFirst && { rows: phoneFields(site, findCountry(country)?.twoCharCountryCode) },
    site.checksIdentity && {
      rows: [
        {
          name: 'dateOfBirth', kind: 'date', label: translate('registration.dob'), latest: latestBirthday(),
          hint: translate('registration.dob.info'), tooLate: translate('registration.dob_error'),
          // Covers the empty field alone and yields false for a given day. A day that is too late
          // has its own text in tooLate.
          check: (day) => !day && translate('registration.dob_empty'),
        },
      ],
    },
  ]

  /** A number that was typed before is one of the new country. */
  function movePhone(home: string | undefined) {
    const { phoneNumber } = form.getValues('phone')
    // An empty number is left alone. Otherwise the typed digits are read again with the new
    // country as home, and the result replaces the whole phone answer.
    if (phoneNumber) form.setValue('phone', readPhone(phoneNumber, home))
  }

  async function finish(answers: InformationAnswers) {
    // The reminder looks at the uploads themselves, without their progress.
    const chosen = documents.documents.map(({ upload }) => upload)
    // Any answer other than 'goOn' ends here: nothing is saved or sent, and the reader stays on
    // the form with the queue as it was.
    if ((await remindOfDocuments(chosen, store.isBusiness)) === 'goOn') await store.finish(answers, documents)
  }
  const submit = useSubmit({ form, fields, onSubmit: finish })
  return (
    <FormPage
      title={translate('registration.uploadDocuments')}
      testId="informationStep"
      foot={<BrandButton commits text={translate('documentUpload.uploadContinue')} busy={isSubmitting || documents.isReading} onSubmit={() => void submit()} testId="uploadAndContinue" />}
    >
      <FormRows form={form} fields={fields} submit={() => void submit()} />
      {isFirstPaper && <AcceptedDocuments />}
      <QueuedDocuments queue={documents}>
        {!isAttaching && !documents.isSending && <AttachAnother onPress={() => setAttaching(true)} />}
      </QueuedDocuments>
      {(isFirstPaper || isAttaching) && !documents.isSending && (
        <AttachDocument queue={documents} home={{ country, state }} onAttached={() => setAttaching(false)} />
      )}
    </FormPage>
  )
})

/** An address that came with the payment need not be typed again. */
function KnownAddress({ address, onEdit }: { address: AddressAnswers; onEdit: () => void }) {
  const { addressLine1, addressLine2, city, state, zipCode, country } = address
  // A state is shown if its code is in the store's list. Austin, TX and 78701 give "Austin, TX
  // 78701"; with an unlisted code it is "Austin, 78701", and without state and zip code plain
  // "Austin".
  const place = [city, [countryStore.getCountryStatesList().some(({ stateCode }) => stateCode === state) && state, zipCode].filter(Boolean).join(' ')]
  // Empty parts are dropped before joining, so a missing second line leaves no blank row.
  const lines = [addressLine1, addressLine2, place.filter(Boolean).join(', '), findCountry(country)?.description]
  return (
    <Card style={styles.address} testId="knownAddress">
      <View style={styles.words}>
        <Text variant="note" color="textMuted">
          {translate('registration.address')}
        </Text>
        <Text style={styles.lines}>{lines.filter(Boolean).join('\n')}</Text>
      </View>
      <BrandButton kind="plain" small text={translate('global.edit')} onSubmit={onEdit} customContainerStyles={styles.edit} testId="editAddress" />
    </Card>
  )
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
  address: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: 14 },
  words: { flex: 1 },
  lines: { fontSize: 15, lineHeight: 22 },
  // Its word ends where the others do.
  edit: { marginTop: -theme.spacing.sm, marginRight: -theme.spacing.ms },
})
