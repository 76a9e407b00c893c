/*
 * Answers a member's requests outside the bidding itself: sign-in, places, eligibility, payment
 * history, gate passes, condition reports, sounds and receipts. The route table at the end joins
 * method and path to a handler, which returns plain data, a page or a Reply, or throws Refused
 * with status and body. Handlers wrapped in forMember get the member along with the exchange. What
 * has to last is kept in the world: the transporter's address, stored with a gate pass, is read by
 * the pickup events and the payment history until the cancellation removes it.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { strToU8, zipSync } from 'fflate'
import { DAY, isoSeconds } from '../data/clock'
import { lotName, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import { YARDS } from '../data/yards'
import { findLot, forMember, html, Refused, Reply, type Exchange, type Routes } from '../server/exchange'
import { classicSignIn, findMember, passwordFits } from './account'
import { keepDocument } from './documents'
import { lotFacts } from './lotFacts'
import { lotPictures } from './lotPictures'
import { paymentRow } from './memberLists'
import { conditionReportPage, historyReportPage, maintenancePage, turningPage } from './webPages'

/**
 * The order of the checks matters: name and password come first, so the state of an account is
 * told only to somebody who knows its password. The session begins after the last check, and a
 * refused member never gets one.
 */
function login({ world, site, body, signIn }: Exchange) {
  const member = findMember(world, body.username)
  const refuse = (errorCode: string) => new Refused(401, { error: { errorCode } })
  // An unknown name and a wrong password share one code, so the answer does not tell which of them
  // was wrong.
  if (!member || !passwordFits(body.password, member)) throw refuse('MBRWBLOGIN13')
  if (member.refused) throw refuse(member.refused === 'ACCOUNT_LOCKED' ? 'MBRWBLOGIN12' : 'MBRWBLOGIN17')
  // A missing count is taken as 0, and 0 still gets in; the refusal starts at -1. Its body has a
  // form of its own, with a message in place of an error code.
  if ((member.daysLeft ?? 0) < 0) {
    throw new Refused(401, { MEMBER_LAPSED: true, lapsedMessage: 'Your membership has lapsed. Please contact Member Services to renew it.' })
  }
  signIn(member)
  return classicSignIn(world, member, site)
}

/** A member's own lot that was paid and can be fetched. */
function ownLot(exchange: Exchange & { member: Member }): Lot {
  // This looks at ownership only; the gate pass route tests the payment itself. A lot without an
  // outcome has no buyer and is refused like one that belongs to somebody else.
  const lot = findLot(exchange, exchange.body.lotNumber)
  if (lot.outcome?.buyer !== exchange.member.number) throw new Refused(403, { failed_lots: [{ message: 'This lot is not yours.' }] })
  return lot
}

function nearestYards(latitude: number, longitude: number) {
  // Sorting works in place, so it is done on a copy: YARDS is shared, and placeOf depends on its
  // order. Distance is measured in degrees, which is enough for ranking: a yard 3 degrees of
  // latitude and 4 of longitude away counts 5 and comes before one that is 6 away.
  return [...YARDS].sort((one, other) =>
    Math.hypot(one.latitude - latitude, one.longitude - longitude) - Math.hypot(other.latitude - latitude, other.longitude - longitude))
}

function popularLots({ world, site, query, address }: Exchange) {
  // A missing coordinate becomes 0. One that is no number makes each distance NaN, which sort
  // treats as equal, and the yards then keep the order of YARDS.
  const yards = nearestYards(Number(query.get('latitude')), Number(query.get('longitude')))
  // The filter makes a new array, so the sort does not touch the world's own list. Lots are ranked
  // by the place of their yard in the sorted list; within one yard the difference is 0 and the
  // higher bid decides. The cut to twelve has to come after the sort. Yards are found by identity,
  // so a lot must refer to the very objects in YARDS.
  return world.lotsOf(site).filter((lot) => world.stateOf(lot) === 'open' && lot.currentBid > 0)
    .sort((one, other) => yards.indexOf(one.yard) - yards.indexOf(other.yard) || other.currentBid - one.currentBid)
    .slice(0, 12)
    .map((lot) => ({
      lotNumber: lot.number, lotDesc: lotName(lot), yardName: lot.yard.name, currentHighBid: lot.currentBid,
      currencyCode: site.currency, imageUrl: lotPictures(address, lot).small, lotIconCodes: lot.highlights, mltFlag: false,
    }))
}

/** A postcode stands for the place of the nearest known one. */
export function placeOf(zip: string) {
  const known = YARDS.filter((yard) => yard.sites[0] !== 'QXVLMEA')
  // Capitals and single spaces make the input comparable with the stored postcodes, and this text
  // is also what goes back as zip.
  const text = zip.toUpperCase().replace(/\s+/g, ' ').trim()
  const exact = known.find((yard) => yard.zip === text)
  // Five digits look for the first yard with the same two leading digits, so 75999 finds a yard at
  // 75001. Text that begins with one or two letters and a digit takes a British yard with the same
  // first letter, or else yard 401.
  const near = /^\d{5}$/.test(text) ? known.find((yard) => /^\d{5}$/.test(yard.zip) && yard.zip.slice(0, 2) === text.slice(0, 2))
    : /^[A-Z]{1,2}\d/.test(text) ? known.find((yard) => yard.sites[0] === 'QXVLUK' && yard.zip[0] === text[0]) ?? known.find((yard) => yard.number === 401)
    : undefined
  // As a last resort five digits still get a place, picked by the first digit: 75999 takes
  // known[7]. The same input thus gives the same yard each time. 00000 is left out, so a postcode
  // that finds nothing can be tried as well.
  const yard = exact ?? near ?? (/^\d{5}$/.test(text) && text !== '00000' ? known[Number(text[0]) % 16] : undefined)
  // An unknown postcode is answered with an empty list, not with an error.
  return yard ? [{ latitude: yard.latitude, longitude: yard.longitude, stateCode: yard.stateCode, city: yard.city, zip: text }] : []
}

function eligibility({ world, member, body }: Exchange & { member: Member }) {
  // An unknown lot is no error here, unlike with findLot: it counts as not open, and the answer
  // says so.
  const lot = world.lot(body.lotNumber)
  const open = Boolean(lot && !lot.outcome)
  const licensed = !member.noLicence
  const active = !member.suspended && !member.pending
  // Only the open lot, the licence and the active account decide memberEligible. An unfinished
  // identity check is reported beside it but does not change it. The checks with a fixed true
  // never stand in the way.
  return {
    memberEligible: open && licensed && active,
    lotStatusCheckEvaluation: { isLotStatusOpen: open },
    photoLicenseCheckEvaluation: { buyerHasValidPhotoId: !member.identityOpen },
    buyerStatusCheckEvaluation: { isBuyerActive: active, isParentBuyerActive: true },
    eligibilityChecks: {
      LicenseRulesCheckStep: licensed,
      BrokerRestrictionCheckStep: true,
      InternationalTitleRestrictionCheckStep: true,
      PurchaseLimitRulesCheckStep: true,
    },
  }
}

/** Questions that somebody at the yard answered; lots of private sellers have the newer form. */
function conditionAnswers(lot: Lot) {
  // This one highlight decides the answers about starting, brakes, gears, air and radio, so they
  // cannot contradict each other.
  const drives = lot.highlights.includes('CERT-D')
  // Each answer is worked out from the lot, so a lot gives the same report on each request. The
  // tyres, for instance, are worn on lots with an even number. Both forms below are built from
  // this one list.
  const answers: [section: string, questions: [key: string, text: string, answer: boolean][]][] = [
    ['EXTERIOR', [
      ['issurfacerusted', 'Surface rust on body', lot.year < 2008], ['isframeorunibodydamage', 'Frame damage', lot.damage.left < 0.4],
      ['isminordentsandscratches', 'Minor dents and scratches', true], ['istiredepthlessthan50', 'Tire tread depth less than 50%', lot.number % 2 === 0],
    ]],
    ['INTERIOR', [
      ['issmelllikesmoke', 'Interior smells like smoke', lot.damage.kind === 'burn'], ['isairblowscold', 'Air blows cold', drives],
      ['isradioworks', 'Radio works', drives], ['isairbags', 'All air bags in place', lot.damage.kind !== 'front'],
    ]],
    ['MECHANICAL', [
      ['isstartsrunning', 'Starts and stays running', drives], ['isbrakesoperational', 'Brakes operational', drives],
      ['ischeckenginelights', 'Check engine lights are on', !drives], ['isgearworks', 'Moves forward and reverse under its own power', drives],
    ]],
  ]
  // The newer form is a list with the wording of each question and real booleans. EXTERIOR becomes
  // Exterior, and empty notes are replaced by a sentence.
  if (lot.byOwner) {
    return {
      condtionReportV2: true,
      body: {
        report: answers.map(([text, questions]) => ({
          text: text[0] + text.slice(1).toLowerCase(), questions: questions.map(([qid, question, value]) => ({ qid, text: question, value })),
        })),
        additionalNotes: lotFacts(lot).additionalInfo || 'The owner answered these questions.',
      },
    }
  }
  // The older form has the sections as keys, carries only question keys with Y or N, and turns
  // empty notes into null.
  return {
    ...Object.fromEntries(answers.map(([section, questions]) => [section, questions.map(([key, , answer]) => ({ key, value: answer ? 'Y' : 'N' }))])),
    ADDITIONALNOTES: lotFacts(lot).additionalInfo || null,
  }
}

/**
 * A key is the method and the path; a part of the path that begins with a colon reaches the
 * handler in parameters under that name.
 */
export const memberServiceRoutes: Routes = {
  'GET /': () => html(maintenancePage()),
  'GET /latestVersion/:platform': () => [{ need: 0, must: 0 }, { reviewFlag: '1' }, { digitalMembershipProductTypeIOS: 'subscription' }],
  'POST /member-startup-api/v1/client-configs': ({ body, site }) => ({
    // One site shows the notice about money transfers, so that both ways can be tried.
    ENABLE_WESTERN_UNION_ALERT: (body.siteCode ?? site.code) === 'QXVLCA',
    ENABLE_ADOBE_ANALYTICS: false,
    ENABLE_GOOGLE_ANALYTICS: false,
    ENABLE_SSN_AUTHENTICATION: true,
  }),
  'GET /nirvana/realms/': ({ address }) => new Reply(200, `ws://${address}/live`, 'text/plain; charset=utf-8'),
  'POST /login': login,
  'GET /logout': ({ signOut }) => signOut(),
  'POST /review/': () => ({}),
  'POST /member/uk/subscriptions/marketing': forMember(({ world, member, body }) => {
    const { contact, answered } = world.record(member)
    contact.marketing = body
    // A pending subscription is stored like the others but does not count as an answer to the
    // question.
    if (body.subscriptionStatus !== 'SUBSCRIPTION_PENDING') answered.add('marketing')
    return {}
  }),
  'POST /sso/handshake/initiate': forMember(({ member }) => ({ token: `handshake-${member.number}` })),
  'GET /geocode/zip/:zip': ({ parameters }) => placeOf(parameters.zip!),
  'GET /irelandSublots': () => ({
    data: { subLots: 'Naas Road Compound,Port Compound', pdfNames: 'Naas Road Compound.pdf,Port Compound.pdf' },
  }),
  'GET /popular-lots': popularLots,
  'POST /bid-eligibility/': forMember(eligibility),

  'POST /my/payments/history': forMember(({ world, member, site, body, address }) => {
    const { transporters } = world.record(member)
    // Missing, zero or unreadable days mean 30.
    const since = Date.now() - (Number(body.forDays) || 30) * DAY
    // The window is measured from the time of the outcome, not of the payment: a lot decided 40
    // days ago and paid yesterday is not in a list of 30 days.
    const paid = world.won(member, site).filter(({ outcome }) => outcome!.paidAt && outcome!.at.getTime() >= since)
    return { results: paid.map((lot) => paymentRow(lot, transporters.get(lot.number), address)) }
  }),
  'POST /buyer_pickup/email_gate_passes': forMember((exchange) => {
    // Ownership, payment and address are all checked before the first write, so a refused request
    // changes nothing. A second request for the same lot replaces the address.
    const lot = ownLot(exchange)
    const email = String(exchange.body.email ?? '')
    const refuse = (message: string) => new Refused(400, { data: { failed_lots: [{ message }] } })
    if (!lot.outcome?.paidAt) throw refuse('The lot must be paid before a gate pass is sent.')
    if (!email.includes('@')) throw refuse('The e-mail address is not valid.')
    exchange.world.record(exchange.member).transporters.set(lot.number, email)
    exchange.world.ledger.startPickup(lot)
    return {}
  }),
  'DELETE /buyer_pickup/cancel': forMember((exchange) => {
    const lot = ownLot(exchange)
    // Once the vehicle has arrived or is gone there is nothing left to cancel. Before that,
    // cancelling without a gate pass on record simply succeeds.
    if (['ARRIVED', 'COMPLETED'].includes(exchange.world.ledger.pickupStage(lot))) throw new Refused(400, { data: { failed_lots: [{ message: 'The vehicle was collected.' }] } })
    exchange.world.record(exchange.member).transporters.delete(lot.number)
    return {}
  }),
  'GET /lot/pickup/events/:lot': forMember((exchange) => {
    // Any lot that findLot accepts may be asked for, but the address is looked up in the asking
    // member's own record, so another's lot gives an empty list.
    const lot = findLot(exchange, exchange.parameters.lot)
    const email = exchange.world.record(exchange.member).transporters.get(lot.number)
    return { data: email ? [{ updated_at: isoSeconds(new Date()), event_name: 'GATE PASS SENT', event_notes: email }] : [] }
  }),

  'GET /condition-report/lot/:lot': (exchange) => html(conditionReportPage(findLot(exchange, exchange.parameters.lot), exchange.address)),
  'GET /autocheck/:vin': ({ parameters, world }) => html(historyReportPage(parameters.vin!, world.lots.find(({ vin }) => vin === parameters.vin))),
  'GET /V2/data/conditionreport/:lot': (exchange) => conditionAnswers(findLot(exchange, exchange.parameters.lot)),
  // File and folder are taken as they stand, without decoding; the folder holds an address.
  'GET /getpanoramicimage': ({ rawQuery }) => {
    // The pattern takes the raw query apart at the three names, so the folder may contain & and =
    // itself; count must be digits at the very end. Without a match file and folder are empty and
    // the next test refuses them.
    const { file = '', folder = '', count } = /^dataFile=(?<file>.*)&dataFolder=(?<folder>.*)&count=(?<count>\d+)$/.exec(rawQuery)?.groups ?? {}
    if (!/^https?:\/\//.test(folder) || !file.includes('{index}')) throw new Refused(400, { errorId: 'BAD_FOLDER' })
    return html(turningPage(folder, file, Number(count)))
  },
  'POST /member/conditionreport/details/': forMember((exchange) => ({ isPurchased: lotFacts(findLot(exchange, exchange.body.lotNumber)).isReportBought })),
  'POST /validateForAutoCheck/': forMember(() => true),

  'GET /sounds/:language': ({ parameters }) => {
    const folder = parameters.language!
    // The name becomes a folder inside the archive, so only pairs of small letters joined by - or
    // _ pass: pt_br does, pt-BR is answered with 404.
    if (!/^[a-z]{2}([-_][a-z]{2})*$/.test(folder)) throw new Refused(404, { errorId: 'NOT_FOUND' })
    const sound = (name: string): [string, Uint8Array] =>
      [`${folder}/${name}.mp3`, readFileSync(join(__dirname, `../../src/features/live/sounds/files/${name}.mp3`))]
    const archive = zipSync({ ...Object.fromEntries(['SoldWon', 'outbid'].map(sound)), [`${folder}/readme.txt`]: strToU8('Sounds of the live auction') })
    return new Reply(200, Buffer.from(archive), 'application/zip')
  },

  // The application asks for secure addresses unless one says somewhere that it is.
  'POST /invoice/pdf/url': forMember(({ address, site, body }) => ({
    url: `http://${address}${site.web}/documents/invoice-${encodeURIComponent(String(body.invoiceNumber ?? body.lotNumber ?? 'copy'))}.pdf?scheme=https`,
  })),
  // The file comes alone; what it shows, somebody has to see.
  'POST /csidsupload': forMember(({ world, member, headers }) => {
    keepDocument(world, member, { documentCategory: 'ID', country: headers.country })
    return {}
  }),
  'GET /in-app-purchase/products/:platform/:type': () => ['membership.digital.year'],
  'POST /in-app-purchase/receipt/validate': ({ body }) => {
    // A request without a receipt is refused; any other gets the same purchase, whose product is
    // the one that the products route lists.
    if (!body.transactionReceipt) throw new Refused(400, { errorId: 'RECEIPT_MISSING' })
    return { receipt: { in_app: [{ product_id: 'membership.digital.year', transaction_id: '1000000001' }] } }
  },
}
