/*
 * Answers the requests of one family of sites through a table that leads from method and path to a
 * handler. Handlers that need a member are wrapped in forMember; lotList and invoices build whole
 * handlers for several paths, and bid serves two. What lasts is kept in world, mainly in the
 * member's record, so order counts: a document must be uploaded before it can be approved, and a
 * lot paid before it gets a gate PIN. Failures are thrown as Refused, except that a refused bid or
 * purchase returns through outcome as an ordinary answer.
 */
import { modelsOf, VEHICLE_TYPES, vehicleTypeOf } from '../data/catalogue'
import { compactDate, isoSeconds } from '../data/clock'
import { saleTime, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import type { MemberDocument, Refusal } from '../data/world'
import { findLot, forMember, Refused, Reply, type Exchange, type Routes } from '../server/exchange'
import { findMember, globalMember, globalSignIn, passwordFits } from './account'
import { biddingFacts, SALE_NUMBERS, STANDING_LETTERS } from './biddingFacts'
import { buildSheet } from './buildSheet'
import { openSales } from './cad'
import { categoryOf, globalDocument, keepDocument, replaceDocument } from './documents'
import { lotFacts } from './lotFacts'
import { gatePin, globalBill, globalInvoice, globalRow } from './memberLists'
import { makePdf } from './pdf'
import { sublotPlace } from './sublotPlace'

/**
 * An unknown name and a wrong password get the same answer. The lock is looked at only after the
 * password has fitted, so nobody learns of it without the password, and signIn runs once every
 * check has passed.
 */
function login({ world, site, body, signIn }: Exchange) {
  const member = findMember(world, body.username)
  if (!member || !passwordFits(body.password, member)) {
    throw new Refused(401, { error: 'invalid_grant', error_description: 'The credentials provided were invalid' })
  }
  if (member.refused) throw new Refused(401, { error: 'invalid_grant', error_description: 'User account is locked' })
  signIn(member)
  return globalSignIn(world, member, site)
}

/**
 * The Record type demands an entry for each reason, so a new reason in Refusal does not compile
 * until it has a code here. Several reasons share one code, which means that the code alone does
 * not tell them apart.
 */
const CODES: Record<Refusal['reason'], [code: number | string, message: string]> = {
  closed: ['PRELIM_BID02', 'Preliminary Bidding is no longer active.'],
  sold: ['PRELIM_BID02', 'Preliminary Bidding is no longer active.'],
  live: ['PRELIM_BID02', 'Preliminary Bidding is no longer active.'],
  noLicence: [5004, 'Your licence does not allow this bid.'],
  suspended: ['MEM_LOT_DROOL_ELGI02', 'You are not eligible to bid on this lot.'],
  terms: ['ACCEPT_TERMS_CONDITIONS', 'Terms and Conditions not accepted.'],
  categoryB: ['C218502', 'Your status does not allow bidding on this category.'],
  limit: ['C219010', 'Bids must not exceed the available Bid Limits.'],
  notOffered: ['BUYITNOW_BID04', 'This lot cannot be bought now.'],
  tied: ['PRELIM_BID04', "Sorry, your bid tied the current maximum bid."],
  outbid: ['PRELIM_BID03', "Sorry, you've already been outbid."],
  tooLow: ['PRELIM_BID40', 'Invalid Bid.'],
  notAnIncrement: ['PRELIM_BID40', 'Invalid Bid.'],
  belowOwnBid: ['PRELIM_BID40', 'Invalid Bid.'],
  offerTooLow: ['PRELIM_BID40', 'Invalid Bid.'],
}

/** Refusals arrive in answers that succeed. */
export function outcome(refusal: Refusal | null) {
  // No refusal gives code 200 with an empty message, in the same metadata shape as a failure;
  // callers have to read errorCode to tell the two apart.
  const [errorCode, errorMessage] = refusal ? CODES[refusal.reason] : [200, '']
  return { metadata: { errorCode, errorMessage } }
}

/**
 * Takes the amount from maxBid, or from bidAmount if maxBid is null or absent. A maxBid of 0 is
 * kept and does not fall through to bidAmount, because ?? passes over null and undefined only. The
 * increment flag counts as set for the letter "Y" alone.
 */
function bid(exchange: Exchange & { member: Member }) {
  const { world, member, body } = exchange
  return outcome(world.placeBid(findLot(exchange, body.lotNumber), member, Number(body.maxBid ?? body.bidAmount), { takesIncrement: body.incrementBid === 'Y' }))
}

/**
 * Sort keys by the short names that the query carries. An entry should give one kind of value for
 * all lots, numbers or text, because the comparison relies on < and >. Lots without a sale time or
 * a price count as 0 and so sink to the end of a descending list.
 */
const SORTS: Record<string, (lot: Lot, exchange: Exchange & { member: Member }) => string | number> = {
  sd: (lot) => saleTime(lot)?.getTime() ?? 0,
  ma: (lot) => lot.model.make,
  mod: (lot) => lot.model.model,
  yr: (lot) => lot.year,
  lot: (lot) => lot.number,
  loc: (lot) => lot.yard.name,
  mi: (lot) => lot.odometer,
  rv: (lot) => lot.value,
  da: (lot) => lot.damage.name,
  dt: (lot) => lot.title[0],
  sp: (lot) => lot.outcome?.price ?? 0,
  bs: (lot, { world, member }) => world.standing(lot, member),
}

/** One page of a member's lots, or their number alone. */
export const lotList = (select: (exchange: Exchange & { member: Member }) => Lot[], rowOf: (lot: Lot, member: Member, address: string) => object = globalRow) => forMember((exchange) => {
  const { member, query, address } = exchange
  // Keeps the digits and cuts them to eight: "2029-01-24T10:00" becomes "20290124". A parameter
  // that is absent or empty leaves its side of the range open.
  const day = (name: string) => query.get(name)?.replace(/\D/g, '').slice(0, 8)
  const [from, to] = [day('from'), day('to')]
  const lots = select(exchange).filter((lot) => {
    // The range concerns lots with an outcome. Those still undecided pass whatever the dates are,
    // so a period does not empty a list of open bids.
    if (!lot.outcome || (!from && !to)) return true
    const sold = compactDate(lot.outcome.at)
    // Both ends belong to the range: a lot sold on the very day of from or to is kept.
    return (!from || sold >= Number(from)) && (!to || sold <= Number(to))
  })
  // Counted after the date filter, but before the sorting and paging that a bare number does not
  // need.
  if (query.get('justCount') === 'true') return { count: lots.length }
  // An unknown sort name falls back to the sale time, just as a missing one does.
  const sort = SORTS[query.get('sort') ?? 'sd'] ?? SORTS.sd!
  const key = (lot: Lot) => sort(lot, exchange)
  // Anything but these three words, a missing parameter included, means descending order.
  const sign = ['1', 'asc', 'true'].includes(query.get('sortDirection') ?? '') ? 1 : -1
  // With a sign of -1 the smaller key yields 1 and goes behind the larger one. Lots with equal
  // keys stand by rising number in either direction, which gives them a fixed order from one page
  // request to the next.
  lots.sort((one, other) => (key(one) < key(other) ? -sign : key(one) > key(other) ? sign : one.number - other.number))
  // Pages count from zero and hold 20 lots: pageNumber 2 starts at index 40. A missing or
  // non-numeric value becomes 0. The numFound of the answer is the length of the whole list, not
  // of the page.
  const start = 20 * (Number(query.get('pageNumber')) || 0)
  return {
    response: { docs: lots.slice(start, start + 20).map((lot) => rowOf(lot, member, address)), numFound: lots.length },
  }
})

/** Companies through which Finnish members pay and identify themselves. */
const PROVIDERS = [['Pohjola Pankki', 'bank'], ['Saaristo Pankki', 'bank'], ['Mobiilimaksu', 'mobile'], ['Kortti', 'creditcard'], ['Lasku', 'credit']] as const

/** What the member has paid, or has still to pay. */
const invoices = (paid: boolean) => forMember(({ world, member, site, address }) => {
  // Boolean turns an absent paidAt into false, so one comparison serves both routes: false picks
  // what is due, true what is settled. The assertion on outcome relies on won returning decided
  // lots only.
  const lots = world.won(member, site).filter(({ outcome }) => Boolean(outcome!.paidAt) === paid)
  const bills = world.billsOf(member, site).filter(({ paidAt }) => Boolean(paidAt) === paid)
  const results = [...lots.map((lot) => globalInvoice(lot, address)), ...bills.map(globalBill)]
  return { results, totalBalanceDue: sum(results), currency: site.currency }
})

export const globalStackRoutes: Routes = {
  'POST /gslogin': login,
  'GET /gslogout': ({ signOut }) => signOut(),
  'GET /gsapi/members-ws/members/me': forMember(({ member, site }) => globalMember(member, site)),
  'POST /gsapipost/members-ws/legal/acceptance': forMember(({ world, member }) => {
    // Acceptance goes through once. The member's termsOpen is left as it is; the word "terms" in
    // the answered set marks the change, and enterSale of the live auction looks for the same
    // word.
    const { answered } = world.record(member)
    if (!member.termsOpen || answered.has('terms')) throw new Refused(400, [{ message: 'org.example.ConstraintViolationException: already accepted' }])
    answered.add('terms')
    return {}
  }),
  'GET /data/gs/v1/security-questions': () => ({
    'result-set': {
      docs: [['Q1', 'Where were you born?'], ['Q2', 'What was your first vehicle?'], ['Q3', 'What is the name of your first school?'], ['Q4', 'Who was your first employer?']]
        .map(([code, desc]) => ({ code, desc })),
    },
  }),
  'POST /gsapipost/members-ws/v1/members/security/questions': forMember(({ world, member }) => {
    world.record(member).answered.add('questions')
    return { status: 'saved' }
  }),

  'GET /gsreference/lot_types': () => ({ data: VEHICLE_TYPES.map(({ code, name }) => ({ lot_type_cd: code, lot_type_desc: name })) }),
  'GET /gsreference/:country/api/v1/references/makes': ({ site, query }) => {
    const type = query.get('lot_type_cd')
    // The Map leaves one row for each make code, however many models share it. Without lot_type_cd
    // the makes of all vehicle types pass.
    const makes = new Map(modelsOf(site).filter(({ body }) => !type || vehicleTypeOf(body).code === type).map(({ makeCode, make }) => [makeCode, make]))
    return { data: [...makes].map(([make_id, make_nm]) => ({ make_id, make_nm })) }
  },
  'GET /gsreference/:country/api/v1/references/models': ({ site, query }) => ({
    data: modelsOf(site).filter(({ makeCode }) => makeCode === query.get('make_id')).map(({ model }) => ({ model_nm: model })),
  }),

  'POST /gssubmitbid/acs/api/v1/lot/prelimbid': forMember(bid),
  'POST /gssubmitbid/acs/api/v1/lot/mistypedbid': forMember(bid),
  'POST /gsauctions/acs/api/v1/lot/buyitnow': forMember((exchange) =>
    outcome(exchange.world.buyNow(findLot(exchange, exchange.body.lotNumber), exchange.member, Number(exchange.body.bidAmount)))),
  'GET /gsauctions/acs/api/v1/dynamic-lot-details': forMember((exchange) => {
    const { world, member, query } = exchange
    const lot = findLot(exchange, query.get('lotId'))
    // In the answer below, a sold lot is "S" even if isLiveBid holds, because SOLDLOT is tested
    // first. A lot without a bid has a defaultBid of 25, and myBid fills both maxBid and
    // originalBid.
    const facts = biddingFacts(world, lot, member)
    return {
      data: {
        lotNumber: lot.number,
        currentBid: facts.currentBid,
        bidIncrement: facts.bidIncrement,
        lotAuctionStatus: facts.bidState === 'SOLDLOT' ? 'S' : facts.isLiveBid ? 'Y' : 'N',
        bidStatus: STANDING_LETTERS[facts.bidStatus],
        saleStatus: SALE_NUMBERS[facts.saleStatus],
        buyerHighBidder: facts.isBuyerHighBiddder,
        maxBid: facts.myBid,
        buyTodayFlag: facts.isBuyTodayLot,
        buyTodayBid: facts.buyTodayBid,
        originalBid: facts.myBid,
        reserveFlag: lot.reserve > 0,
        reserveAmount: lot.reserve,
        defaultBid: lot.currentBid || 25,
        hasBid: lot.currentBid > 0,
        firstBid: facts.allowStartingBidAmount,
        futureSaleFlag: !lot.sale,
        saleDate: lot.sale ? isoSeconds(lot.sale.start) : null,
        eligibility: { eligibility: !member.noLicence && !member.suspended && !member.pending },
      },
    }
  }),
  'GET /gsauctions/acs/api/v1/auction/calendar': (exchange) => ({
    data: openSales(exchange).map((sale) => ({
      auctionId: sale.id,
      showLink: true,
      auctionTimeStampUTC: isoSeconds(sale.start),
      auctionHost: {
        auctionHostName: sale.yard.name,
        auctionHostId: sale.yard.number,
        facilities: [{ facilityId: sale.yard.number }],
        country: { countryName: { DE: 'Germany', ES: 'Spain', FI: 'Finland' }[sale.site.country as string] ?? '' },
      },
    })),
  }),

  'GET /data/gs/v1/my-bids': lotList(({ world, member, site }) => [...world.openBids(member, site), ...world.negotiations(member, site)]),
  'GET /data/gs/v1/lots-won': lotList(({ world, member, site }) => world.won(member, site)),
  'GET /data/gs/v1/lots-lost': lotList(({ world, member, site }) => world.lost(member, site)),

  'GET /secure/mcs/api/v1/member/watchList': forMember(({ world, member, site }) => ({
    returnCode: 1, watchList: world.watched(member, site).map(({ number }) => ({ lotId: number })),
  })),
  'POST /secure/mcs/api/v1/member/add/watch-list/:lot': forMember((exchange) => {
    // Stores the number of the lot that was found, not the text from the path.
    exchange.world.record(exchange.member).watched.add(findLot(exchange, exchange.parameters.lot).number)
    return { returnCode: 1 }
  }),
  'DELETE /secure/mcs/api/v1/member/remove/watch-list/:lot': forMember(({ world, member, parameters }) => {
    // The set holds numbers, so the text from the path must be converted; "123" would not match
    // 123 and nothing would be removed.
    world.record(member).watched.delete(Number(parameters.lot))
    return { returnCode: 1 }
  }),
  'GET /secure/mcs/api/v1/member/saved-searches': forMember(({ world, member, site }) => ({
    data: world.savedSearches(member, site).map(({ id, name, query }) => ({ searchId: id, searchName: name, searchCriteriaAsString: query })),
  })),
  'POST /secure/mcs/api/v1/member/save-search': forMember(({ world, member, site, body }) => {
    // Whatever the body holds besides searchName is the search itself, and it is stored as JSON
    // text.
    const { searchName, ...criteria } = body
    const result = world.saveSearch(member, site, String(searchName ?? ''), JSON.stringify(criteria))
    // Every result other than "saved" is a refusal: "full" becomes SS09, the rest SS10.
    if (result !== 'saved') throw new Refused(400, [{ code: result === 'full' ? 'SS09' : 'SS10' }])
    return { returnCode: 1 }
  }),
  'DELETE /secure/mcs/api/v1/member/delete/saved-searches/:id': forMember(({ world, member, parameters }) => {
    world.deleteSearch(member, Number(parameters.id))
    return { returnCode: 1 }
  }),

  'GET /data/gs/payments-due': invoices(false),
  'GET /data/gs/payment-history': invoices(true),
  'POST /data/gs/gatepass/generate-pin': forMember((exchange) => {
    const { body, member } = exchange
    const lot = findLot(exchange, body.lotNumber ?? body.lot_number)
    // Builds the refusal without throwing it. The throw stays with the caller, which lets the
    // compiler see that the code after a failed check is not reached.
    const refuse = (code: string) => new Refused(400, { results: { error: { code } } })
    // Ownership comes before payment, so a lot of somebody else answers GPIN002 whether it is paid
    // or not. A lot without an outcome fails here too, which is why the next lines can read
    // outcome directly.
    if (lot.outcome?.buyer !== member.number) throw refuse('GPIN002')
    if (!lot.outcome.paidAt) throw refuse('GP001')
    const pin = gatePin(lot)
    // An existing PIN is kept unless a new one is asked for. The remainder lies between 0 and
    // 8999, so the sum has four digits, 1000 to 9999. From "1234" comes 1251, which the remainder
    // leaves alone, and so "2251". Without a PIN the lot number takes its place: 45012345 gives
    // 45012362, the remainder 3362 and "4362".
    lot.outcome.pin = pin && !body.regeneratePin ? pin : String(1000 + (Number(pin ?? lot.number) + 17) % 9000)
    return {
      results: {
        status: 'success', gate_pin_cd: lot.outcome.pin,
        // Text messages reach mobile numbers of Europe.
        message: /^[34]\d{8,}$/.test(body.phone ?? '') ? 'SENT' : 'NOT SUPPORTED',
        ...body.email && { email: 'SENT' },
      },
    }
  }),
  'POST /data/gs/invoice/paymentMethods': forMember(({ address, body }) => ({
    results: {
      providers: PROVIDERS.map(([name, group], index) => ({
        name,
        group,
        image: `http://${address}/pictures/provider/${index + 1}`,
        url: `http://${address}/web/fi/pay`,
        parameters: [
          { name: 'amount', value: String(body.amount ?? '') },
          { name: 'invoices', value: (body.items ?? []).map((item: any) => item.productCode).join(',') },
        ],
      })),
    },
  })),
  'GET /data/gs/invoices/list/:docType/:entity/:number': forMember(({ parameters, site }) => ({
    results: site.code === 'QXVLFI' ? [Number(parameters.number)] : [{ url: encodeURIComponent(`${parameters.docType}/${parameters.number}.pdf`), name: `${parameters.docType}-${parameters.number}.pdf` }],
  })),
  'GET /data/gs/invoice/:docType/:number': forMember(({ parameters }) => ({
    results: { data: [...makePdf(`${parameters.docType} ${parameters.number}`, ['Sandbox Auctions'])] },
  })),
  'GET /gs/document': ({ query }) => {
    const place = query.get('entityLocation') ?? ''
    // Lets through one folder and one file name made of letters, digits, underscores and hyphens.
    // "coe/45012345.pdf", as the coedetails route builds it, passes; "a/b/c.pdf" and an empty
    // place get a 404.
    if (!/^[\w-]+\/[\w-]+\.pdf$/.test(place)) throw new Refused(404, { errorId: 'NO_SUCH_DOCUMENT' })
    return new Reply(200, makePdf('Document', [place]), 'application/pdf')
  },
  'GET /data/gs/coedetails/:lot': forMember((exchange) => {
    const lot = findLot(exchange, exchange.parameters.lot)
    const paidAt = lot.outcome?.paidAt
    // A lot that is unpaid or has no outcome gives an empty list, not an error.
    return paidAt ? [{ coeSentDateUTC: isoSeconds(paidAt), coeSentDocumentUrl: encodeURIComponent(`coe/${lot.number}.pdf`), coeReceivedDateUTC: null, coeReceivedDocumentUrl: null, coeReversedDateUTC: null }] : []
  }),
  'GET /data/gs/sublot/location/:lot': (exchange) => {
    const place = sublotPlace(findLot(exchange, exchange.parameters.lot))
    return place ? {
      site_name: place.name, address1: place.address, address2: '', city: place.city, state: place.state, postal_code: place.zip,
      phone: '+358 9 555 0100', email: 'sublot@example.com', has_loading_equipment: true,
    } : null
  },
  'GET /data/gbuildsheetdetail/:vin/:country': forMember(({ parameters, world }) => buildSheet(world.lots.find(({ vin }) => vin === parameters.vin))),
  'GET /data/buildsheets/:vin/:language': ({ parameters, world }) => buildSheet(world.lots.find(({ vin }) => vin === parameters.vin)),
  'GET /auction_api/:track/data/lots/addInfo/:lot': (exchange) => {
    const lot = findLot(exchange, exchange.parameters.lot)
    return { data: { lotNumber: lot.number, addInfo: lotFacts(lot).additionalInfo } }
  },

  'GET /members-ws/members/documents': forMember(({ world, member }) => world.record(member).documents.map(globalDocument)),
  'POST /members-ws/members/v2/documents/': forMember(({ world, member, body }) => {
    // This has to be the very array that keepDocument appends to, since the check below searches
    // it and takes the newcomer off again.
    const { documents } = world.record(member)
    const isTax = (document: MemberDocument) => categoryOf(document) === 'TAX'
    // The json part may be a single object or a list; flat makes a list of either, and its first
    // entry is the document.
    const document = keepDocument(world, member, [body.json].flat()[0])
    // The new document is in the list already and must be left out of the comparison, or each tax
    // document would clash with itself. It was pushed last and nothing is awaited in between, so
    // pop removes exactly this one. With one for FI on file, a second for FI is withdrawn and
    // refused, while one for DE stays.
    if (isTax(document) && documents.some((other) => other !== document && isTax(other) && other.country === document.country)) {
      documents.pop()
      throw new Refused(400, { messageCode: 'MR9116', message: 'One tax document for a country.' })
    }
    return { status: 'CREATED', ...globalDocument(document) }
  }),
  // The positions of the files stand before the document.
  'POST /members-ws/members/attachments/': forMember(({ world, member, body }) => {
    // Comes before replaceDocument, so an upload with no picture or an empty one leaves the status
    // and date on file as they were.
    if (!body.file?.size) throw new Refused(400, { messageCode: 'MR9002', message: 'The picture is missing.' })
    return { status: 'CREATED', ...globalDocument(replaceDocument(world, member, body.json[1].Id)) }
  }),
  'PUT /members-ws/members/document/approve': forMember(({ world, member, body }) => {
    // Searches the member's own record only; the id of somebody else's document ends in the 404.
    const document = world.record(member).documents.find(({ id }) => id === Number(body.documentId))
    if (!document) throw new Refused(404, { errorId: 'NOT_FOUND' })
    world.judgeDocument(member, document, 'APPROVED')
    return { status: 'APPROVED', description: 'APPROVED' }
  }),
  'GET /g2/ext/api/v1/public/identify/methods': ({ address }) => ({
    results: PROVIDERS.filter(([, group]) => group === 'bank').map(([name], index) => ({
      identifier: `method-${index + 1}`, name, image: `http://${address}/pictures/provider/${index + 1}`,
    })),
  }),
  'POST /g2/ext/api/v1/public/identify/process': ({ address, body, world }) =>
    (body.ssn ? { results: { location: `http://${address}/web/fi/identify?id=${world.newId()}` } } : {}),
  // The bank's page ends with what its visitor has pressed.
  'GET /g2/ext/api/v1/public/identify/:id': forMember(({ parameters }) => ({ results: { status: parameters.id!.split('-')[0] } })),
}

/**
 * Adds in hundredths and rounds once, so fractions do not pile up: 0.1 and 0.2 become 10 and 20,
 * then 0.3, where plain addition gives 0.30000000000000004. An empty list gives 0. As a const
 * below the routes it cannot be called while the table is being built; invoices calls it only when
 * a request comes in.
 */
const sum = (invoices: { bill_due_amount: number }[]) =>
  Math.round(invoices.reduce((total, invoice) => total + invoice.bill_due_amount * 100, 0)) / 100
