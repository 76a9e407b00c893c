/*
 * Holds the tables from which vehicles for sale are described: models, colours, damages, titles,
 * vehicle types and badge texts. Models are written as compact rows under their make, spread into
 * one flat list when the module loads, and narrowed by `modelsOf` to what a site's market sells.
 * Colours and damages carry relative weights beside their data. Badge texts are taken from the
 * English translation table, with double quotes and line breaks turned into their HTML forms.
 * Nothing here changes after loading, so callers share the same objects.
 */
import texts from '../../src/i18n/tables/services-us-en.json'
import type { Site } from './sites'

/** What a vehicle looks like from afar; the pictures are drawn from it. */
type BodyKind =
  | 'sedan' | 'coupe' | 'hatchback' | 'wagon' | 'suv' | 'pickup' | 'van' | 'motorcycle' | 'truck' | 'boat'

/**
 * Defined by what it leaves out: trucks and vans belong to it, and a body kind added to `BodyKind`
 * joins by itself.
 */
export type CarBody = Exclude<BodyKind, 'motorcycle' | 'boat'>

/** One brand sells what people drive at the weekend. */
type Region = 'america' | 'europe' | 'gulf' | 'leisure'

/**
 * One row of `MAKES` with the fields of its make written into it, so that a model can be used
 * without looking up the make.
 */
export interface Model {
  /**
   * Not unique among the entries of `MAKES`: FORD and TOYT each have two, one per group of
   * regions. Whoever groups by this code gets the models of both.
   */
  makeCode: string
  make: string
  /**
   * Also the key into `CLASSICS`. A model renamed in one place only loses its classic years
   * without an error, because the lookup then gives undefined.
   */
  model: string
  /**
   * Decides the vehicle type through `vehicleTypeOf` and the style's name through `BODY_NAMES`.
   */
  body: BodyKind
  /** Price when new, in dollars. */
  price: number
  /**
   * Holds at least one entry, since splitting a text always yields one. Models without real
   * variants say 'BASE'.
   */
  trims: readonly string[]
  /**
   * Free text beside `cylinders`, not derived from it: changing one leaves the other as it was.
   */
  engine: string
  /**
   * A text, and empty for electric models, whose rows give 0.
   */
  cylinders: string
  /**
   * The array of the make's entry itself, not a copy. Many makes share one of the constants below,
   * so changing it through one model would change it for all of them.
   */
  regions: readonly Region[]
}

// make code, make, regions, then per model: name, body, price when new, cylinders, engine, trims
type ModelRow = [string, BodyKind, number, number, string, string]
/**
 * Every region but 'leisure', which `modelsOf` adds for a single site. Makes listed with this
 * constant sell the same models on all other markets.
 */
const everywhere: Region[] = ['america', 'europe', 'gulf']
/**
 * For makes whose models differ from the European ones. Such a make gets a second entry with
 * `european`, as FORD and TOYOTA have.
 */
const overseas: Region[] = ['america', 'gulf']
const european: Region[] = ['europe']

/**
 * The trims of a row are one text that is split at commas, without trimming, so a space after a
 * comma would become part of the next name. Regions hold for a whole entry; a model sold elsewhere
 * than its siblings needs an entry of its own.
 */
const MAKES: [string, string, Region[], ModelRow[]][] = [
  ['FORD', 'FORD', overseas, [
    ['F150', 'pickup', 46000, 6, '3.5L 6', 'XL,XLT,LARIAT,SUPERCREW'],
    ['EXPLORER', 'suv', 39000, 4, '2.3L 4', 'XLT,LIMITED,ST'],
    ['MUSTANG', 'coupe', 36000, 8, '5.0L 8', 'GT,ECOBOOST'],
    ['FUSION', 'sedan', 25000, 4, '2.5L 4', 'SE,TITANIUM'],
    ['ESCAPE', 'suv', 29000, 4, '1.5L 4', 'SE,SEL'],
    ['E450', 'truck', 52000, 8, '7.3L 8', 'SUPER DUTY CUTAWAY'],
  ]],
  ['FORD', 'FORD', european, [
    ['FOCUS', 'hatchback', 24000, 4, '1.5L 4', 'TITANIUM,ZETEC,ST-LINE'],
    ['FIESTA', 'hatchback', 18000, 3, '1.0L 3', 'TREND,ZETEC'],
    ['KUGA', 'suv', 32000, 4, '2.0L 4', 'TITANIUM,ST-LINE'],
    ['TRANSIT', 'van', 34000, 4, '2.0L 4', '350 LEADER,TREND'],
  ]],
  ['TOYT', 'TOYOTA', overseas, [
    ['CAMRY', 'sedan', 28000, 4, '2.5L 4', 'LE,SE,XLE'],
    ['COROLLA', 'sedan', 22000, 4, '1.8L 4', 'L,LE,SE'],
    ['RAV4', 'suv', 30000, 4, '2.5L 4', 'LE,XLE,LIMITED'],
    ['TACOMA', 'pickup', 34000, 6, '3.5L 6', 'DOUBLE CAB,SR5'],
    ['LAND CRUISER', 'suv', 86000, 8, '5.7L 8', 'VX,GXR'],
    ['HILUX', 'pickup', 33000, 4, '2.7L 4', 'GLX,SR5'],
  ]],
  ['TOYT', 'TOYOTA', european, [
    ['YARIS', 'hatchback', 20000, 3, '1.5L 3', 'ICON,HYBRID'],
    ['AURIS', 'hatchback', 23000, 4, '1.8L 4', 'HYBRID,EDITION'],
  ]],
  ['HOND', 'HONDA', everywhere, [
    ['CIVIC', 'sedan', 24000, 4, '2.0L 4', 'LX,EX,SPORT'],
    ['ACCORD', 'sedan', 28000, 4, '1.5L 4', 'LX,SPORT,TOURING'],
    ['CR-V', 'suv', 30000, 4, '1.5L 4', 'LX,EX,EXL'],
    ['CB500', 'motorcycle', 7000, 2, '.5L 2', 'F,X'],
  ]],
  ['CHEV', 'CHEVROLET', overseas, [
    ['SILVERADO', 'pickup', 44000, 8, '5.3L 8', 'C1500 LT,K1500 LTZ'],
    ['MALIBU', 'sedan', 25000, 4, '1.5L 4', 'LS,LT'],
    ['TAHOE', 'suv', 56000, 8, '5.3L 8', 'LT,PREMIER'],
    ['CORVETTE', 'coupe', 68000, 8, '6.2L 8', 'STINGRAY'],
    ['EXPRESS', 'van', 37000, 6, '4.3L 6', 'G2500'],
  ]],
  ['NISS', 'NISSAN', everywhere, [
    ['ALTIMA', 'sedan', 26000, 4, '2.5L 4', 'S,SV'],
    ['ROGUE', 'suv', 28000, 4, '2.5L 4', 'S,SV,SL'],
    ['PATROL', 'suv', 72000, 8, '5.6L 8', 'SE,PLATINUM'],
    ['QASHQAI', 'suv', 27000, 4, '1.3L 4', 'ACENTA,TEKNA'],
    ['LEAF', 'hatchback', 32000, 0, 'ELECTRIC', 'SV,ACENTA'],
  ]],
  ['JEEP', 'JEEP', overseas, [
    ['WRANGLER', 'suv', 38000, 6, '3.6L 6', 'UNLIMITED SPORT,RUBICON'],
    ['GRAND CHEROKEE', 'suv', 42000, 6, '3.6L 6', 'LAREDO,LIMITED'],
  ]],
  ['DODG', 'DODGE', overseas, [
    ['CHARGER', 'sedan', 33000, 6, '3.6L 6', 'SXT,R/T'],
    ['CHALLENGER', 'coupe', 34000, 8, '5.7L 8', 'R/T,SXT'],
    ['GRAND CARAVAN', 'van', 28000, 6, '3.6L 6', 'SXT,GT'],
  ]],
  ['CHRY', 'CHRYSLER', overseas, [['TOWN & C', 'van', 31000, 6, '3.6L 6', 'TOURING']]],
  ['RAM', 'RAM', overseas, [['1500', 'pickup', 43000, 8, '5.7L 8', 'BIG HORN,LARAMIE']]],
  ['HYUN', 'HYUNDAI', everywhere, [
    ['ELANTRA', 'sedan', 21000, 4, '2.0L 4', 'SE,SEL'],
    ['TUCSON', 'suv', 27000, 4, '2.0L 4', 'SE,LIMITED'],
    ['I30', 'hatchback', 22000, 4, '1.4L 4', 'PREMIUM,SELECT'],
  ]],
  ['TESL', 'TESLA', everywhere, [
    ['MODEL 3', 'sedan', 45000, 0, 'ELECTRIC', 'LONG RANGE,PERFORMANCE'],
    ['MODEL Y', 'suv', 52000, 0, 'ELECTRIC', 'LONG RANGE'],
  ]],
  ['BMW', 'BMW', everywhere, [
    ['320', 'sedan', 42000, 4, '2.0L 4', 'I,D,XDRIVE'],
    ['X5', 'suv', 64000, 6, '3.0L 6', 'XDRIVE40I,XDRIVE30D'],
    ['118', 'hatchback', 31000, 4, '1.5L 4', 'I,D SPORT'],
  ]],
  ['MERZ', 'MERCEDES-BENZ', everywhere, [
    ['C 300', 'sedan', 46000, 4, '2.0L 4', '4MATIC,AMG LINE'],
    ['E 350', 'sedan', 58000, 6, '3.5L 6', 'AVANTGARDE'],
    ['SPRINTER', 'van', 45000, 4, '2.1L 4', '2500,314 CDI'],
  ]],
  ['AUDI', 'AUDI', everywhere, [
    ['A4', 'sedan', 41000, 4, '2.0L 4', 'PREMIUM PLUS,S LINE'],
    ['A6', 'wagon', 54000, 6, '3.0L 6', 'AVANT QUATTRO,S LINE'],
    ['Q5', 'suv', 47000, 4, '2.0L 4', 'PREMIUM,S LINE'],
  ]],
  ['VOLK', 'VOLKSWAGEN', everywhere, [
    ['GOLF', 'hatchback', 25000, 4, '1.4L 4', 'TSI,GTI,TDI'],
    ['PASSAT', 'wagon', 33000, 4, '2.0L 4', 'SE,VARIANT TDI'],
    ['JETTA', 'sedan', 22000, 4, '1.4L 4', 'S,SE'],
    ['TIGUAN', 'suv', 31000, 4, '2.0L 4', 'SE,R-LINE'],
  ]],
  ['VOLV', 'VOLVO', everywhere, [
    ['V60', 'wagon', 42000, 4, '2.0L 4', 'MOMENTUM,INSCRIPTION'],
    ['XC60', 'suv', 48000, 4, '2.0L 4', 'T5 MOMENTUM,D4'],
  ]],
  ['VAUX', 'VAUXHALL', european, [['CORSA', 'hatchback', 18000, 4, '1.4L 4', 'SE,SRI'], ['ASTRA', 'hatchback', 21000, 4, '1.4L 4', 'SRI,ELITE']]],
  ['PEUG', 'PEUGEOT', european, [['208', 'hatchback', 19000, 3, '1.2L 3', 'ACTIVE,ALLURE'], ['3008', 'suv', 30000, 4, '1.6L 4', 'ALLURE,GT LINE']]],
  ['RENA', 'RENAULT', european, [['CLIO', 'hatchback', 18000, 4, '.9L 3', 'DYNAMIQUE,ICONIC'], ['MASTER', 'van', 32000, 4, '2.3L 4', 'L2H2 DCI']]],
  ['SKOD', 'SKODA', european, [['OCTAVIA', 'wagon', 27000, 4, '2.0L 4', 'COMBI SE,AMBITION']]],
  ['LNDR', 'LAND ROVER', everywhere, [['RANGE ROVER', 'suv', 92000, 6, '3.0L 6', 'HSE,SPORT'], ['DISCOVERY', 'suv', 61000, 6, '3.0L 6', 'SE,HSE']]],
  ['PORS', 'PORSCHE', everywhere, [['911', 'coupe', 118000, 6, '3.0L 6', 'CARRERA S']]],
  ['HARL', 'HARLEY-DAVIDSON', overseas, [['FLHX', 'motorcycle', 23000, 2, '1.7L 2', 'STREET GLIDE'], ['XL1200', 'motorcycle', 12000, 2, '1.2L 2', 'X,C']]],
  ['YAMA', 'YAMAHA', everywhere, [['MT07', 'motorcycle', 8500, 2, '.7L 2', 'BASE']]],
  ['KAWK', 'KAWASAKI', ['leisure'], [['NINJA 400', 'motorcycle', 5500, 2, '.4L 2', 'ABS,KRT'], ['VULCAN', 'motorcycle', 9000, 2, '.9L 2', 'CLASSIC,CUSTOM']]],
  ['SUZI', 'SUZUKI', ['leisure'], [['GSX-R750', 'motorcycle', 12500, 4, '.7L 4', 'BASE'], ['BOULEVARD', 'motorcycle', 9500, 2, '.8L 2', 'C50,M50']]],
  ['SEAR', 'SEA RAY', ['leisure'], [['SPX 190', 'boat', 41000, 6, '4.5L 6', 'BASE,OUTBOARD'], ['SUNDANCER', 'boat', 148000, 8, '6.2L 8', '265']]],
  ['BAYL', 'BAYLINER', ['leisure'], [['ELEMENT', 'boat', 19000, 4, '2.1L 4', 'E16,E18']]],
  ['FRHT', 'FREIGHTLINER', overseas, [['M2', 'truck', 95000, 6, '6.7L 6', '106 MEDIUM DUTY']]],
]

/**
 * Flattens makes and rows in the order written. The row for RAM becomes a model '1500' with
 * makeCode 'RAM', trims ['BIG HORN', 'LARAMIE'] and cylinders '8'. LEAF has 0 cylinders, which
 * counts as false and becomes an empty text instead of '0'.
 */
const MODELS: readonly Model[] = MAKES.flatMap(([makeCode, make, regions, rows]) =>
  rows.map(([model, body, price, cylinders, engine, trims]) => ({
    makeCode,
    make,
    model,
    body,
    price,
    trims: trims.split(','),
    engine,
    cylinders: cylinders ? String(cylinders) : '',
    regions,
  })),
)

/** What is sold on a site's market. */
export function modelsOf({ code, group }: Site): readonly Model[] {
  // The order of the tests matters: QXVLMEA is singled out by its code first, so its group has no
  // say. After that the group RUDAVA means 'america', and any site left over falls to 'europe', a
  // newly added one included.
  const region = code === 'QXVLMEA' ? 'gulf' : group === 'RUDAVA' ? 'america' : 'europe'
  // WRKHUS gets the leisure makes on top of its region's models. KAWASAKI, listed under 'leisure'
  // alone, therefore shows up there and nowhere else, while HARLEY-DAVIDSON reaches each site in
  // 'america' or 'gulf'. The result is a new array, but the models in it are shared.
  return MODELS.filter(({ regions }) => regions.includes(region) || (code === 'WRKHUS' && regions.includes('leisure')))
}

/** Models that also stand in the yards as classics, with the year from which each was built. */
export const CLASSICS: Readonly<Record<string, number | undefined>> = {
  MUSTANG: 1968, F150: 1975, TRANSIT: 1968, FIESTA: 1976, COROLLA: 1968, 'LAND CRUISER': 1968, CIVIC: 1973, ACCORD: 1976,
  MALIBU: 1968, CORVETTE: 1968, PATROL: 1968, WRANGLER: 1987, CHARGER: 1968, CHALLENGER: 1970, GOLF: 1974, PASSAT: 1973,
  'RANGE ROVER': 1970, 911: 1968, 320: 1975, XL1200: 1988,
}

/** Name, and the paint as the pictures show it; the weights follow what stands in real yards. */
export const COLOURS: readonly (readonly [weight: number, { name: string; paint: string }])[] = [
  [20, { name: 'WHITE', paint: '#e9ecee' }],
  [18, { name: 'BLACK', paint: '#2a2e33' }],
  [17, { name: 'GRAY', paint: '#7d858c' }],
  [15, { name: 'SILVER', paint: '#b9c0c6' }],
  [10, { name: 'BLUE', paint: '#2f5f9e' }],
  [9, { name: 'RED', paint: '#b3272d' }],
  [3, { name: 'GREEN', paint: '#3c6b4c' }],
  [3, { name: 'BURGUNDY', paint: '#6d2233' }],
  [2, { name: 'ORANGE', paint: '#d5702a' }],
  [2, { name: 'YELLOW', paint: '#dfb32f' }],
  [1, { name: 'BROWN', paint: '#6c4e3a' }],
]

/**
 * Each kind has one row in `DAMAGES`. The compiler rejects a row of unknown kind but does not
 * notice a kind without a row, so a new kind needs its row added by hand. The weights there add up
 * to 104 and are shares, not percentages: front damage has 30 of 104, about 29 in a hundred.
 */
export type DamageKind =
  | 'front' | 'rear' | 'side' | 'all' | 'hail' | 'scratches' | 'wear' | 'mechanical' | 'flood' | 'burn'
  | 'rollover' | 'vandalism' | 'undercarriage'

/** How much of the value is left decides prices and repair costs. */
export const DAMAGES: readonly (readonly [weight: number, { kind: DamageKind; code: string; name: string; left: number }])[] = [
  [30, { kind: 'front', code: 'FR', name: 'FRONT END', left: 0.42 }],
  [17, { kind: 'rear', code: 'RR', name: 'REAR END', left: 0.48 }],
  [14, { kind: 'side', code: 'SD', name: 'SIDE', left: 0.45 }],
  [4, { kind: 'all', code: 'AO', name: 'ALL OVER', left: 0.25 }],
  [5, { kind: 'hail', code: 'HL', name: 'HAIL', left: 0.62 }],
  [11, { kind: 'scratches', code: 'MN', name: 'MINOR DENTS/SCRATCHES', left: 0.7 }],
  [8, { kind: 'wear', code: 'NW', name: 'NORMAL WEAR', left: 0.75 }],
  [4, { kind: 'mechanical', code: 'MC', name: 'MECHANICAL', left: 0.5 }],
  [3, { kind: 'flood', code: 'WA', name: 'WATER/FLOOD', left: 0.3 }],
  [2, { kind: 'burn', code: 'BN', name: 'BURN', left: 0.12 }],
  [2, { kind: 'rollover', code: 'RO', name: 'ROLLOVER', left: 0.2 }],
  [2, { kind: 'vandalism', code: 'VN', name: 'VANDALISM', left: 0.55 }],
  [2, { kind: 'undercarriage', code: 'UN', name: 'UNDERCARRIAGE', left: 0.4 }],
]

/** Names of the body styles, as the services write them. */
export const BODY_NAMES: Record<BodyKind, string> = {
  sedan: 'SEDAN',
  coupe: 'COUPE',
  hatchback: 'HATCHBACK',
  wagon: 'ESTATE',
  suv: 'SUV',
  pickup: 'PICK-UP',
  van: 'VAN',
  motorcycle: 'MOTORCYCLE',
  truck: 'TRUCK',
  boat: 'BOAT',
}

/**
 * The order is fixed: `vehicleTypeOf` picks entries by position, so a new type belongs at the end.
 * `as const` keeps the codes as literal types.
 */
export const VEHICLE_TYPES = [
  { code: 'V', name: 'AUTOMOBILE', plural: 'Automobiles' },
  { code: 'C', name: 'MOTORCYCLE', plural: 'Motorcycles' },
  { code: 'M', name: 'TRUCK - MEDIUM DUTY/BOX', plural: 'Medium Duty / Box Trucks' },
  { code: 'B', name: 'BOAT', plural: 'Boats' },
] as const

/**
 * Bodies not named here count as automobiles, so a new body kind gets that type without any
 * complaint from the compiler.
 */
export function vehicleTypeOf(body: BodyKind): (typeof VEHICLE_TYPES)[number] {
  // A 'truck' gives position 2 and thus code 'M'; a 'pickup' or 'van' matches no test and gives
  // position 0, code 'V'.
  return VEHICLE_TYPES[body === 'motorcycle' ? 1 : body === 'truck' ? 2 : body === 'boat' ? 3 : 0]
}

/**
 * The letter alone does not identify a title: in the American list two rows share 'S' and its
 * group, and differ only in the description. The same letter also stands for another group in the
 * European list.
 */
type Title = readonly [letter: string, group: string, description: string]

/**
 * The key type demands all three lists. They are kept apart because letters are reused between
 * them, so a letter has to be read together with the list it came from. In the global list group
 * and description are the same text.
 */
export const TITLES: Record<'america' | 'europe' | 'global', readonly Title[]> = {
  america: [
    ['C', 'CLEAN TITLE', 'CERT OF TITLE'],
    ['S', 'SALVAGE TITLE', 'CERT OF TITLE-SALVAGE'],
    ['S', 'SALVAGE TITLE', 'REBUILT SALVAGE'],
    ['J', 'NON-REPAIRABLE', 'NON-REPAIRABLE VEHICLE'],
  ],
  europe: [
    ['C', 'CAT U - USED/UNRECORDED', 'CAT U - USED/UNRECORDED'],
    ['S', 'CAT S - STRUCTURAL', 'CAT S - REPAIRABLE STRUCTURAL'],
    ['N', 'CAT N - NON STRUCTURAL', 'CAT N - REPAIRABLE NON STRUCTURAL'],
    ['B', 'CAT B - BREAKER', 'CAT B - BREAKER'],
  ],
  global: [
    ['Z', 'ZB1, ZB2', 'ZB1, ZB2'],
    ['E', 'ZB1', 'ZB1'],
    ['I', 'International documents', 'International documents'],
    ['K', 'No documents available', 'No documents available'],
  ],
}

/** As the services write it. */
const explanation = (key: keyof typeof texts) => texts[key].replaceAll('"', '&quot;').replaceAll('\n', '<br/>')

/** The explanations that the badges on the lot pages show. */
export const HIGHLIGHTS = [
  { code: 'CERT-D', name: 'Run and Drive', notes: explanation('highlight.run-and-drive') },
  { code: 'CERT-S', name: 'Engine Start Program', notes: explanation('highlight.engine-start') },
  { code: 'CERT-E', name: 'Enhanced Vehicles', notes: explanation('highlight.enhanced-vehicles') },
  { code: 'FEATURED', name: 'Featured Vehicle', notes: explanation('highlight.featured') },
  { code: 'ADDL-INFO', name: 'Additional Information', notes: explanation('highlight.additional-information') },
  { code: 'HYB', name: 'Hybrid or Electric', notes: explanation('highlight.hybrid-or-electric') },
  { code: 'DONA', name: 'Donations', notes: explanation('highlight.donation') },
  { code: 'OFS', name: 'Offsite Sales', notes: explanation('highlight.offsite-sales') },
  { code: 'MUNT', name: 'Flood Vehicle', notes: explanation('highlight.flood') },
  { code: 'CR', name: 'Condition Report', notes: explanation('highlight.condition-report') },
  { code: 'SITE-WH', name: 'Wreckhaven', notes: explanation('highlight.wreckhaven') },
  { code: 'SITE-VY', name: 'Vyrda', notes: explanation('highlight.vyrda') },
  { code: 'QXVL-ALL-AUC', name: 'Open to everybody', notes: explanation('highlight.open-to-everybody') },
] as const
