/*
 * Keeps the state of an address form in MobX: the typed address, the chosen country and state, the
 * phone type, the consent and the error texts of the fields. Choosing a country sets off the rest,
 * since it drops the state and the consent and, outside billing, moves the phone to that country.
 * addressForType therefore has to be set before the country. Checking is left to the rules handed
 * in through setAddressRules, and their verdicts end up in addressErrors. The postcode search
 * passes its own check before it calls the service.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { i18n } from '../../i18n/i18n'
import { secureMds } from '../../services/secureMds'
import { GDPR_COUNTRIES, SITE_GROUP_CODES } from '../../site/appConstants'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { appSettingsStore } from '../../state/site/appSettingsStore'
import { type CountryEntry, type CountryStateEntry, countryStore } from '../../state/site/countryStore'

export interface Address {
  addressLine1?: string
  addressLine2?: string
  city?: string
  zipCode?: string
  primaryPhone?: {
    phoneNumber?: string
    /** The phone input's own verdict. */
    isValid?: boolean
    twoCharCountryCode?: string
    internationalDialCode?: number
    phoneType?: string
  }
}

export interface AddressSuggestion {
  street: string
  city: string
  postalCode: string
}

export type AddressField = 'addressLine1' | 'addressLine2' | 'country' | 'state' | 'city' | 'zipCode' | 'phoneNumber'

interface Verdict {
  isValid: boolean
  message: string | null
}

/** The rules of the form library, which lies above the stores and is handed in. */
export interface AddressRules {
  validateLine1(address?: Address): Verdict
  validateLine2(address?: Address): Verdict
  validateCountry(country?: CountryEntry): Verdict
  validateState(state?: CountryStateEntry, country?: CountryEntry): Verdict
  validateCity(address?: Address): Verdict
  validateZipCode(address?: Address, countryCode?: string): Verdict
  validatePhoneNumber(address?: Address): Verdict
}

let rules: AddressRules | undefined

export function setAddressRules(next: AddressRules): void {
  rules = next
}

const isAmericanGroup = () => appSettingsStore.getSiteConfig()?.countryGroupCode === SITE_GROUP_CODES.QXVLUS

/** The one address form that is open at a time: a new member's address or the billing address of a payment. */
export class AddressStore {
  private addressForType?: 'REGISTRATION' | 'BILLING' = undefined
  private address?: Address = undefined
  private selectedCountry?: CountryEntry = undefined
  private selectedState?: CountryStateEntry = undefined
  private selectedPhoneType?: string = undefined
  private addressErrors: Partial<Record<AddressField, string>> = {}
  private hasConsent = false
  private isSearching = false

  constructor() {
    // The four fields are observed by reference: a change inside the stored object goes unnoticed,
    // so setters replace the whole object. autoBind lets methods be handed over as plain
    // callbacks.
    makeAutoObservable<this, 'address' | 'selectedCountry' | 'selectedState' | 'addressErrors'>(
      this,
      {
        address: observableRef,
        selectedCountry: observableRef,
        selectedState: observableRef,
        addressErrors: observableRef,
      },
      { autoBind: true },
    )
  }

  getAddressForType() {
    return this.addressForType
  }
  setAddressForType(type: 'REGISTRATION' | 'BILLING') {
    this.addressForType = type
  }

  /** The phone starts on the site's own country until a number or another country is chosen. */
  getAddress(): Address {
    const { defaultCountryCode } = appSettingsStore.getSiteConfig() ?? {}
    const home = countryStore.getCountriesList().find(({ code }) => code === defaultCountryCode)
    // The stored phone is spread last, so a key it has beats the site's default, even when its
    // value is undefined.
    const primaryPhone = { twoCharCountryCode: home?.twoCharCountryCode, ...this.address?.primaryPhone }
    return { ...this.address, primaryPhone }
  }
  setAddress(address: Address) {
    this.address = address
  }

  getSelectedCountry() {
    return this.selectedCountry
  }
  /** Takes a country by its name or by either of its codes. */
  setSelectedCountry(key?: string) {
    // An empty or unknown key matches nothing and so clears the choice.
    this.selectedCountry = countryStore
      .getCountriesList()
      .find(({ description, code, twoCharCountryCode }) => key && [description, code, twoCharCountryCode].includes(key))
    // State and consent belong to the former country: its state would not be in the new list, and
    // whether consent is asked for depends on the country.
    this.selectedState = undefined
    this.hasConsent = false
    // Billing leaves the phone alone. Otherwise just its country code changes, and a typed number
    // stays.
    if (this.selectedCountry && this.addressForType !== 'BILLING') {
      const { twoCharCountryCode } = this.selectedCountry
      this.address = { ...this.address, primaryPhone: { ...this.address?.primaryPhone, twoCharCountryCode } }
    }
  }
  getCountryPickerData(): string[] {
    return [i18n.translate('addressUpdate.selectCountry'), ...countryStore.getCountriesList().map((entry) => entry.description)]
  }
  /** The picker's first row is no choice: it leaves things as they are. */
  handleCountryChange(choice?: string | readonly string[]) {
    // The choice may be one text or a list, of which the first counts: 'FRANCE' and ['FRANCE']
    // both give 'FRANCE', and undefined gives undefined.
    const [name] = [choice ?? []].flat()
    // The first row is recognised by its translated text, so this key must match the one in
    // getCountryPickerData. When it is picked with no country chosen yet, UNITED STATES is looked
    // up instead.
    if (name && name !== i18n.translate('addressUpdate.selectCountry')) this.setSelectedCountry(name)
    else if (!this.selectedCountry) this.setSelectedCountry('UNITED STATES')
  }

  getStatesOfSelectedCountry(): CountryStateEntry[] {
    // Without a country the comparison is with undefined, so a state that has a countryCode does
    // not pass.
    return countryStore.getCountryStatesList().filter(({ countryCode }) => countryCode === this.selectedCountry?.code)
  }
  getSelectedState() {
    return this.selectedState
  }
  setSelectedState(key?: string) {
    // Looks among the states of the chosen country alone, so the country must be set first; an
    // empty or unknown key clears the state.
    this.selectedState = this.getStatesOfSelectedCountry().find(
      ({ stateDesc, stateCode }) => key && [stateDesc, stateCode].includes(key),
    )
  }
  getStatePickerData(): string[] {
    return [i18n.translate('addressUpdate.selectState'), ...this.getStatesOfSelectedCountry().map((entry) => entry.stateDesc)]
  }
  handleStateChange(choice?: string | readonly string[]) {
    const [name] = [choice ?? []].flat()
    if (name && name !== i18n.translate('addressUpdate.selectState')) this.setSelectedState(name)
  }

  getSelectedPhoneType() {
    return this.selectedPhoneType
  }
  setSelectedPhoneType(type: string) {
    this.selectedPhoneType = type
  }

  /** New members who live under the European data-protection rule are asked for their consent. */
  getShowGdprCheckbox(): boolean {
    const country = this.selectedCountry?.twoCharCountryCode
    // The country code is looked up as a key of GDPR_COUNTRIES; hasOwn keeps inherited property
    // names from counting.
    return this.addressForType === 'REGISTRATION' && isAmericanGroup() && !!country && Object.hasOwn(GDPR_COUNTRIES, country)
  }
  getGdprCheckboxValue() {
    return this.hasConsent
  }
  setGdprCheckboxValue(value: boolean) {
    this.hasConsent = value
  }

  getAddressErrors() {
    return this.addressErrors
  }
  setAddressErrors(errors: Partial<Record<AddressField, string>>) {
    // Merges, so other fields keep their texts; passing '' for a field clears it.
    this.addressErrors = { ...this.addressErrors, ...errors }
  }
  resetAddressErrors() {
    this.addressErrors = {}
  }

  /** Checks all fields, keeps a text for each, and answers with the last objection or an empty text. */
  validateAddress(): string {
    if (!rules) return ''
    const { address, selectedCountry, selectedState } = this
    const country = selectedCountry?.twoCharCountryCode ?? appSettingsStore.getSiteConfig()?.countryCode
    // Where no phone is needed its verdict is undefined, which counts as no objection below.
    const needsPhone = isAmericanGroup() && this.addressForType !== 'BILLING'
    const verdicts: Record<AddressField, Verdict | undefined> = {
      addressLine1: rules.validateLine1(address),
      addressLine2: rules.validateLine2(address),
      country: rules.validateCountry(selectedCountry),
      state: rules.validateState(selectedState, selectedCountry),
      city: rules.validateCity(address),
      zipCode: rules.validateZipCode(address, country),
      phoneNumber: needsPhone ? rules.validatePhoneNumber(address) : undefined,
    }
    const errors = Object.entries(verdicts).map(([field, verdict]) => [field, verdict?.isValid === false ? (verdict.message ?? '') : ''])
    // Replaces the whole map, with '' for a field that passed, so texts of an earlier check do not
    // linger.
    this.addressErrors = Object.fromEntries(errors)
    // The order of the keys in verdicts decides: with objections 'A' to the city and 'B' to the
    // postcode, 'B' is returned.
    return errors.map(([, message]) => message).findLast(Boolean) ?? ''
  }

  getIsSearching() {
    return this.isSearching
  }
  /** Addresses of the typed postcode; none when it is refused or the search fails, which the member is told. */
  async searchPostCode(): Promise<AddressSuggestion[]> {
    const verdict = rules?.validateZipCode(this.address)
    this.setAddressErrors({ zipCode: verdict?.isValid ? '' : (verdict?.message ?? '') })
    if (!verdict?.isValid) return []
    this.isSearching = true
    try {
      const { data } = await secureMds.searchPostalCode(this.address?.zipCode?.trim() ?? '')
      return Array.isArray(data) ? data : []
    } catch {
      snackbarStore.showError()
      return []
    } finally {
      // Code after an await runs outside the action, so the change needs one of its own. The
      // finally block covers both the answer and the failure.
      runInAction(() => (this.isSearching = false))
    }
  }

  /**
   * isSearching is left out: a search under way lowers it itself when it ends.
   */
  resetAddressStore() {
    this.addressForType = undefined
    this.address = undefined
    this.selectedCountry = undefined
    this.selectedState = undefined
    this.selectedPhoneType = undefined
    this.hasConsent = false
    this.addressErrors = {}
  }
}

export const addressStore = new AddressStore()
