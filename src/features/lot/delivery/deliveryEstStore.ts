import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { logFailure } from '../../../platform/logFailure'
import { secureMds } from '../../../services/secureMds'

/** A country to which vehicles are shipped. */
export interface Ports {
  countryName: string
  /** Three letters. */
  countryCode: string
  portCities?: { portName: string; portCode: string }[]
}

const inOrder = (names: string[]) => names.sort((a, b) => (a < b ? -1 : Number(a > b)))

/** Where a member wants a vehicle shipped: the lot page asks, the shipping options go by it. */
export class DeliveryEstStore {
  private countriesList: readonly Ports[] = []
  private selectedCountry = ''
  private selectedPort = ''

  constructor() {
    makeAutoObservable<this, 'countriesList'>(this, { countriesList: observableRef }, { autoBind: true })
  }

  /** Tells whether there are countries to choose from. */
  async getCountriesApi(): Promise<boolean> {
    try {
      const { data } = await secureMds.getPortsCountries()
      if (Array.isArray(data)) runInAction(() => (this.countriesList = data))
    } catch (error) {
      logFailure('The countries with ports could not be read', error)
    }
    return this.countriesList.length > 0
  }

  getPortCountryPickerData() {
    return inOrder(this.countriesList.map(({ countryName }) => countryName))
  }
  getPortsList() {
    return inOrder(this.ports.map(({ portName }) => portName))
  }

  getSelectedCountry() {
    return this.selectedCountry
  }
  handleCountryChange(countryName: string) {
    if (countryName !== this.selectedCountry) this.selectedPort = ''
    this.selectedCountry = countryName
  }

  getSelectedPort() {
    return this.selectedPort
  }
  handlePortChange(portName: string) {
    this.selectedPort = portName
  }

  /** As the quote service wants them; empty until there is a choice. */
  getCountryCode() {
    return this.country?.countryCode ?? ''
  }
  getPortCode() {
    return this.ports.find(({ portName }) => portName === this.selectedPort)?.portCode ?? ''
  }

  resetShippingStore() {
    this.selectedCountry = ''
    this.selectedPort = ''
  }

  private get country() {
    return this.countriesList.find(({ countryName }) => countryName === this.selectedCountry)
  }
  private get ports() {
    return this.country?.portCities ?? []
  }
}

export const deliveryEstStore = new DeliveryEstStore()
