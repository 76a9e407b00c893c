import type { SiteDefinition } from '../site/siteDefinition'
import { countryStore } from '../state/site/countryStore'

const RETRY_MS = 10_000
let timer: ReturnType<typeof setInterval> | undefined

/** Address forms cannot do without countries and states, so a site that has them is asked until they are there. */
export function keepCountriesLoaded(site: SiteDefinition): void {
  clearInterval(timer)
  if (!site.enableMds) return
  timer = setInterval(() => {
    const isComplete = countryStore.getCountriesList().length > 0 && countryStore.getCountryStatesList().length > 0
    if (isComplete) clearInterval(timer)
    else void countryStore.getCountriesAndStatesFromApi()
  }, RETRY_MS)
}
