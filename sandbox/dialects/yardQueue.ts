/*
 * Lets a member take a place in the queue of a yard, follow it and give it up. The client picks a
 * gate from the list of yards, saves a request and gets an id, by which the summary and the
 * cancelling find the visit again. The visits live in world.queue, which all these routes share.
 * No timer moves the queue here: asking for the summary does.
 */
import { GATES, type Visit } from '../data/yardQueue'
import { forMember, Refused, type Exchange, type Routes } from '../server/exchange'

/**
 * The sequence lies in order and not in the position: PICKUP is second here but has order 1.
 */
const REASONS = [
  { code: 'PREVIEW', desc: 'Look at vehicles before the sale', order: 3 },
  { code: 'PICKUP', desc: 'Pick up a vehicle', order: 1 },
  { code: 'PAPERS', desc: 'Title or other papers', order: 2 },
  { code: 'PAY', desc: 'Pay an invoice', order: 4 },
  { code: 'BELONGINGS', desc: 'Fetch personal belongings', order: 5 },
  { code: 'OTHER', desc: 'Something else', order: 6 },
]

/**
 * Minutes for each place in the queue: position 3 means a wait of 18.
 */
const MINUTES_EACH = 6

/**
 * Sorts a copy, because sort works in place and would change the shared GATES for later requests.
 * Unless both coordinates are given, the gates keep their own order.
 */
function nearestGates({ latitude, longitude }: { latitude?: number; longitude?: number }) {
  if (latitude === undefined || longitude === undefined) return GATES
  // A straight line in degrees, which serves to compare gates and is no distance in kilometres.
  const distance = ({ yard }: (typeof GATES)[number]) => Math.hypot(yard.latitude - latitude, yard.longitude - longitude)
  return [...GATES].sort((one, other) => distance(one) - distance(other))
}

/**
 * Throws when nothing is found, so callers can use the visit without a check.
 */
function findVisit({ world, member, parameters }: Exchange & { member: Visit['member'] }): Visit {
  const visit = world.queue.find(member, parameters.id!)
  if (!visit) throw new Refused(404, { message: ['There is no such request.'] })
  return visit
}

/** The queue at the yards: whoever comes reserves a place in it. */
export const yardQueueRoutes: Routes = {
  'POST /ycs-api/v1/references/states': () => [...new Set(GATES.map(({ yard }) => yard.stateCode))].sort().map((code) => ({ code })),
  'POST /ycs-api/v1/references/reasons': () => REASONS,
  'POST /ycs-api/v1/virtual-q/closest_yard': ({ body }) => ({
    data: nearestGates(body).map(({ number, name, type, yard }) => ({
      yardNumber: number, yardName: name, yardStateCode: yard.stateCode, facilityTypeCode: type,
      yardLocation0Coordinate: yard.latitude, yardLocation1Coordinate: yard.longitude,
    })),
  }),
  'POST /ycs-api/v1/virtual-q/save-walk-in-request': forMember(({ world, member, body }) => {
    const gate = GATES.find(({ number }) => number === body.yardNumber)
    // A closed yard is told by a flag in errors, the other refusals by a text in message. An
    // unknown gate passes this line and is refused below.
    if (gate?.isClosed) throw new Refused(400, { errors: [{ yard_closed: true }], message: [] })
    const refuse = (text: string) => new Refused(400, { errors: [], message: [text] })
    if (!gate) throw refuse('There is no such yard.')
    // Digits only, 8 to 15 of them: 5550100123 passes, a number with a plus sign or blanks does
    // not.
    if (!/^\d{8,15}$/.test(body.phoneNumber)) throw refuse('The phone number is not valid.')
    if (body.requestAttributes?.member_request_id !== member.email) throw refuse('The request names another member.')
    const { firstName, lastName, phoneNumber, lots } = body
    // Lot numbers arrive as text and are stored as numbers; text that is no number becomes 0. The
    // reasons of each lot are kept.
    const visit = world.queue.add({
      member, gate, status: 'Open', firstName, lastName, phone: phoneNumber,
      lots: lots.map((lot: { lot_number: string; reasons: string[] }) => ({ ...lot, lot_number: Number(lot.lot_number) || 0 })),
    })
    return { data: { uniqId: visit.id } }
  }),
  'GET /ycs-api/v1/virtual-q/request-summary/:id': forMember((exchange) => {
    const visit = findVisit(exchange)
    // This has to come before the fields are read out below, or the answer would show the place
    // from before the move.
    exchange.world.queue.moveUp(visit)
    const { id, firstName, lastName, phone, gate, status, position, lots, member } = visit
    // Some yards do not count.
    const isCounted = gate.type === 'S' && status === 'Open'
    // Position and wait are sent in any case; the two show flags tell the reader whether they
    // count.
    return {
      data: {
        uniqId: id, firstName, lastName, phoneNumber: phone, facilityId: gate.number, requestStatus: status,
        userTypeCd: member.membership === 'PREMIER' ? 'PMRMBR' : 'MBR',
        showPosition: isCounted, position, showWaitTime: isCounted, waitTime: position * MINUTES_EACH, requestDetails: lots,
      },
    }
  }),
  'PUT /ycs-api/v1/virtual-q/cancel-walk-in-request/:id': forMember((exchange) => {
    const visit = findVisit(exchange)
    // A second attempt to cancel is refused too, as the status is then no longer Open.
    if (visit.status !== 'Open') throw new Refused(400, { errors: [], message: ['Only who still waits can leave the queue.'] })
    visit.status = 'Cancelled'
    return {}
  }),
  'GET /ycs-api/v1/virtual-q/member/:email': forMember(({ world, member, parameters }) => {
    if (parameters.email !== member.email) throw new Refused(403, { message: ['These are the requests of another member.'] })
    // The time is moved back by eight hours before it is written: 20:00 UTC is sent as 12:00.
    return {
      data: world.queue.of(member).map(({ id, status, gate: { yard }, at }) => ({
        uniqId: id,
        requestStatus: status,
        address: { addressLine1: yard.street, addressLine2: null, addressLine3: null, city: yard.city, state: yard.stateCode },
        // The service tells the time of its own zone.
        checkInTime: new Date(at.getTime() - 8 * 3_600_000).toISOString(),
      })),
    }
  }),
}
