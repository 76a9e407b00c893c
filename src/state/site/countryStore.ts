import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { compareNames } from '../../i18n/compareNames'
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { CountryEntry, CountryStateEntry } from '../../services/countryRecords'
import { mcs } from '../../services/mcs'
import { secureMds } from '../../services/secureMds'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../appStateStore'
import { createRequestTickets } from '../requestTickets'

/** Countries that most members of a site live in. */
const FIRST_COUNTRIES: Record<string, string[]> = {
  QXVLUS: ['US', 'CA'],
  QXVLCA: ['CA', 'US'],
  QXVLUK: ['GB', 'IE'],
  QXVLIE: ['IE', 'GB'],
  QXVLDE: ['DE', 'ES', 'GB', 'US'],
  QXVLES: ['ES', 'DE', 'GB', 'US'],
  QXVLFI: ['FI', 'EE', 'SE', 'LV', 'LT', 'PL'],
}

/** By their names, behind those that most members need. */
function orderCountries(countries: readonly CountryEntry[], siteCode = ''): CountryEntry[] {
  const first = FIRST_COUNTRIES[siteCode] ?? []
  const rank = ({ twoCharCountryCode }: CountryEntry) => (first.indexOf(twoCharCountryCode) + 1 || first.length + 1)
  return [...countries].sort((a, b) => rank(a) - rank(b) || compareNames(a.description, b.description))
}

const byRegion = (a: CountryStateEntry, b: CountryStateEntry) => compareNames(i18n.regionName(a.stateDesc), i18n.regionName(b.stateDesc))

async function requestCountries({ isGlobalStack }: SiteDefinition): Promise<CountryEntry[]> {
  const { data } = await (isGlobalStack ? mcs.getGlobalCountryList() : secureMds.getCountries())
  return data.map((country) => ({ ...country, description: i18n.trServiceData(country.description) }))
}

/** Countries and their states, which every address and document form offers. */
export class CountryStore {
  private countries: readonly CountryEntry[] = []
  private states: readonly CountryStateEntry[] = []
  /** One of the lists is missing, or older than it should be. */
  hasFailed = false
  private isLoading = false
  private readonly tickets = createRequestTickets()

  constructor() {
    makeAutoObservable<this, 'countries' | 'states' | 'isLoading' | 'tickets'>(
      this,
      { countries: observableRef, states: observableRef, isLoading: false, tickets: false },
      { autoBind: true },
    )
  }

  getCountriesList() {
    return this.countries
  }
  getCountryStatesList() {
    return this.states
  }

  /** For a change of site: the new one has lists of its own. */
  clear() {
    this.tickets.invalidate()
    this.isLoading = false
    this.countries = []
    this.states = []
    this.hasFailed = false
  }

  /** For a screen that names countries, on whatever site. */
  loadIfMissing(): void {
    if (!this.isLoading && (!this.countries.length || this.hasFailed)) void this.getCountriesAndStatesFromApi()
  }

  /** A failed request keeps the list as it was; whoever finds it empty asks again. */
  async getCountriesAndStatesFromApi(): Promise<void> {
    const isNewest = this.tickets.take()
    const site = appStateStore.getState().siteConfig
    this.hasFailed = false
    this.isLoading = true
    const load = async <Entry>(what: string, request: Promise<Entry[]>, keep: (list: Entry[]) => void) => {
      try {
        const list = await request
        if (isNewest() && list.length) runInAction(() => keep(list))
      } catch (error) {
        logFailure(`The ${what} could not be loaded`, error)
        if (isNewest()) runInAction(() => (this.hasFailed = true))
      }
    }
    await Promise.all([
      load('countries', requestCountries(site), (list) => (this.countries = orderCountries(list, site.siteCode))),
      // The global stack's addresses have no states.
      !site.isGlobalStack &&
        load('states', secureMds.getCountryStates().then(({ data }) => data), (list) => (this.states = [...list].sort(byRegion))),
    ])
    if (isNewest()) this.isLoading = false
  }
}

export const countryStore = new CountryStore()
