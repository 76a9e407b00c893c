/*
 * Joins a country button and a text field into one number input. Typing, choosing a country and a
 * saved number without a verdict all go through `readPhone`, and its result goes to `onChange`.
 * The number is not kept here: the caller has to hand the result back as `phone` before the field
 * shows it.
 */
import { getCountryCallingCode } from 'libphonenumber-js/min'
import { useEffect, useEffectEvent, type Ref } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { compareNames } from '../i18n/compareNames'
import { i18n } from '../i18n/i18n'
import { labelled } from '../i18n/labelled'
import countryNames from './countryNames.json'
import type { FieldFrameProps } from './FieldFrame'
import { Icon } from './Icon'
import { OptionPicker } from './OptionPicker'
import { readPhone, toPhoneCountry, type Phone } from './phoneNumber'
import { Text } from './Text'
import { TextInputField } from './TextInputField'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { usePickerField } from './usePickerField'

interface PhoneNumberInputProps extends FieldFrameProps {
  /** A saved number, or the country alone before one is typed. */
  phone?: Partial<Phone>
  /** Two letters; for a phone without a country. */
  defaultCountry?: string
  /**
   * Also called without a touch of the user, when a saved number is first read.
   */
  onChange: (phone: Phone) => void
  placeholder?: string
  onBlur?: () => void
  testId?: string
  ref?: Ref<TextInput>
}

/**
 * The name comes first, so that sorting the options by this text puts them in the order of their
 * names.
 */
const describeCountry = (code: string) => {
  const country = toPhoneCountry(code)
  return `${i18n.trServiceData((countryNames as Record<string, string>)[country])}  +${getCountryCallingCode(country)}`
}

/** A number with the country that it belongs to; says with every change whether the number is valid there. */
export function PhoneNumberInput(props: PhoneNumberInputProps) {
  const { phone, defaultCountry, onChange, placeholder, onBlur, testId = 'phoneNumber', ...frame } = props
  const picker = usePickerField()
  // With `||` an empty country code gives way to the default as well, not just a missing one.
  const country = toPhoneCountry(phone?.twoCharCountryCode || defaultCountry)
  const phoneNumber = phone?.phoneNumber ?? ''
  // Of a saved number nobody knows yet whether it is valid.
  const readSaved = useEffectEvent(() => {
    // A verdict of false counts as known and is left alone; an empty number is not read at all.
    if (phoneNumber && phone?.isValid === undefined) onChange(readPhone(phoneNumber, country))
  })
  // Runs after the first render only. A phone handed in later keeps the verdict that it brings.
  useEffect(() => readSaved(), [])
  // Typing hands over the former number too. A new country first takes off a leading plus with the
  // digits directly behind it: "+49 30 123" is read as " 30 123" under the new country.
  return (
    <>
      <TextInputField
        {...frame}
        leading={
          <Touchable
            ref={picker.ref}
            aria-label={labelled(i18n.translate('global.country'), describeCountry(country))}
            onPress={picker.open}
            style={({ pressed }) => [styles.country, pressed && styles.pressed]}
            testID={`${testId}Country`}
          >
            <Text>
              {country} +{getCountryCallingCode(country)}
            </Text>
            <Icon name="chevron-down" size={16} color={theme.colors.textMuted} />
          </Touchable>
        }
        placeholder={placeholder}
        inputText={phoneNumber}
        onChange={(typed) => onChange(readPhone(typed, country, phoneNumber))}
        onBlur={onBlur}
        keyboardType="phone-pad"
        autoCompleteType="tel"
        textContentType="telephoneNumber"
        testId={testId}
      />
      {picker.field && (
        <OptionPicker
          title={i18n.translate('global.country')}
          options={Object.keys(countryNames).map((code) => ({ key: code, text: describeCountry(code) })).sort((one, other) => compareNames(one.text, other.text))}
          chosen={country}
          onChoose={(code) => onChange(readPhone(phoneNumber.replace(/^\+\d+/, ''), code))}
          onClose={picker.close}
          field={picker.field}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  country: {
    height: theme.target,
    marginLeft: -4,
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRightWidth: 1,
    borderRightColor: theme.colors.border,
  },
  pressed: { backgroundColor: theme.colors.sunken },
})
