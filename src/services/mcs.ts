import { listOf } from './answerRows'
import { cacheBuster } from './cacheBuster'
import type { CountryEntry } from './countryRecords'
import { documentConverters } from './documentConverters'
import { converted, httpClient, path } from './httpClient'
import { lotBiddingConverter } from './lotBiddingConverter'
import { site } from './serviceSite'

const { get, post } = httpClient.under(() => '/mcs')

/** An entry of a reference list, for a picker. */
interface ReferenceEntry {
  code: string
  description: string
}

interface DocumentCategory {
  documentCategoryName: string
  documentCategoryCode: string
}

/** Preliminary bids between two prices rise by the increment. */
interface BidIncrementGuideline {
  bidType: string
  lowPrice: number
  highPrice: number
  bidInc: number
}

const getReference = <Entry>(name: string) =>
  converted(get(path`/public/data/referenceDataByObject/${name}`), (entries) => listOf(entries) as Entry[])

/** `conditionalReport` is the address of the document. */
const getReport = (lotNumber: number, country: 'us' | 'uk', documentType: string) =>
  get<{ conditionalReport?: string } | undefined>(path`/public/data/lotDetails/conditionalReport/${lotNumber}`, {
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
    getReport(lotNumber, 'us', site.sellsByGrade ? 'VGLK_CONDITION_REPORT' : 'CONDITION_REPORT'),
  getvehicleTestReport: (lotNumber: number) => getReport(lotNumber, 'uk', 'CONDITION_REPORT'),

  /** Nothing on the global stack, which knows no estimates, and while a fact is missing. */
  getLotDeliveryEstimate: async (zipCode?: string, lotNumber?: number, yardNumber?: number) =>
    !site.isGlobalStack && zipCode && lotNumber && yardNumber
      ? converted(
          post('/delivery/estimates', {
            zipCode, newZipCode: zipCode, lotNumber, yardNumber, requestType: 'ESTIMATES', module: 'lotDetails',
          }),
          (answer) => lotBiddingConverter.convertDeliveryEstimates(answer, zipCode),
        )
      : undefined,

  /** Increments of preliminary bids have `bidType` "P". */
  getBidIncrements: () => getReference<BidIncrementGuideline>('bidIncrements'),
  getGlobalCountryList: () => getReference<CountryEntry>('countries'),
  getDocCategories: () => getReference<DocumentCategory>('documentCategories'),
  getFileTypes: (countryCode: string) =>
    converted(get(path`/public/data/documentTypesByCountry/${countryCode}`), documentConverters.convertFileTypes),
  getStates: (countryCode: string) => get<{ statesOfCountry: ReferenceEntry[] }>(path`/public/data/states/${countryCode}`),
}
