import { beforeEach, expect, test, vi } from 'vitest'

const suggest = vi.hoisted(() => vi.fn())
vi.mock('../../services/secureMds', async (load) => {
  const { secureMds } = await load<typeof import('../../services/secureMds')>()
  const getCountries = async () => ({
    data: [
      { code: 'DEU', twoCharCountryCode: 'DE', description: 'GERMANY' },
      { code: 'CAN', twoCharCountryCode: 'CA', description: 'CANADA', validationRules: { stateRequired: true } },
      { code: 'USA', twoCharCountryCode: 'US', description: 'UNITED STATES' },
    ],
  })
  const getCountryStates = async () => ({ data: [{ stateCode: 'AB', stateDesc: 'ALBERTA', countryCode: 'CAN' }] })
  return { secureMds: { ...secureMds, getCountries, getCountryStates, searchPostalCode: suggest } }
})

import { addressStore, setAddressRules } from './addressStore'
import { appSettingsStore } from '../../state/site/appSettingsStore'
import { countryStore } from '../../state/site/countryStore'

const needs = (value: unknown, message: string) => ({ isValid: Boolean(value), message })
const fine = () => needs(true, '')

beforeEach(async () => {
  setAddressRules({
    validateLine1: (address) => needs(address?.addressLine1, 'no street'),
    validateLine2: fine,
    validateCountry: fine,
    validateState: (state, country) => needs(state || !country?.validationRules?.stateRequired, 'no state'),
    validateCity: fine,
    validateZipCode: (address) => needs(address?.zipCode, 'no postcode'),
    validatePhoneNumber: (address) => needs(address?.primaryPhone?.phoneNumber, 'no phone'),
  })
  appSettingsStore.setSiteConfig({ siteCode: 'QXVLUS', defaultCountryCode: 'USA', countryGroupCode: 'RUDAVA' })
  addressStore.resetAddressStore()
  addressStore.setAddressForType('REGISTRATION')
  await countryStore.getCountriesAndStatesFromApi()
})

test('the site’s own countries stand first', () => {
  expect(addressStore.getCountryPickerData().slice(1)).toEqual(['UNITED STATES', 'CANADA', 'GERMANY'])
})

test.each(['CA', 'CAN', 'CANADA'])('%s selects Canada with its states', (key) => {
  addressStore.setSelectedCountry(key)
  addressStore.handleStateChange('ALBERTA')
  expect(addressStore.getSelectedState()?.stateCode).toBe('AB')
  addressStore.handleCountryChange(addressStore.getCountryPickerData()[0])
  expect(addressStore.getSelectedCountry()?.code).toBe('CAN')
})

test('the phone follows the country, but on a bill it keeps its own', () => {
  const phoneCountry = () => addressStore.getAddress().primaryPhone?.twoCharCountryCode
  expect(phoneCountry()).toBe('US')
  addressStore.setSelectedCountry('DE')
  expect(phoneCountry()).toBe('DE')
  expect(addressStore.getShowGdprCheckbox()).toBe(true)
  addressStore.setAddressForType('BILLING')
  addressStore.setSelectedCountry('CA')
  expect(phoneCountry()).toBe('DE')
  expect(addressStore.getShowGdprCheckbox()).toBe(false)
})

test('every field has its text, and the last objection is the answer', () => {
  addressStore.setSelectedCountry('CA')
  expect(addressStore.validateAddress()).toBe('no phone')
  expect(addressStore.getAddressErrors()).toMatchObject({ addressLine1: 'no street', state: 'no state', zipCode: 'no postcode', city: '' })
  addressStore.setAddressForType('BILLING')
  expect(addressStore.validateAddress()).toBe('no postcode')
})

test('a postcode is looked up only when there is one', async () => {
  expect(await addressStore.searchPostCode()).toEqual([])
  expect(suggest).not.toHaveBeenCalled()
  addressStore.setAddress({ zipCode: ' SW1A 1AA ' })
  suggest.mockResolvedValueOnce({ data: [{ street: 'The Mall' }] }).mockRejectedValueOnce({})
  expect(await addressStore.searchPostCode()).toEqual([{ street: 'The Mall' }])
  expect(suggest).toHaveBeenCalledWith('SW1A 1AA')
  expect(await addressStore.searchPostCode()).toEqual([])
  expect(addressStore.getIsSearching()).toBe(false)
})
