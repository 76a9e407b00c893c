import type { CountryEntry } from '../../services/countryRecords'
import { countryStore } from '../../state/site/countryStore'

/** Services name a country by three letters, by two, or in words. */
export function findCountry(name: string | undefined): CountryEntry | undefined {
  // The sites call Ireland otherwise than the list of countries does.
  const wanted = name?.toUpperCase() === 'IRELAND' ? 'REPUBLIC OF IRELAND' : name?.toUpperCase()
  return countryStore
    .getCountriesList()
    .find(({ code, twoCharCountryCode, description }) => [code, twoCharCountryCode, description.toUpperCase()].includes(wanted ?? ''))
}
