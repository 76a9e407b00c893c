/*
 * Answers lookups that need no member: search phrases, condition reports, delivery estimates, bid
 * increments, countries, states and kinds of documents. Most handlers only rename the fields of
 * shared lists, since the /mcs and /gsapi paths want the same facts in different shapes. The lists
 * themselves are filtered or mapped, never changed.
 */
import { incrementBands } from '../data/increments'
import { findLot, type Routes } from '../server/exchange'
import { priceDelivery } from './delivery'
import { lotFacts } from './lotFacts'
import { COUNTRIES, DOCUMENT_CATEGORIES, DOCUMENT_TYPES, STATE_LIST } from './reference'

/** Phrases that mean more to the search than their words. */
const KEYWORDS: Record<string, [filterQuery: string, type: string]> = {
  'pickup truck': ['body_style:PICK-UP', 'QUICKPICK'],
  'pickup trucks': ['body_style:PICK-UP', 'QUICKPICK'],
  pickup: ['body_style:PICK-UP', 'QUICKPICK'],
  suv: ['body_style:SUV', 'QUICKPICK'],
  motorcycles: ['body_style:MOTORCYCLE', 'QUICKPICK'],
  'hail damage': ['damage_desc:HAIL', 'QUICKPICK'],
  'run and drive': ['lot_icon_codes:CERT-D', 'QUICKPICK'],
  toyota: ['lot_make_desc:TOYOTA', 'KEYWORD'],
  ford: ['lot_make_desc:FORD', 'KEYWORD'],
}

/**
 * The two state lookups differ in what they accept: the /gsapi one compares the three-letter code
 * alone, while the /mcs one also takes the two-letter code, so both CAN and CA find the Canadian
 * provinces there. A country without states gives an empty list. Document types are the same for
 * every country, which is merely echoed, and their code field carries the numeric id while docCode
 * holds the letters.
 */
export const publicDataRoutes: Routes = {
  'GET /mcs/public/data/search/keywords': () => Object.fromEntries(Object.entries(KEYWORDS).map(([phrase, [filterQuery, type]]) => [
    phrase, { filterQuery, searchKeywordType: type, keyWordType: type },
  ])),
  'GET /mcs/public/data/lotDetails/conditionalReport/:lot': (exchange) => {
    // The link uses the web path of the lot's own site, which need not be the site that was asked.
    // A lot without a test report gets the word NOT_AVAILABLE in place of a link.
    const lot = findLot(exchange, exchange.parameters.lot)
    return { conditionalReport: lotFacts(lot).hasTestReport ? `http://${exchange.address}${lot.site.web}/documents/condition-${lot.number}.pdf` : 'NOT_AVAILABLE' }
  },
  'POST /mcs/delivery/estimates': ({ body }) => priceDelivery(String(body.zipCode ?? ''), body.lotNumber),
  'GET /mcs/public/data/referenceDataByObject/bidIncrements': ({ site }) => incrementBands(site.country).map(([lowPrice, highPrice, bidInc]) => ({
    bidType: 'P', lowPrice, highPrice, bidInc, countryCode: site.countryCode,
  })),
  'GET /mcs/public/data/referenceDataByObject/countries': () => COUNTRIES,
  'GET /gsapi/reference-ws/reference/countries': () => COUNTRIES,
  'GET /gsapi/reference-ws/reference/states': ({ query }) => STATE_LIST.filter(({ countryCode }) => countryCode === query.get('countryCode')),
  'GET /mcs/public/data/referenceDataByObject/documentCategories': () =>
    DOCUMENT_CATEGORIES.map(({ code, description }) => ({ documentCategoryCode: code, documentCategoryName: description, code, description })),
  'GET /mcs/public/data/documentTypesByCountry/:country': ({ parameters }) => DOCUMENT_TYPES.map(({ id, code, category, description }) => ({
    code: id, docCategoryCode: category, docCode: code, description, countryCode: parameters.country,
  })),
  'GET /mcs/public/data/states/:country': ({ parameters }) => ({
    statesOfCountry: STATE_LIST.filter(({ countryCode }) =>
      [countryCode, COUNTRIES.find(({ code }) => code === countryCode)?.twoCharCountryCode].includes(parameters.country!))
      .map(({ stateCode, stateDesc }) => ({ code: stateCode, description: stateDesc })),
  }),
}
