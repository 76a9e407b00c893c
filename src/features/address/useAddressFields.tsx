/*
 * Builds the rows of an address for a form that belongs to the caller: it watches four of the
 * answers and derives the fields, their lists and their checks from them on each render. The
 * chosen country steers the rest, as it decides which states are offered, whether a state is asked
 * for, how a postcode is written and checked, and whether the postcode search appears. The search
 * writes what it finds, or its fault, back into the same form.
 */
import type { ReactElement } from 'react'
import { useWatch, type UseFormReturn } from 'react-hook-form'
import { i18n } from '../../i18n/i18n'
import { countryStore } from '../../state/site/countryStore'
import type { FormField } from '../../ui/form/formFields'
import type { AddressAnswers } from './addressAnswers'
import { addressUpdateValidations as rules } from './addressUpdateValidations'
import { PostcodeSearch } from './PostcodeSearch'

/** As much as is printed of a line. One that came longer from a service is shown whole, but cannot grow. */
const LINE_LENGTH = 30

type AddressField = FormField<AddressAnswers>
type TextInput = Extract<AddressField, { write?: unknown }>['input']

/** Fits between the rows of every form that holds an address. */
type AddressRow = AddressField | readonly AddressField[] | ReactElement | false

interface AddressOptions {
  /** Offers the addresses of a postcode, in countries that need no state. */
  hasSearch?: boolean
  /** Hears the two letters of another country. */
  onCountry?: (code: string | undefined) => void
}

/**
 * The rows of an address in any form whose answers hold one, to be checked and sent with it. Countries and states may
 * arrive later than the form: whoever shows it is an `observer`.
 */
export function useAddressFields<Answers extends AddressAnswers>(
  anyForm: UseFormReturn<Answers>,
  { hasSearch, onCountry }: AddressOptions = {},
): AddressRow[] {
  // The caller's answers may hold more than an address. This narrower view lets the field names
  // below be typed against AddressAnswers alone.
  const form = anyForm as unknown as UseFormReturn<AddressAnswers>
  const { translate } = i18n
  const [line1, line2, countryCode, postcode] = useWatch({ control: form.control, name: ['addressLine1', 'addressLine2', 'country', 'zipCode'] })
  const countries = countryStore.getCountriesList()
  const country = countries.find(({ code }) => code === countryCode)
  const states = countryStore.getCountryStatesList().filter((state) => state.countryCode === countryCode)

  // A line of 12 characters may grow to 30 and has no hint; one that arrived with 42 keeps a limit
  // of 42 and shows the hint.
  const limited = ({ length }: string, input: TextInput) => ({
    hint: length >= LINE_LENGTH ? translate('inputValidation.maxCharactersReached') : undefined,
    input: { ...input, maxLength: Math.max(LINE_LENGTH, length) },
  })

  const hasState = !!country?.validationRules?.stateRequired
  const stateField: AddressField = {
    name: 'state', kind: 'list', label: translate('accountInfo.state'), placeholder: translate('registration.stateSelect'),
    options: states.map(({ stateCode, stateDesc }) => ({ key: stateCode, text: i18n.regionName(stateDesc) })),
    // The code is sought among the states of the chosen country only, so one left from another
    // country counts as missing.
    check: (code) => rules.validateState(states.find(({ stateCode }) => stateCode === code), country),
  }
  const zipField: AddressField = {
    name: 'zipCode', label: translate('accountInfo.zip1'),
    input: { maxLength: 10, autoCapitalize: 'characters', autoCompleteType: 'postal-code' },
    // The Canadian blank comes with the fourth character: K1A stays as it is and K1A0 becomes K1A
    // 0. Were it added after the third, it could not be deleted again.
    write: (typed) =>
      countryCode === 'CAN' ? typed.replace(/^(\w{3})(?=\w)/, '$1 ')
      : countryCode === 'GBR' ? i18n.writePostcodeUK(typed)
      : typed,
    // The formats are kept under two letters while the form holds the code of the list; CAN would
    // find no format, and any postcode would pass.
    check: (zipCode) => rules.validateZipCode({ zipCode }, country?.twoCharCountryCode),
  }

  return [
    {
      name: 'addressLine1', label: translate('registration.addressLine1UK'), ...limited(line1, { autoCompleteType: 'street-address', textContentType: 'streetAddressLine1' }),
      check: (addressLine1) => rules.validateLine1({ addressLine1 }),
    },
    {
      name: 'addressLine2', label: translate('registration.addressLine2'), ...limited(line2, { textContentType: 'streetAddressLine2' }),
      check: (addressLine2) => rules.validateLine2({ addressLine2 }),
    },
    {
      name: 'country', kind: 'list', label: translate('global.country'), placeholder: translate('registration.countrySelect'),
      options: countries.map(({ code, description }) => ({ key: code, text: description })),
      check: (chosen) => rules.validateCountry(countries.find(({ code }) => code === chosen)),
      onChange(chosen) {
        // A state belongs to its country, so the old choice must not outlive a change.
        form.setValue('state', '')
        onCountry?.(countries.find(({ code }) => code === chosen)?.twoCharCountryCode)
      },
    },
    { name: 'city', label: translate('accountInfo.city'), input: { maxLength: 40 }, check: (city) => rules.validateCity({ city }) },
    hasState ? [stateField, zipField] : zipField,
    !!hasSearch && !!country && !hasState && <PostcodeSearch key="search" postcode={postcode} onFault={tellFault} onChoose={fillIn} />,
  ]

  function tellFault(message: string) {
    form.setError('zipCode', { message })
  }

  // Replaces the first line, the city and the postcode; the second line, the country and the state
  // stay as they are.
  function fillIn({ street, city, postalCode }: { street: string; city: string; postalCode: string }) {
    const found = { addressLine1: street, city, zipCode: postalCode }
    for (const [name, text] of Object.entries(found)) form.setValue(name as keyof typeof found, text ?? '')
    // Setting a value does not by itself check the field again, so earlier faults would stay
    // beside the new texts.
    form.clearErrors(['addressLine1', 'city', 'zipCode'])
  }
}
