/*
 * Makes up a Lane from fixed rows, which go through the same converter and openSale as the lots in
 * loadLane, so that the sale's state takes the same form. It has no realms and an empty buyer,
 * since DemonstrationLine opens no connection and sends no login.
 */
import { liveLotConverter } from '../../../services/liveLotConverter'
import type { Lane } from '../connection/loadLane'
import { openSale } from '../sale/saleState'

/**
 * Lot and item number follow from the position: position 2 gives lot 30214574 and item 18.
 */
const row = (position: number, description: string, year: string, color: string, retailValue: number, odometer: number, primaryDamage: string) => ({
  lotNumber: 30214500 + position * 37, itemNumber: 16 + position, description, year, color, retailValue, odometer, odometerCode: 'A',
  odometerUOM: 'km', primaryDamage, currentBid: 3000, keys: 'Y', fuel: 'PETROL', transmission: 'MANUAL', bodyStyle: 'HATCHBACK', docType: 'RC',
  yardNumber: 'mock', yardName: 'Demonstration', vat: 'No', images: [],
})

/** In the form in which the services list the lots of a sale. */
const LOTS = {
  data: [
    row(0, '2014 Maruti Swift Dzire Vdi', '2014', 'WHITE', 390000, 61200, 'FRONT END'),
    row(1, '2012 Hyundai i10 Kappa Magna', '2012', 'SILVER', 248000, 48900, 'SIDE'),
    row(2, '2016 Tata Tiago Xz', '2016', 'RED', 342000, 35100, 'REAR END'),
    row(3, '2017 Honda City Zx', '2017', 'GREY', 748000, 52700, 'FRONT END'),
    row(4, '2015 Mahindra Scorpio S10', '2015', 'BLACK', 690000, 88300, 'ALL OVER'),
  ],
}

/** A sale that shows how live auctions go; no service is asked. */
export function demonstrationLane(): Lane {
  const lots = liveLotConverter.convertLots(LOTS, { currencyCode: 'INR' })
  // The yardNumber has to stay 0: recordJoin takes that as no yard and skips its call to the
  // service, and the empty buyer makes it return before the others.
  return {
    summary: {
      auctionKey: 'mock', auctionId: 'mock', yardNumber: 0, lane: 'A', laneDesc: 'LANE A', facility: 'Demonstration', currencyCode: 'INR',
      buyerCount: 0, participantCount: 888, totalItems: lots.length,
    },
    buyer: {},
    sale: openSale(lots, { priceLimit: [30000, 120000, 275000], bidIncrement: [1000, 2000, 3000] }),
    realms: [],
  }
}
