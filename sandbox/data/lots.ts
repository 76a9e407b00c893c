import {
  CLASSICS, COLOURS, DAMAGES, modelsOf, TITLES, vehicleTypeOf, type DamageKind, type Model,
} from './catalogue'
import { DAY, timeInZone, weekdayInZone } from './clock'
import { roundToBid } from './increments'
import { strangerNumber } from './members'
import { Random } from './random'
import { SITES, type Site } from './sites'
import { yardsOf, type Yard } from './yards'

export interface Sale {
  id: number
  site: Site
  yard: Yard
  lane: string
  start: Date
}

interface Damage {
  kind: DamageKind
  code: string
  name: string
  left: number
}

/** How a lot's sale ended. Until the seller has answered, the buyer is the highest bidder. */
export interface Outcome {
  stage: 'sold' | 'awaitingSeller' | 'countered' | 'declined' | 'awaitingApproval'
  buyer: number
  price: number
  invoice: number
  at: Date
  paidAt: Date | null
  leftYardAt: Date | null
  /** With which the buyer's transporter gets the lot. */
  pin?: string
}

export interface Lot {
  number: number
  site: Site
  yard: Yard
  /** Null until the lot is assigned to a sale. */
  sale: Sale | null
  item: number
  row: string

  year: number
  model: Model
  trim: string
  vin: string
  plate: string
  colour: { name: string; paint: string }
  damage: Damage
  secondaryDamage: Damage | null
  odometer: number
  odometerBrand: 'ACTUAL' | 'NOT ACTUAL' | 'EXEMPT'
  fuel: string
  transmission: 'AUTOMATIC' | 'MANUAL'
  drive: 'FWD' | 'RWD' | '4WD' | 'AWD'
  hasKeys: boolean
  title: readonly [letter: string, group: string, description: string]
  value: number
  seller: { name: string; type: string; insurance: boolean }
  highlights: string[]
  lights: string[]
  grade: number | null

  sealed: boolean
  /** Listed by its owner, through the seller programme. */
  byOwner: boolean
  /** Most owners do, and some other sellers. */
  takesOffers: boolean
  buyNow: number
  /** 0: sold to the highest bidder, whatever the price. */
  reserve: number
  currentBid: number
  highBidder: number
  /** Highest amount that each member is ready to pay. */
  maxBids: Map<number, number>
  /** The highest that each member has bid while the lot was on the block. */
  liveBids: Map<number, number>
  offers: Map<number, { amount: number; sellerMinimum: number }>
  outcome: Outcome | null
}

const RATES: Record<Site['currency'], number> = { USD: 1, CAD: 1.35, GBP: 0.8, AED: 3.7, EUR: 0.92 }
const SELLERS = [
  { name: 'Northfield Insurance', type: 'INSURANCE', insurance: true },
  { name: 'Harbour Mutual', type: 'INSURANCE', insurance: true },
  { name: 'Cedar Rentals', type: 'RENTALS', insurance: false },
  { name: 'City Fleet Services', type: 'FLEET / LEASE', insurance: false },
  { name: 'Open Hands Charity', type: 'DONATIONS', insurance: false },
]
const LETTERS = 'ABCDEFGHJKLMNPRSTUVWXYZ'
const VIN_VALUES: Record<string, number> = Object.fromEntries(
  [...'ABCDEFGH', ...'JKLMN', 'P', 'R', ...'STUVWXYZ'].map((letter, index) => [
    letter, [1, 2, 3, 4, 5, 6, 7, 8, 1, 2, 3, 4, 5, 7, 9, 2, 3, 4, 5, 6, 7, 8, 9][index]!,
  ]),
)
const VIN_WEIGHTS = [8, 7, 6, 5, 4, 3, 2, 10, 0, 9, 8, 7, 6, 5, 4, 3, 2]
/** Letters and digits that stand for the model years from 2001 on. */
const VIN_YEARS = '123456789ABCDEFGHJKLMNPRSTVWXY'

/** A number whose check digit is right, so that scanners and validators accept it. */
function makeVin(random: Random, year: number): string {
  const start = `${random.pick(['1', '2', '3', '4', '5', 'J', 'W', 'V', 'S'])}${random.pick([...LETTERS])}${random.pick([...LETTERS])}`
  const middle = Array.from({ length: 5 }, () => random.pick([...LETTERS, ...'0123456789'])).join('')
  const end = `${VIN_YEARS[(year - 2001 + 30) % 30]}${random.pick([...LETTERS])}${String(random.between(0, 999999)).padStart(6, '0')}`
  const draft = `${start}${middle}0${end}`
  const sum = [...draft].reduce((total, sign, index) => total + (VIN_VALUES[sign] ?? Number(sign)) * VIN_WEIGHTS[index]!, 0)
  return `${start}${middle}${sum % 11 === 10 ? 'X' : sum % 11}${end}`
}

function makePlate(random: Random): string {
  const letters = (count: number) => Array.from({ length: count }, () => random.pick([...LETTERS])).join('')
  return `${letters(2)}${random.between(10, 24)} ${letters(3)}`
}

function makeLot(random: Random, number: number, site: Site, yard: Yard, models: readonly Model[], thisYear: number): Lot {
  const model = random.pick(models)
  const classicSince = random.chance(0.03) ? CLASSICS[model.model] : undefined
  const chance = random.next()
  const year = classicSince
    ? Math.floor(classicSince + chance * (1997 - classicSince))
    : thisYear - 1 - Math.floor(Math.pow(chance, 0.9) * 17)
  const age = Math.max(0, thisYear - year)
  const damage = random.weighted(DAMAGES)
  const secondaryDamage = random.chance(0.3) ? random.weighted(DAMAGES) : null
  const value = Math.round((model.price * Math.max(0.09, Math.pow(0.88, age)) * (0.85 + random.next() * 0.3) * RATES[site.currency]) / 10) * 10
  const drives = damage.left > 0.4 && random.chance(0.6)
  const electric = model.engine === 'ELECTRIC'
  const byOwner = site.group === 'RUDAVA' && random.chance(0.06)
  const seller = byOwner ? { name: 'Private seller', type: 'FOR SALE BY PUBLIC', insurance: false } : random.weighted(
    SELLERS.map((entry) => [entry.insurance ? 4 : 1, entry] as const),
  )
  const europe = site.stack === 'global' || site.group === 'ZURIZE'
  const titles = site.stack === 'global' ? TITLES.global : europe ? TITLES.europe : TITLES.america
  const worth = value * damage.left
  const noReserve = random.chance(0.45)
  const sealed = site.group !== '' && random.chance(0.02)
  const bids = random.chance(0.72)
  const currentBid = bids ? Math.max(25, roundToBid(site.country, worth * (0.1 + random.next() * 0.65))) : 0
  const lights = drives ? ['GREEN'] : damage.left > 0.4 ? ['YELLOW'] : ['RED']
  if (random.chance(0.2)) lights.push('BLUE')
  const highlights: string[] = [
    ...(drives ? ['CERT-D'] : random.chance(0.4) ? ['CERT-S'] : []),
    ...(random.chance(0.15) ? ['CERT-E'] : []),
    ...(random.chance(0.06) ? ['FEATURED'] : []),
    ...(random.chance(0.12) ? ['ADDL-INFO'] : []),
    ...(electric ? ['HYB'] : []),
    ...(seller.type === 'DONATIONS' ? ['DONA'] : []),
    ...(damage.kind === 'flood' ? ['MUNT'] : []),
    ...(random.chance(0.05) ? ['OFS'] : []),
    ...(site.code === 'QXVLMEA' || random.chance(0.3) ? ['CR'] : []),
    ...(random.chance(0.25) ? ['QXVL-ALL-AUC'] : []),
  ]
  return {
    number,
    site,
    yard,
    sale: null,
    item: 0,
    row: `${random.pick([...'ABCDEF'])}${random.between(1, 48)}`,
    year,
    model,
    trim: random.pick(model.trims),
    vin: makeVin(random, Math.max(2001, year)),
    plate: europe ? makePlate(random) : '',
    colour: random.weighted(COLOURS),
    damage,
    secondaryDamage: secondaryDamage?.kind === damage.kind ? null : secondaryDamage,
    odometer: Math.round(Math.max(6, Math.min(age, 17) * (site.distanceUnit === 'km' ? 16500 : 11000) * (0.5 + random.next()) + random.between(5, 4000))),
    odometerBrand: random.weighted([[8, 'ACTUAL'], [1, 'NOT ACTUAL'], [1, 'EXEMPT']] as const),
    fuel: electric ? 'ELECTRIC' : europe && random.chance(0.45) ? 'DIESEL' : site.group === 'RUDAVA' ? 'GAS' : 'PETROL',
    transmission: random.chance(europe ? 0.35 : 0.92) ? 'AUTOMATIC' : 'MANUAL',
    drive: ['suv', 'pickup'].includes(model.body) ? random.pick(['4WD', 'AWD', 'FWD'] as const) : random.pick(['FWD', 'FWD', 'RWD'] as const),
    hasKeys: random.chance(0.85),
    // The last kind of title is for vehicles that nobody will drive again.
    title: random.pick(damage.left < 0.35 ? titles : titles.slice(0, -1)),
    value,
    seller,
    highlights,
    lights,
    grade: random.chance(0.7) ? Math.round((0.6 + damage.left * 4.6 * (0.7 + random.next() * 0.3)) * 10) / 10 : null,
    sealed,
    byOwner,
    takesOffers: byOwner || (site.stack !== 'global' && !sealed && number % 6 === 0),
    buyNow: !sealed && random.chance(byOwner ? 0.9 : 0.13) ? Math.max(roundToBid(site.country, worth * 1.05), currentBid + 200) : 0,
    reserve: noReserve ? 0 : roundToBid(site.country, worth * 0.8),
    currentBid,
    highBidder: bids ? strangerNumber(random.between(1, 4000)) : 0,
    maxBids: new Map(),
    liveBids: new Map(),
    offers: new Map(),
    outcome: null,
  }
}

const HALF_HOUR = 30 * 60000

/** No sale begins sooner after the sandbox has: a lot that is open then stays open for whoever is about to bid on it. */
const LEAST_AHEAD = HALF_HOUR / 2

/** In four hours, or as late as the day at the yard allows. Once that has only minutes left, the sale begins in the night. */
function laterToday(yard: Yard, now: number): Date {
  const inFourHours = Math.ceil(now / HALF_HOUR + 8) * HALF_HOUR
  const endOfDay = timeInZone(yard.zone, now, 0, 2359).getTime()
  return new Date(endOfDay < now + LEAST_AHEAD ? inFourHours : Math.min(inFourHours, endOfDay))
}

/** When a yard sells for a site, by the regular calendar this week or some weeks later. */
export function nextStart(site: Site, yard: Yard, weeks: number, now: number): Date {
  const yards = yardsOf(site.code)
  if (weeks === 0 && yard === yards.at(-1)) return laterToday(yard, now)
  const ahead = (yard.saleWeekday - weekdayInZone(yard.zone, now) + 7) % 7
  const days = ahead + weeks * 7
  const start = timeInZone(yard.zone, now, days, yard.saleTime)
  // Today's sale has begun or is about to, or the yard is selling already: next week's takes its place.
  const isGone = days === 0 && (start.getTime() < now + LEAST_AHEAD || yard === yards[0])
  return isGone ? timeInZone(yard.zone, now, 7, yard.saleTime) : start
}

/** Sales run weekly at each yard; whenever the sandbox starts, one of every site is under way and another is to begin today. */
export function makeLots(now: number): { lots: Lot[]; sales: Sale[] } {
  const thisYear = new Date(now).getUTCFullYear()
  const lots: Lot[] = []
  const sales = new Map<string, Sale>()

  const saleOf = (site: Site, yard: Yard, start: Date): Sale => {
    const key = `${site.code}/${yard.number}/${start.getTime()}`
    let sale = sales.get(key)
    if (!sale) {
      sale = { id: 70001 + sales.size, site, yard, lane: 'A', start }
      sales.set(key, sale)
    }
    return sale
  }

  for (const [position, site] of SITES.entries()) {
    // Of its own for each site: what one of them sells changes nothing on the others.
    const random = new Random(20240501 + position)
    let number = 41200035 + position * 100_000
    const yards = yardsOf(site.code)
    const models = modelsOf(site)
    const liveSale = saleOf(site, yards[0]!, new Date(Math.floor((now - 10 * 60000) / 1800000) * 1800000))
    for (let index = 0; index < site.lots; index += 1) {
      number += random.between(3, 97)
      const yard = index < 24 ? yards[0]! : random.pick(yards)
      const lot = makeLot(random, number, site, yard, models, thisYear)
      lots.push(lot)
      if (index < 24) lot.sale = liveSale
      else if (index < 24 + Math.max(90, site.lots * 0.12)) sellInThePast(random, lot, saleOf, now, index)
      else if (!random.chance(0.1)) lot.sale = saleOf(site, yard, nextStart(site, yard, random.weighted([[5, 0], [4, 1], [2, 2], [1, 3]] as const), now))
    }
  }
  // Two lots of the largest site are offered on the smaller brands' sites too.
  const [first, second] = lots.filter(({ site, outcome }) => site === SITES[0] && !outcome).slice(-2)
  first!.highlights.push('SITE-WH')
  second!.highlights.push('SITE-VY')
  numberItems(lots)
  return { lots, sales: [...sales.values()] }
}

function sellInThePast(
  random: Random, lot: Lot, saleOf: (site: Site, yard: Yard, start: Date) => Sale, now: number, index: number,
): void {
  const daysAgo = index % 4 === 3 ? random.between(61, 330) : random.between(1, 58)
  lot.sale = saleOf(lot.site, lot.yard, timeInZone(lot.yard.zone, now, -daysAgo, lot.yard.saleTime))
  const price = Math.max(lot.currentBid, roundToBid(lot.site.country, lot.value * lot.damage.left * 0.7), 50)
  lot.currentBid = price
  lot.highBidder ||= strangerNumber(random.between(1, 4000))
  lot.buyNow = 0
  const at = new Date(lot.sale.start.getTime() + random.between(5, 180) * 60000)
  const daysToPay = random.between(1, 3)
  const paidAt = new Date(at.getTime() + daysToPay * DAY)
  // By the day and not the hour, or the lots after this one would be others in the afternoon.
  const settled = daysAgo > daysToPay + 2
  lot.outcome = {
    stage: 'sold',
    buyer: lot.highBidder,
    price,
    invoice: 5200000 + (lot.number % 1000000),
    at,
    paidAt: settled ? paidAt : null,
    leftYardAt: settled && random.chance(0.7) ? new Date(paidAt.getTime() + DAY) : null,
  }
}

/** Items of a sale are called in the order of their lot numbers. */
function numberItems(lots: readonly Lot[]): void {
  const counts = new Map<Sale, number>()
  for (const lot of lots) {
    if (!lot.sale) continue
    const item = (counts.get(lot.sale) ?? 0) + 1
    counts.set(lot.sale, item)
    lot.item = item
  }
}

/** In advance or in the sale; 0 for somebody who has not bid. */
export const highestBidOf = ({ maxBids, liveBids }: Lot, buyer: number) => Math.max(maxBids.get(buyer) ?? 0, liveBids.get(buyer) ?? 0)

/** When a lot went, or will. */
export const saleTime = ({ outcome, sale }: Lot) => outcome?.at ?? sale?.start

export const lotName = (lot: Lot) => `${lot.year} ${lot.model.make} ${lot.model.model} ${lot.trim}`.trim()
export const vehicleType = (lot: Lot) => vehicleTypeOf(lot.model.body)
