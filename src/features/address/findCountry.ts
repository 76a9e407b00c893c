import { i18n } from '../../i18n/i18n'
import type { CountryEntry } from '../../services/countryRecords'
import { countryStore } from '../../state/site/countryStore'

/** Ireland is called a republic here and not there. */
const plainName = (name: string) => name.toUpperCase().replace(/^REPUBLIC OF /, '')

/** Services name a country by three letters, by two, or in words; some lists have it in the reader's language. */
export function findCountry(name = ''): CountryEntry | undefined {
  const wanted = [name, i18n.trServiceData(name)].map(plainName)
  return countryStore
    .getCountriesList()
    .find(({ code, twoCharCountryCode, description }) => [code, twoCharCountryCode, plainName(description)].some((known) => wanted.includes(known)))
}
