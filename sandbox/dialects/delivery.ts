/*
 * Keeps track of getting purchased vehicles to the member: price estimates, saved addresses,
 * orders, their cancellation and quotes for shipping abroad. Orders and addresses live in the
 * member's record, in separate collections for the British and the American routes, and both price
 * through priceDelivery. Shipments abroad are kept in the world by reference: store-quote must
 * register one before the return page can mark it as ordered or cancelled. Most failures are
 * ordinary answers with a flag, and a few throw a refusal.
 */
import type { DeliveryLocation } from '../data/world'
import { forMember, html, Refused, Reply, type Routes } from '../server/exchange'
import { placeOf } from './memberServices'

/**
 * The position matters: it sets a shipper's price in getQuote, and the first one's reference has
 * no prefix.
 */
const SHIPPERS = ['auctionXM', 'autoBidMaster', 'haulMatch']
/**
 * Both the answer for the list of countries and the table in which getQuote looks up a port, so a
 * port added here can be quoted at once.
 */
const PORT_COUNTRIES = [
  { countryCode: 'DEU', countryName: 'Germany', portCities: [{ portCode: 'DEBRV', portName: 'Bremerhaven' }, { portCode: 'DEHAM', portName: 'Hamburg' }] },
  { countryCode: 'ARE', countryName: 'United Arab Emirates', portCities: [{ portCode: 'AEJEA', portName: 'Jebel Ali' }] },
  { countryCode: 'GEO', countryName: 'Georgia', portCities: [{ portCode: 'GEPTI', portName: 'Poti' }] },
  { countryCode: 'LTU', countryName: 'Lithuania', portCities: [{ portCode: 'LTKLJ', portName: 'Klaipeda' }] },
]

/** Dearer the farther north. */
export function priceDelivery(zip: string, lotNumber: unknown) {
  const place = placeOf(zip)[0]
  // An unknown zip is an answer, not an error. Callers recognise it by the null quoteId or amount.
  if (!place) return { status: 'Invalid Zip', towZone: 99, amount: null, markupPrice: null, quoteId: null }
  // The zone is 1 plus the rounded distance from latitude 50 in degrees, in either direction: 53.4
  // gives 4, and so does 47.
  const towZone = 1 + Math.round(Math.abs(place.latitude - 50))
  // The lot adds one of nine steps of 25, so that the price differs between lots but stays the
  // same for one. Lot 40 in zone 4 costs 95 + 4 * 25 + 4 * 15 = 255, or 285 with the markup.
  const amount = 95 + (Number(lotNumber) % 9) * 25 + towZone * 15
  return { amount, markupPrice: amount + 30, quoteId: `D-${lotNumber}-${towZone}`, status: 'OK', towZone, selectedZipCode: zip }
}

const savedLocation = ({ key, name, lines, city, zip }: DeliveryLocation) => ({
  locationKey: key,
  buyerAddress: { locationName: name, address1: lines[0], address2: lines[1], city, state: 'UK' },
  buyerZipCode: { zip1: zip[0], zip2: zip[1] },
})

/**
 * Sent as a normal answer, so the client has to look at successful and not at the HTTP status.
 */
const refusal = (message: string) => ({ successful: false, businessCode: { message } })

/** What happens to a vehicle after the purchase: deliveries in Great Britain, and shipping to other countries. */
export const deliveryRoutes: Routes = {
  'GET /member-payment-api/v1/delivery-estimate': ({ world, member, query }) => {
    const lotNumber = Number(query.get('lotNumber'))
    // There may be no member here; the call then gives a plain estimate.
    const record = member && world.record(member)
    const ordered = record?.deliveries.get(lotNumber)
    // Once a delivery is ordered its agreed price is repeated, whatever zip is asked for, unless
    // the member is about to change the address and needs a fresh price.
    if (!ordered || query.get('changeAddress') === 'true') return priceDelivery(query.get('zipCode') ?? '', lotNumber)
    const location = record!.deliveryLocations.find(({ key }) => key === ordered.locationKey)
    return { amount: ordered.price, markupPrice: ordered.price, status: 'OK', towZone: ordered.towZone, selectedZipCode: location?.zip[0] ?? '' }
  },
  'GET /member-payment-api/v1/validate-address': ({ query }) => ({
    isValidAddress: Boolean(query.get('city')) && placeOf(query.get('zip') ?? '').length > 0,
  }),
  'POST /member-payment-api/v1/delivery-address': forMember(({ world, member, body }) => {
    const { deliveryLocations } = world.record(member)
    if (!body.locationName || !body.locationAddr1) return refusal('The address is not complete.')
    const key = world.newId()
    deliveryLocations.push({
      key, name: body.locationName, lines: [body.locationAddr1, body.locationAddr2], city: body.locationCity, zip: [body.locationZip1, body.locationZip2],
    })
    return { successful: true, locationKey: key }
  }),
  'GET /member-payment-api/v1/cancel-delivery': forMember(({ world, member, query }) => {
    const { deliveries } = world.record(member)
    // Converted because order-delivery files its entries under numbers, and a Map does not find
    // the number 40 under the text '40'.
    const lotNumber = Number(query.get('lotNumber'))
    // Carriers are found by the zone that they were ordered for.
    const isKnown = deliveries.get(lotNumber)?.towZone === Number(query.get('zone'))
    return isKnown && deliveries.delete(lotNumber) ? { successful: true } : refusal('There is no such delivery.')
  }),
  'GET /member-payments-api/v1/delivery-locations': forMember(({ world, member }) => ({
    deliveryLocations: world.record(member).deliveryLocations.map(savedLocation),
  })),
  'POST /member-payments-api/v1/order-delivery': forMember(({ world, member, body }) => {
    const { deliveries, deliveryLocations } = world.record(member)
    const lotNumber = Number(body.lotNumber)
    // The address must have been saved by this member before, and a lot takes one delivery at a
    // time; a new order needs the old one cancelled first.
    if (!deliveryLocations.some(({ key }) => key === body.locationKey)) return refusal('There is no such address.')
    if (deliveries.has(lotNumber)) return refusal('A delivery is ordered already.')
    // Price and zone are stored as the request states them. The estimate later repeats the price,
    // and a cancellation has to name the same zone.
    deliveries.set(lotNumber, { locationKey: body.locationKey, price: Number(body.deliveryQuote), towZone: Number(body.zone) })
    return { successful: true }
  }),

  // Whoever has never saved any gets an answer without a text.
  'GET /mds-api/v1/member/auto-delivery': forMember(({ world, member }) => world.record(member).contact.autoDelivery ?? new Reply(200, '')),
  'PUT /mds-api/v1/member/auto-delivery': forMember(({ world, member, body }) => {
    world.record(member).contact.autoDelivery = body
    return body
  }),

  'GET /mds-api/v1/member/port-countries': () => PORT_COUNTRIES,
  'POST /g2mext/getQuote': ({ world, body, address }) => {
    const port = PORT_COUNTRIES.flatMap(({ portCities }) => portCities).find(({ portCode }) => portCode === body.destinationPortCode)
    // Nobody goes to Lithuania.
    if (!port || body.destinationIso3CountryCode === 'LTU') return []
    // Each shipper counts for himself.
    const number = world.newId()
    // The quotes rise by 140 from one shipper to the next: 1190.5, 1330.5 and 1470.5.
    return SHIPPERS.map((providerName, index) => {
      const clientRefId = index ? `Q-${number}` : number
      // The reference and the address to return to travel in the link; URLSearchParams encodes
      // them.
      const page = new URLSearchParams({ shipper: providerName, ref: String(clientRefId), back: String(body.mobileDomainUrl) })
      return {
        providerName, providerCode: providerName.toUpperCase(), clientRefId, destinationPortName: port.portName, totalQT: 1190.5 + index * 140,
        transactionUrl: `http://${address}/outside/shipper?${page}`,
      }
    })
  },
  'POST /mds-api/v1/member/store-quote': forMember(({ world, body }) => {
    // Stored as text because the return page gets its reference from a query, while the first
    // shipper's may arrive as a number.
    world.shipments.set(String(body.clientRefId), 'INITIATED')
    return {}
  }),
}

/** Deliveries to businesses in the United States. */
export const domesticDeliveryRoutes: Routes = {
  'GET /mds-api/v1/member/delivery-address': forMember(({ world, member }) => world.record(member).businessAddresses),
  'POST /mds-api/v1/member/delivery-address': forMember(({ world, member, body }) => {
    const { businessAddresses } = world.record(member)
    // Who writes "Street" in full is offered the short form.
    const suggestedAddress = { ...body, addressLine1: String(body.addressLine1).replace(/\bstreet\b/i, 'ST') }
    if (!body.ignoreValidation && suggestedAddress.addressLine1 !== body.addressLine1) {
      return { addressMatched: false, originalAddress: body, suggestedAddress }
    }
    // The new id comes after the spread, so it replaces one that the request may carry. The
    // instructions route finds the address by it.
    const saved = { ...body, zip1: body.zipCode, communicationId: world.newId() }
    businessAddresses.push(saved)
    return { addressMatched: true, updatedDeliveryAddress: saved }
  }),
  'POST /mds-api/v1/member/delivery-address-instructions': forMember(({ world, member, body }) => {
    const address = world.record(member).businessAddresses.find(({ communicationId }) => communicationId === body.communicationId)
    if (!address) throw new Refused(400, { errorId: 'NO_ADDRESS' })
    // Changes the saved address itself and merges, so details that the request leaves out survive.
    // An address without details starts from an empty object.
    address.additionalDetails = { ...(address.additionalDetails as object), ...body.additionalDetails }
    return { updatedDeliveryAddress: address }
  }),
  'POST /billing-api/v1/payment/estimate-delivery': forMember(({ body }) => {
    const price = priceDelivery(String(body.deliveryAddress?.zip1 ?? body.deliveryAddress?.zipCode ?? ''), body.lotNumber)
    return price.quoteId
      ? { successful: true, deliveryPrice: price.markupPrice, quoteId: price.quoteId }
      : { successful: false, error: { code: 'LOT_DELIVERY_UNAVAILABLE' } }
  }),
  'POST /billing-api/v1/payment/order-delivery': forMember(({ world, member, body }) => {
    const { businessDeliveries } = world.record(member)
    if (businessDeliveries.has(body.lotNumber)) return { successful: false }
    const { quoteId, deliveryPrice, deliveryAddress } = body
    // The key is the lot number as the body holds it, while the details route looks up a number,
    // so bodies must send a number and not text.
    businessDeliveries.set(body.lotNumber, { quoteId, deliveryPrice, deliveryAddress, deliveryType: 'DELIVERY', deliveryStatus: 'ORDERED' })
    return { successful: true }
  }),
  'POST /billing-api/v1/payment/cancel-delivery': forMember(({ world, member, body }) => ({
    successful: world.record(member).businessDeliveries.delete(body.lotNumber),
  })),
  'POST /billing-api/v1/payment/update-delivery-instruction': forMember(({ world, member, body }) => {
    const delivery = world.record(member).businessDeliveries.get(body.lotNumber)
    if (!delivery) return { successful: false }
    const address = delivery.deliveryAddress as Record<string, unknown>
    // Builds a new address object instead of writing into the old one; the other details of the
    // address are kept.
    delivery.deliveryAddress = { ...address, additionalDetails: { ...(address.additionalDetails as object), deliveryInstructions: body.deliveryInstructions } }
    return { successful: true }
  }),
  'GET /billing-api/v1/payment/order-delivery-details': forMember(({ world, member, query }) =>
    world.record(member).businessDeliveries.get(Number(query.get('lotNumber'))) ?? {}),
}

/** On the web site, which knows no session of the application: a shipper's page has led the member back. */
export const shippingReturnRoutes: Routes = {
  'GET /shipping/return': ({ world: { shipments }, query }) => {
    const reference = query.get('ref') ?? ''
    if (!shipments.has(reference)) throw new Refused(404, { errorId: 'NO_SHIPMENT' })
    // Any status other than 'ordered', a missing one included, counts as cancelled.
    shipments.set(reference, query.get('status') === 'ordered' ? 'ORDERED' : 'CANCELLED')
    return html('<p>Thank you.</p>')
  },
}
