import type { SiteDefinition } from './siteDefinition'

/** Lies under every site. A site that sets one of the blocks replaces it whole. */
export const pageLevelConfig = {
  lotdetails: {
    staticLotDetails: { estRetailValue: true, odometer: true, ownershipDoc: true, primaryDamage: true },
    staticLotTopview: {},
    lotinfo: { asIs: true },
  },
  search: { listviewrow: { staticRowDetails: {} } },
  finder: {},
  lotswon: { showCoe: false },
  paymentHistory: { showPickupDetails: false },
  lotList: { showInvoiceLink: false },
  isG2Auction: false,
  buildsheets: false,
  auctionsForYou: false,
  enableMds: false,
  enableMemConnect: false,
  voiceSearchModalName: '2015 Ford F150',
  enableLotRedesign: false,
  enableNewRegistration: false,
  firstModelYear: 1920,
  transferInstructions: 'wireTransferInstructionsCA',
} satisfies SiteDefinition
