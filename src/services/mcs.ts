import { cacheBuster } from './cacheBuster'
import { httpClient, path } from './httpClient'
import { site } from './serviceSite'

const { get, post } = httpClient.under(() => '/mcs')

const getReference = (name: string) => get<any[]>(path`/public/data/referenceDataByObject/${name}`)

const getReport = (lotNumber: number, country: 'us' | 'uk', documentType: string) =>
  get(path`/public/data/lotDetails/conditionalReport/${lotNumber}`, {
    query: { lotNumber, objectType: 'VEHICLE', fileType: 'DOCUMENT', country, documentType },
  })

/** What a search phrase stands for, by the phrase in lower case. */
export type SearchKeywords = Record<string, SearchKeyword>

interface SearchKeyword {
  /** The condition of the index that the words stand for. */
  filterQuery: string
  /** Such as "QUICKPICK". */
  searchKeywordType: string
  /** Such as "SELLER_NAME"; the service keeps it beside the other type. */
  keyWordType?: string
}

/** Public data, for guests as well as members. */
export const mcs = {
  getSearchKeywords: () => get<SearchKeywords>(`/public/data/search/keywords?${cacheBuster()}`),

  getCRGradeReport: (lotNumber: number) =>
    getReport(lotNumber, 'us', site.siteCode === 'DEZUVI' ? 'VGLK_CONDITION_REPORT' : 'CONDITION_REPORT'),
  getvehicleTestReport: (lotNumber: number) => getReport(lotNumber, 'uk', 'CONDITION_REPORT'),

  /** Nothing on the global stack, which knows no estimates, and while a fact is missing. */
  getLotDeliveryEstimate: async (zipCode?: string, lotNumber?: number, yardNumber?: number) =>
    !site.isGlobalStack && zipCode && lotNumber && yardNumber
      ? post('/delivery/estimates', {
          zipCode, newZipCode: zipCode, lotNumber, yardNumber, requestType: 'ESTIMATES', module: 'lotDetails',
        })
      : undefined,

  /** Increments of preliminary bids have `bidType` "P". */
  getBidIncrements: () => getReference('bidIncrements'),
  getGlobalCountryList: () => getReference('countries'),
  getDocCategories: () => getReference('documentCategories'),
  getFileTypes: (countryCode: string) => get<any[]>(path`/public/data/documentTypesByCountry/${countryCode}`),
  getStates: (countryCode: string) => get<{ statesOfCountry: any[] }>(path`/public/data/states/${countryCode}`),
}
