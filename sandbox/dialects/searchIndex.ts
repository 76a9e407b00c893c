/*
 * Answers the POST requests of a search service with documents built from the lots, yards and
 * facets of the sandbox. A route takes what it needs from the exchange, reads the shared data and
 * gives it the field names that the service uses. Search results go through answer, which takes
 * the total from the index, while complete lists go through documents, which counts them itself.
 * The module keeps nothing between requests, so the routes can be called in any order.
 */
import { HIGHLIGHTS } from '../data/catalogue'
import type { Site } from '../data/sites'
import { yardsOf, type Yard } from '../data/yards'
import { filmOf } from '../pictures/lotVideo'
import { facetGroupsOf } from '../search/facets'
import type { SearchResult } from '../search/searchIndex'
import { findLot, type Exchange, type Routes } from '../server/exchange'
import { biddingFacts } from './biddingFacts'
import { listDocument, lotDocument } from './lotDocument'
import { lotPictures } from './lotPictures'

/**
 * The total is the length of the list given, so this fits complete lists only. A part of a longer
 * result needs answer, or numFound would count just that part.
 */
const documents = (docs: unknown[]) => ({ response: { docs, numFound: docs.length } })

/**
 * The total comes from result.found and not from the lots at hand, so numFound may be larger than
 * docs.
 */
function answer(result: SearchResult, address: string) {
  return {
    response: { docs: result.lots.map((lot) => listDocument(lot, address)), numFound: result.found },
    facet_counts: { facet_fields: result.facetFields, facet_queries: result.facetQueries, latlngFacets: result.yards },
  }
}

/**
 * Indexed by saleWeekday, which counts from 0 for Sunday: 4 gives THR here and Thursday below.
 * Both lists must keep the same order.
 */
const SALE_DAYS = ['SUN', 'MON', 'TUE', 'WED', 'THR', 'FRI', 'SAT']
/**
 * The full names go to the sites of the global stack, the short ones to the others.
 */
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']

/**
 * The short form of a yard. It is sent as it stands in the list of yards and is also spread into
 * yardDetails, so a field changed here changes both answers. The name of the state is added only
 * there, as yard_state_desc.
 */
function yardDocument(yard: Yard, site: Site) {
  return {
    yard_number: yard.number,
    yard_name: yard.name,
    yard_state: yard.stateCode,
    yard_state_code: yard.stateCode,
    sale_day: site.stack === 'global' ? WEEKDAYS[yard.saleWeekday] : SALE_DAYS[yard.saleWeekday],
    sale_time: yard.saleTime,
    time_zone: yard.zoneCode,
    yard_location_0_coordinate: yard.latitude,
    yard_location_1_coordinate: yard.longitude,
    partnerLocation: site.code === 'QXVLFI' && yard.number === 643,
  }
}

/** Area codes of the countries, and the yards' country where it is not that of the site. */
const AREAS: Record<string, string> = { USA: '214', CAN: '416', GBR: '1767', IRL: '01', ARE: '04', OMN: '0024', BHR: '017', DEU: '069', ESP: '91', FIN: '09' }
/**
 * Keyed by the state code of the yard, not by a country code.
 */
const COUNTRIES: Record<string, string> = { UE: 'ARE', OM: 'OMN', BH: 'BHR' }

/** The Irish yard is run by the British company. */
const siteCodesOf = (site: Site) => (site.code === 'QXVLIE' ? ['QXVLIE', 'QXVLUK'] : site.code)

/**
 * Each day is a list of spans, because day 3 closes over midday and needs two. The days come in
 * the order 1, 2, 4, 5, 3, 6, so a reader has to go by w_day and not by position. The closed day
 * carries no times.
 */
function openingHours() {
  const span = (w_day: number, s_time: string, e_time: string) => ({ w_day, status: 'open', s_time, e_time })
  return [
    ...[1, 2, 4, 5].map((day) => [span(day, '08:00', '17:00')]),
    [span(3, '08:00', '12:00'), span(3, '13:30', '18:00')],
    [{ w_day: 6, status: 'closed' }],
  ]
}

/**
 * The long form of a yard. The country is settled first, since the area code and the length of the
 * phone numbers depend on it.
 */
function yardDetails(yard: Yard, site: Site) {
  // A yard with state code OM counts as OMN whatever the site; a code that is not listed takes the
  // country of the site.
  const country = COUNTRIES[yard.stateCode] ?? site.countryCode
  const area = AREAS[country] ?? ''
  const number = (line: number) => {
    const digits = String(5550100 + yard.number + line)
    // Numbers of Oman and Bahrain are shorter.
    return { digits: country === 'OMN' || country === 'BHR' ? digits.slice(1) : digits, whole: `(${area}) ${digits.slice(0, 3)}-${digits.slice(3)}` }
  }
  // The offset of 500 gives the fax a number of its own: 5550612 for yard 12.
  const [phone, fax] = [number(0), number(500)]
  return {
    ...yardDocument(yard, site),
    site_code: siteCodesOf(site),
    operating_country_codes: site.countryCode,
    yard_address1: yard.street,
    yard_address2: '',
    yard_city: yard.city,
    yard_state_desc: yard.stateName,
    yard_zip: yard.zip,
    mail_address1: yard.street,
    mail_address2: '',
    mail_city: yard.city,
    mail_state_desc: yard.stateName,
    mail_zip: yard.zip,
    yard_hours: '800 to 1700',
    yard_begin_day: 'Monday',
    yard_end_day: 'Friday',
    yard_days: 'Monday through Friday',
    yard_phone: phone.whole,
    yard_phone_areacode: area,
    yard_phone_number: site.stack === 'global' ? area + phone.digits : phone.digits,
    yard_fax: fax.whole,
    yard_fax_areacode: area,
    yard_fax_number: site.stack === 'global' ? area + fax.digits : fax.digits,
    yard_country_code: country,
    facility_business_hours: { fclty_ofc_tm: openingHours() },
    gm_full_name: 'Jordan Blake',
    gm_email: `yard${yard.number}@example.com`,
    rm_full_name: 'Sam Rivera',
    rm_email: 'region@example.com',
    storageFeesUrl: yard.number % 2 ? `storage-fees/${yard.number}` : '',
    wifi: true,
  }
}

/**
 * Without a yard number all yards of the site come in short form; with one, the matching yard
 * comes in long form.
 */
function yards({ site, body }: Exchange) {
  const all = yardsOf(site.code)
  if (!body.yardNumber) return documents(all.map((yard) => yardDocument(yard, site)))
  // Number() lets the yard be named as text or as a number. An unknown yard gives an empty list
  // and no error.
  return documents(all.filter(({ number }) => number === Number(body.yardNumber)).map((yard) => yardDetails(yard, site)))
}

/**
 * Each view gives two documents, F and H, with the same seq_nbr, so the two sizes can be paired.
 * Lots whose number divides by four also get the two 360 documents, numbered 90 and 91: lot 8 has
 * them, lot 9 does not.
 */
function pictureDocuments(exchange: Exchange) {
  const lot = findLot(exchange, exchange.body.lotNumber)
  const pictures = lotPictures(exchange.address, lot)
  const common = { yard_number: lot.yard.number }
  return documents([
    ...pictures.views.flatMap(({ url, hdUrl }, index) => [
      { ...common, jpg_type: 'F', seq_nbr: index + 1, url: `http://${url}` },
      { ...common, jpg_type: 'H', seq_nbr: index + 1, url: `http://${hdUrl}` },
    ]),
    ...(lot.number % 4 ? [] : [
      { ...common, jpg_type: 'INT360', seq_nbr: 90, url: `http://${pictures.interior360}` },
      { ...common, jpg_type: 'EXT360', seq_nbr: 91, url: `http://${pictures.exterior360.url}`, frame_count: pictures.exterior360.frameCount },
    ]),
  ])
}

/** What everybody may know of the bids, as the sites of the global stack ask for it. */
function publicBids({ world, body, member }: Exchange) {
  // Several lots come as one text with blanks between: "101 102" asks for two. Empty pieces are
  // dropped, so a missing lotNumber gives no documents.
  const numbers = String(body.lotNumber ?? '').split(' ').filter(Boolean)
  // Numbers without a lot are left out, so there may be fewer documents than numbers, and the
  // reader has to match by lot_number.
  const docs = numbers.map((number) => world.lot(number)).filter((lot) => lot !== undefined).map((lot) => {
    // The facts are those of the member who asks, so max_bid_amount is his own bid; without one it
    // is undefined and JSON leaves it out. A lot with a current bid of 0 offers 25 as
    // default_bid_amount.
    const facts = biddingFacts(world, lot, member)
    return {
      lot_number: lot.number,
      current_high_bid: lot.currentBid,
      current_bid_amount: lot.currentBid,
      default_bid_amount: lot.currentBid || 25,
      current_high_bidder: lot.highBidder,
      max_bid_amount: facts.myBid || undefined,
      buy_it_now_price: facts.isBuyTodayLot ? lot.buyNow : 0,
      bid_increment: 'Y',
      bid_increment_amount: facts.bidIncrement,
      lot_status_code: lot.outcome ? 'Y' : 'O',
      sale_status_code: facts.isLiveBid ? 'I' : 'N',
      bid_to_be_approved_code: 'N',
      reserve_price: lot.reserve,
    }
  })
  return { 'result-set': { docs } }
}

/**
 * The watch list puts the body after its empty lotNumbers, so the default stands only when the
 * body brings none. Both quickpick routes walk the same facet groups and repeat page and code, by
 * which items find their category; sequence numbers start at 1, for items anew in each group.
 */
export const searchIndexRoutes: Routes = {
  'POST /srch/': ({ index, site, body, address }) => answer(index.search(site, body), address),
  'POST /solrwatchlist/': ({ index, site, body, address }) => answer(index.search(site, { lotNumbers: [], ...body }), address),
  'POST /srchfilters/': ({ index, site, address }) => answer(index.search(site, {}, 0), address),
  'POST /autosuggest/': ({ index, site, body }) => ({
    facet_counts: { facet_fields: { suggest_facet: index.suggest(site, String(body.searchKey ?? '')) } },
  }),
  'POST /quickpickcategory/': ({ site }) => documents(facetGroupsOf(site).map((group, position) => ({
    qp_category_page_code: group.page,
    qp_category_code: group.code,
    qp_category_name: group.name,
    qp_category_search_field: group.column,
    qp_sort_include_tag: '',
    qp_facet_sort_order: group.descending ? 'desc' : 'asc',
    qp_category_seq_number: position + 1,
  }))),
  'POST /quickpickitems/': ({ site }) => documents(facetGroupsOf(site).flatMap((group) =>
    (group.items ?? []).map(({ name, query }, position) => ({
      qp_category_page_code: group.page,
      qp_category_code: group.code,
      qp_item_name: name,
      qp_item_seq_number: position + 1,
      search_query: query,
      seo_tag: '',
    })))),
  'POST /yards/': yards,
  'POST /yards-for-inventory/': ({ site }) => ({
    // The list ends with a placeholder, which its readers drop.
    'result-set': { docs: [...yardsOf(site.code).map((yard) => ({ yard_number: yard.number, yard_name: yard.name })), { yard_number: 0, yard_name: '' }] },
  }),
  'POST /solrlotdetails/': ({ world, body, address, member }) => {
    // A lot that is not found gives an empty list with numFound 0.
    const lot = world.lot(body.lotNumber)
    return documents(lot ? [lotDocument(lot, address, member)] : [])
  },
  'POST /solrlotimages/': pictureDocuments,
  'POST /solrlotvideo/': (exchange) => {
    // A lot without a film gives an empty list too, so the reader tells it by numFound.
    const film = filmOf(findLot(exchange, exchange.body.lotNumber), exchange.address)
    return documents(film ? [{ url: film }] : [])
  },
  'POST /solrpublicbiddetails/': publicBids,
  'POST /highlight-icons/': () => documents(HIGHLIGHTS.map(({ code, name, notes }) => ({
    icon_code: code, icon_type: 'H', icon_desc: name, div_text: notes, small_icon_code: '',
  }))),
}
