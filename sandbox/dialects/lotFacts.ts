import { DAY } from '../data/clock'
import type { Lot } from '../data/lots'

/** Whoever asks twice reads the same. */
const started = Date.now()

/** The notes of a lot as its yard has typed them. */
export const yardNotes = (lot: Lot) =>
  lotFacts(lot).additionalInfo.split('. ').filter(Boolean).map((text) => ({ NOTE: text.toUpperCase() }))

/** What the services tell of a lot beyond its sample data; the search index and the lots service name it differently. */
export function lotFacts(lot: Lot) {
  const { number, model, damage, highlights } = lot
  const litres = Number.parseFloat(/^([\d.]+)L/.exec(model.engine)?.[1] ?? '0')
  const isTaxed = number % 4 === 0
  return {
    /** The British and the Irish site sell some lots of the Middle East too. */
    ownSite: ['QXVLUK', 'QXVLIE'].includes(lot.site.code) && number % 12 === 0 ? 'QXVLMEA' : lot.site.code,
    hasBuildSheet: number % 3 === 0,
    maskedPlate: lot.plate && `${lot.plate.slice(0, 4)}***`,
    repairCost: Math.round((lot.value * (1.05 - damage.left)) / 10) * 10,
    blackBook: { clean: lot.value, average: Math.round(lot.value * 0.88), rough: Math.round(lot.value * 0.74) },
    specialNote: lot.site.group === 'ZURIZE' ? 'V5 NOT AVAILABLE' : lot.hasKeys ? '' : 'NO KEYS ON FILE',
    additionalInfo: highlights.includes('ADDL-INFO') ? 'Service history available. Second set of wheels in the vehicle.' : '',
    announcements: lot.site.code === 'DEZUVI' && number % 3 === 0 ? 'Minor paintwork on two panels.' : '',
    hasTestReport: lot.grade !== null && highlights.includes('CR'),
    isReportBought: highlights.includes('CR') && number % 2 === 0,
    isOffsite: highlights.includes('OFS'),
    ownerEmail: lot.byOwner ? 'owner@example.com' : '',
    // Of a seller's programme, which shows its sign in place of a name.
    sellerNumber: number % 20 === 0 ? 'SMR2' : 3000 + (number % 40),
    documentStatus: lot.outcome?.paidAt ? 'Received' : 'Pending',
    updatedAt: new Date(started - (number % 9) * DAY / 3),

    firstRegistration: `${lot.year}-${String(1 + (number % 12)).padStart(2, '0')}-15`,
    generation: String(Math.max(1, Math.floor((lot.year - 1990) / 6))),
    engineSize: Math.round(litres * 1000),
    enginePower: 55 + Math.round(model.price / 400),
    euroNorm: `EURO ${lot.year > 2014 ? 6 : lot.year > 2009 ? 5 : 4}`,
    emission: lot.fuel === 'ELECTRIC' ? undefined : 90 + (number % 90),
    weight: 1100 + Math.round(model.price / 40),

    interior: number % 4 ? 'CLOTH' : 'LEATHER',
    hasNavigation: number % 3 !== 0,
    hasManual: number % 2 === 1,
    hasServiceBook: number % 2 === 0,
    hasSecondTyres: number % 5 === 0,
    keys: lot.hasKeys ? 2 : 0,
    airbagsDeployed: damage.kind === 'front' ? '1' : '2',
    equipment: 'Air conditioning (automatic), Cruise control, Parking sensor or parking camera',
    repairsNeeded: damage.left < 0.45 ? 'Four-wheel alignment, Body measurement' : '',
    isForParts: damage.left < 0.3,

    saleTerm: 'For repair',
    isTaxed,
    taxRate: isTaxed ? 'ALV 25.5 %' : 'ALV 0 %',
    partnerNumber: `P${number}`,
  }
}
