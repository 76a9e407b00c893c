/*
 * Answers procedure calls that arrive by PUT at /sprocs/:key. The route looks the key up in
 * PROCEDURES and hands the exchange to the handler found there. Handlers that only yield rows are
 * wrapped in open or own; those that set OUT values call answer themselves inside forMember.
 * Values are read by position from inputs, so the index used in a handler is part of that
 * procedure's contract. Changes are kept on the member, in its record or through world, where
 * later calls read them.
 */
import { HIGHLIGHTS, modelsOf, VEHICLE_TYPES, vehicleTypeOf } from '../data/catalogue'
import type { Site } from '../data/sites'
import { yardsOf } from '../data/yards'
import { forMember, Refused, type Exchange, type Handler, type Routes } from '../server/exchange'
import { buyerRow } from './account'
import { CLASSIC_PROCEDURES } from './classicProcedures'
import { licenceRow } from './documents'
import { lotPictures } from './lotPictures'
import { procedureBidRow, procedureOpenRow } from './memberLists'
import { yardNotes } from './lotFacts'
import { answer, inputs, open, own, type Row } from './procedureAnswer'
import { storageOf } from './offsitePlace'
import { categoryRows, itemRows } from './quickPickRows'
import { COUNTRIES, STATE_LIST } from './reference'

/** The third brand sorts its vehicles into categories of its own. */
const typeKind = (site: Site) => (site.code === 'DEZUVI' ? 'VEHCAT' : 'VEHTYPE')
/**
 * Types, makes and models all pass their code through here, so that the three lists agree: on
 * DEZUVI a V goes out as A, any other code stays as it is.
 */
const typeCode = (site: Site, code: string) => (site.code === 'DEZUVI' && code === 'V' ? 'A' : code)

/**
 * TYPE is the same on all sites; the kind that differs by site travels in VALUE2.
 */
const typeRows = ({ site }: Exchange) => VEHICLE_TYPES.map(({ code, plural }) => ({
  TYPE: 'VEHTYPE', VALUE1: typeCode(site, code), MESSAGEDESCRIPTION: plural, VALUE2: typeKind(site),
}))

function makeRows({ site }: Exchange, type?: unknown) {
  // Many models share a make and a type. Keying by both leaves one row for each pair, in the order
  // in which the pairs first appear in the catalogue.
  const rows = new Map<string, Row>()
  for (const { makeCode, make, body } of modelsOf(site)) {
    const { code } = vehicleTypeOf(body)
    // An absent or empty type filters nothing, which is how the call without a second argument
    // lists all makes.
    if (type && type !== code) continue
    rows.set(`${makeCode}/${code}`, {
      MAKECODE: makeCode, MSMAKCOD: makeCode, MAKER: make, DSPVEHTYPE_CD: typeCode(site, code), DSPVEHTYPE: typeKind(site),
    })
  }
  return [...rows.values()]
}

/**
 * One row for each catalogue entry, with no merging. The classic form repeats the type code in
 * VEHICLETYPE, where the other form puts the kind.
 */
const modelRows = ({ site }: Exchange, classic: boolean) => modelsOf(site).map(({ makeCode, make, model, body }) => {
  const code = typeCode(site, vehicleTypeOf(body).code)
  return {
    VEHICLEMAKE: makeCode, MAKEDESC: make, VEHICLEMODEL: model, VEHICLETYPE_CD: code, VEHICLETYPE: classic ? code : typeKind(site),
  }
})

const CATEGORIES = [['TTLC', 'Clean Title'], ['TTLS', 'Salvage Title'], ['TTLJ', 'Non-Repairable']]
const BRITISH_CATEGORIES = [['CATC', 'Used / Unrecorded'], ['CATS', 'Category S'], ['CATN', 'Category N'], ['CATB', 'Category B']]

function offsiteRows({ world, ...exchange }: Exchange): Row[] {
  const lot = world.lot(inputs({ world, ...exchange })[0])
  // An unknown lot and a lot without the OFS highlight both give no rows.
  if (!lot?.highlights.includes('OFS')) return []
  const { yard } = lot
  const { name, address, phone } = storageOf(lot)
  // Called once for each prefix, so the viewing place and the location carry the same address
  // under different column names.
  const place = (prefix: string) => ({
    [`${prefix}NAME`]: name, [`${prefix}ADDRESS1`]: address, [`${prefix}ADDRESS2`]: '',
    [`${prefix}CITY`]: yard.city, [`${prefix}STATE`]: yard.stateCode, [`${prefix}ZIP1ST`]: yard.zip, [`${prefix}ZIP2ND`]: '',
    [`${prefix}AREACODE`]: '555', [`${prefix}PHONENBR`]: phone, [`${prefix}CONTACT`]: 'Front desk', [`${prefix}EXTENSION`]: '',
  })
  // Hours are numbers here, 900 and 1600, where offsitePlace sends '09:00 AM' and '04:00 PM' for
  // the same days. Saturday and Sunday have index 5 and 6 and get 0 with the flag N; change both
  // places together.
  return [{
    ...place('VIW'), ...place('LOC'), LOCCOUNTRY: lot.site.countryCode, LOCORVIEW: 'B', VIEWALLOWED: 'Y', VIEWBYAPPT: 'N', DELIVERYTYPE: '',
    ...Object.fromEntries(['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT', 'SUN'].flatMap((day, index) => [
      [`STRPREV${day}`, index < 5 ? 900 : 0], [`ENDPREV${day}`, index < 5 ? 1600 : 0],
    ])),
    ...Object.fromEntries(['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'].map((day, index) => [
      `VIEW${day}`, index < 5 ? 'Y' : 'N',
    ])),
  }]
}

function pictureRows({ world, ...exchange }: Exchange): Row[] {
  const lot = world.lot(inputs({ world, ...exchange })[0])
  // The rows follow the order of the lot's views; an unknown lot has none.
  return lot ? lotPictures(exchange.address, lot).views.map(({ url }) => ({ PXIMGTYPE: 'F', SWIFTIMAGEURL: url })) : []
}

/**
 * The classic procedures are spread first, so a key that is repeated below replaces the classic
 * handler.
 */
const PROCEDURES: Record<string, Handler> = {
  ...CLASSIC_PROCEDURES,
  UK643SQL: open(typeRows),
  MBRWBGLTCDSQL: open(typeRows),
  WB776SQL: open((exchange) => makeRows(exchange, inputs(exchange)[0])),
  MBRWBMKMSTSQL: open((exchange) => makeRows(exchange)),
  UKWB891SQL: open((exchange) => modelRows(exchange, true)),
  MBRWBMKMDLSQL: open((exchange) => modelRows(exchange, false)),
  C2617SQL: open(({ site }) => (site.group === 'ZURIZE' ? BRITISH_CATEGORIES : CATEGORIES).map(([code, name]) => ({
    CATEGORY_NAME: 'Category', CATEGORY_PAGE_LOCATION: 'VEHF', ITEM_CODE: code, ITEM_NAME: name,
  }))),
  C3009SQL: open(({ site }) => categoryRows(site)),
  C3010SQL: open(({ site }) => itemRows(site)),
  MBRWBLTIMGSQL: open(pictureRows),
  LX906SQL: open(pictureRows),
  WB369SQL: open(offsiteRows),
  UK628SQL: open(({ world, ...exchange }) => {
    const lot = world.lot(inputs({ world, ...exchange })[0])
    return lot ? yardNotes(lot) : []
  }),
  MBRWBYRDBSSQL: open(({ site }) => yardsOf(site.code).map(({ number }) => ({ YDYRDNBR: number }))),
  WB390SQL: open(() => HIGHLIGHTS.map(({ code, name, notes }) => ({
    HIICNCDE: code, HIICNTYP: 'H', HISHTTXT: name, HIDIVTXT: notes, HIICNSML: '',
  }))),

  C2350SQL: own(({ world, member, site }) => [buyerRow(world, member, site)]),
  C2710SQL: own(({ world, member }) => {
    // Agreeing to the terms leaves a mark in the member's record; the reply itself has no rows.
    world.record(member).answered.add('terms')
    return []
  }),
  C2022SQL: forMember((exchange) => {
    // The address is the second value. A missing one becomes an empty string, which the pattern
    // below turns down.
    const email = String(inputs(exchange)[1] ?? '')
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) {
      const problem = 'The e-mail address is not valid.'
      return answer(exchange, [], [], { OUT_ERROR_CODE: 'WB88505', OUT_TECHNICAL_MESSAGE: problem })
    }
    // Reached only with a valid address. The answer names no OUT values, so an OUT_ERROR_CODE that
    // the caller declared comes back empty, which sets success apart from the refusal above.
    exchange.member.email = email
    exchange.world.record(exchange.member).answered.add('email')
    return answer(exchange, [])
  }),
  C2033SQL: forMember((exchange) => answer(exchange, [], [], { Out_Master_Reseller: String(exchange.member.number), Out_User_Type: 'M' })),
  C2034SQL: own(() => []),

  WB954ASQL: own(({ world, member, site, address }) =>
    world.negotiations(member, site).map((lot) => procedureOpenRow(lot, member, address))),
  MBRWBGCBIDSQL: own(({ world, member, site, address }) =>
    world.openBids(member, site).map((lot) => procedureBidRow(world, lot, member, address))),

  WB925SQL: own(({ world, member, site }) =>
    world.watched(member, site).map((lot) => ({ SLLOTNBR: lot.number, SLYRDNBR: lot.yard.number }))),
  WB948SQL: forMember((exchange) => {
    // The lot number is the second value. The refusal code below is given by position, so it lands
    // in the first OUT parameter.
    const lot = exchange.world.lot(inputs(exchange)[1])
    // A lot that is being sold cannot be watched any more.
    if (!lot || exchange.world.stateOf(lot) === 'sold') return answer(exchange, [], ['WB94806'])
    // The lot's own number is stored, not the caller's value, which may be text.
    exchange.world.record(exchange.member).watched.add(lot.number)
    return answer(exchange, [])
  }),
  WB949SQL: forMember((exchange) => {
    // Turned into a number to match what WB948SQL stored; the lot is not looked up, so a sold one
    // can still be taken off the list.
    exchange.world.record(exchange.member).watched.delete(Number(inputs(exchange)[1]))
    return answer(exchange, [])
  }),

  MBRWBSSRCHSQL: own(({ world, member, site }) =>
    world.savedSearches(member, site).map(({ id, name, query }) => ({ SEARCHKEY: id, SEARCHNAME: name, SEARCHSTRING: query }))),
  MBRWBCRSDSSQL: forMember((exchange) => {
    // The first three values are skipped; name and query are the fourth and fifth.
    const [, , , name, query] = inputs(exchange)
    const result = exchange.world.saveSearch(exchange.member, exchange.site, String(name ?? '').trim(), String(query ?? ''))
    // The result word selects the code for the first OUT parameter: a full list gives
    // MBRWBCRSDS04, a saved search an empty string.
    return answer(exchange, [], [{ saved: '', full: 'MBRWBCRSDS04', duplicate: 'MBRWBCRSDS99' }[result]])
  }),
  MBRWBDLSSRSQL: forMember((exchange) => {
    exchange.world.deleteSearch(exchange.member, Number(inputs(exchange)[2]))
    return answer(exchange, [])
  }),

  WB096SQL: own(({ world, member }) => world.record(member).documents.map(licenceRow)),
  EM141SQL: own(() => []),
  EM155SQL: forMember((exchange) => {
    const [, , group, added] = inputs(exchange)
    const { answered } = exchange.world.record(exchange.member)
    // The record holds what was switched off, not what is on. A group that was never touched has
    // no mark and EM156SQL reports it as included; Y removes the mark, and any other value sets
    // it.
    if (added === 'Y') answered.delete(`push:${group}`)
    else answered.add(`push:${group}`)
    return answer(exchange, [])
  }),
  EM156SQL: own(({ world, member }) => ['Counterbids', 'Outbid', 'Lots Won', 'Lots Lost'].map((group) => ({
    EMAIL_GROUP: group, INCLUDED: world.record(member).answered.has(`push:${group}`) ? 'N' : 'Y',
  }))),
  EM230SQL: own(() => []),

  WB886SQL: open(() => COUNTRIES.map(({ code, description }) => ({ COUNTRYCODE: code, COUNTRYNAME: description }))),
  WB895SQL: open(() => STATE_LIST.map(({ countryCode, stateCode, stateDesc }) => ({
    COUNTRYCODE: countryCode, STATECODE: stateCode, STATENAME: stateDesc,
  }))),
}

export const procedureRoutes: Routes = {
  'PUT /sprocs/:key': (exchange) => {
    // Keys are matched exactly, and a key without a handler is answered with 404 before any value
    // is read.
    const procedure = PROCEDURES[exchange.parameters.key!]
    if (!procedure) throw new Refused(404, { errorId: 'UNKNOWN_PROCEDURE' })
    return procedure(exchange)
  },
}
