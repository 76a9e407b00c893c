import type { CountryEntry } from '../../services/countryRecords'
import { countryStore } from '../../state/site/countryStore'

/** Ireland is called a republic here and not there. */
const plainName = (name: string) => name.toUpperCase().replace(/^REPUBLIC OF /, '')

/** Services name a country by three letters, by two, or in words. */
export function findCountry(name = ''): CountryEntry | undefined {
  const wanted = plainName(name)
  return countryStore
    .getCountriesList()
    .find(({ code, twoCharCountryCode, description }) => [code, twoCharCountryCode, plainName(description)].includes(wanted))
}
