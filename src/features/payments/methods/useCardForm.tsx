import { useRef, useState, type ReactElement } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { PaymentKey } from '../../../services/billingRecords'
import type { FieldsOf } from '../../../services/fieldsOf'
import { useAppState } from '../../../state/appStateStore'
import { watchSession } from '../../../state/member/memberSession'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { characterSets } from '../../../ui/validation/characterSets'
import type { AddressAnswers } from '../../address/addressAnswers'
import { useAddressFields } from '../../address/useAddressFields'
import type { BillingAddress, TokenisedCard } from '../checkout/chosenMethod'
import { fillText } from '../../../i18n/fillText'
import { methodName } from '../methodName'
import { CardEntryFields, NO_CARD, type CardEntryHandle } from './CardEntryFields'
import { useSiteCountry } from './useSiteCountry'

const { translate } = i18n

interface CardAnswers extends AddressAnswers {
  nameOnCard: string
  isKept: boolean
  hasHomeAddress: boolean
}

export interface EnteredCard {
  card: TokenisedCard
  nameOnCard: string
  isKept: boolean
  address: BillingAddress
}

interface CardFormOptions {
  /** "CRDCARD" or "DBTCARD". */
  code: string
  /** Asks the service that will take the card for the processor's key. */
  loadKey: (paymentMethod: string) => Promise<{ data?: PaymentKey }>
  /** Stands first in the card of the form: what chose this kind of method. */
  type?: ReactElement
  /** Whether the member is asked if the card is to be kept. */
  asksToKeep?: boolean
  onEntered: (entry: EnteredCard) => unknown
}

/** The address that the member has on file. */
function useHomeAddress(): BillingAddress {
  const details = useAppState((state) => state.auth.user?.details)
  return {
    addressLine1: details?.phyAddr1, addressLine2: details?.phyAddr2, city: details?.physicalCity,
    state: details?.physicalState, country: details?.physicalCountry, zip1: details?.physicalZip1,
  }
}

/** The entry of a new card with its billing address; `submit` gives it to `onEntered`, without number and code. */
export function useCardForm({ code, loadKey, type, asksToKeep, onEntered }: CardFormOptions) {
  const home = useHomeAddress()
  // Newcomers have none yet.
  const hasHome = Boolean(home.addressLine1)
  const entry = useRef<CardEntryHandle>(null)
  // It outlives its fields: a tablet that is turned may draw them in another place.
  const [card, setCard] = useState(NO_CARD)
  const [isBusy, setIsBusy] = useState(false)
  const form = useFormAnswers<CardAnswers>({
    nameOnCard: '', isKept: true, hasHomeAddress: hasHome,
    addressLine1: home.addressLine1 ?? '', addressLine2: home.addressLine2 ?? '', country: home.country ?? '', state: home.state ?? '',
    city: home.city ?? '', zipCode: home.zip1 ?? '',
  })
  const addressRows = useAddressFields(form)
  useSiteCountry(form)
  const fields: FormRow<CardAnswers>[] = [
    {
      rows: [
        type,
        <CardEntryFields key="card" ref={entry} card={card} onChange={setCard} disabled={isBusy} />,
        {
          name: 'nameOnCard', label: translate('payment.nameOnCard'),
          check: (name) =>
            (!name.trim() && translate('payment.error.firstNameNotFound')) ||
            (!characterSets.name.test(name) && fillText('forms.validateEmail', { label: translate('payment.nameOnCard') })),
          input: { autoCompleteType: 'cc-name', autoCapitalize: 'words' },
        },
        asksToKeep && { name: 'isKept', kind: 'tick', label: translate('payments.card.keep') },
        hasHome && { name: 'hasHomeAddress', kind: 'tick', label: translate('payments.card.homeAddress') },
      ],
    },
    !form.watch('hasHomeAddress') && { title: translate('payment.billingAddress'), rows: addressRows },
  ]

  const tell = (message: string) => form.setError('root', { message })

  async function loadCardKey() {
    try {
      const { data } = await loadKey(code)
      const key = data?.status === 'SUCCESS' && typeof data.response === 'object' ? data.response.jwk : undefined
      if (!key) tell(translate('payment.error.processingError'))
      return key
    } catch {
      tell(fillText('payment.error.generateTokenError', { paymentType: methodName(code) }))
    }
  }

  async function enter(answers: CardAnswers) {
    if (!entry.current?.check()) return
    const isSameSession = watchSession()
    setIsBusy(true)
    try {
      const key = await loadCardKey()
      const token = key && (await entry.current?.tokenise(key).catch(() => tell(translate('payment.error.processingError'))))
      // Somebody else may have signed in meanwhile.
      if (!token || !isSameSession()) return
      const { nameOnCard, isKept, hasHomeAddress, zipCode, ...address } = answers
      void (address satisfies FieldsOf<BillingAddress, typeof address>)
      await onEntered({ card: token, nameOnCard, isKept, address: hasHomeAddress ? home : { ...address, zip1: zipCode } })
    } finally {
      setIsBusy(false)
    }
  }

  const submitForm = useSubmit({ form, fields, onSubmit: enter })
  const submit = () => {
    // Both halves show their mistakes at once.
    entry.current?.check()
    void submitForm()
  }
  return { content: <FormRows form={form} fields={fields} submit={submit} />, submit, isBusy }
}
