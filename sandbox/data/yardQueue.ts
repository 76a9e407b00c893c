import type { Member } from './members'
import { yardsOf, type Yard } from './yards'

/** A place where visitors are served; a yard has several. */
interface Gate {
  number: number
  name: string
  /** "S" for those whose state belongs to their name. */
  type: 'S' | 'Y'
  yard: Yard
  isClosed?: boolean
}

type VisitStatus = 'Open' | 'Processing' | 'Completed' | 'Cancelled' | 'Closed'

export interface Visit {
  id: string
  member: Member
  gate: Gate
  status: VisitStatus
  /** How many are served first, and this one. */
  position: number
  firstName: string
  lastName: string
  phone: string
  lots: { lot_number: number; reasons: string[] }[]
  at: Date
}

const PARTS = ['', 'NORTH', 'SOUTH', 'EAST', 'WEST', 'RAIL', 'HARBOR', 'NIGHT DESK']

export const GATES: readonly Gate[] = yardsOf('QXVLUS').flatMap((yard) =>
  PARTS.map((part, index): Gate => ({
    number: yard.number * 10 + index,
    name: `${yard.name.replace(/^.. - /, '')} ${part}`.trim(),
    type: index === 1 ? 'Y' : 'S',
    yard,
    isClosed: part === 'NIGHT DESK',
  })),
)

const HOUR = 3_600_000
const STATUSES: VisitStatus[] = ['Open', 'Processing', 'Completed', 'Cancelled', 'Closed']

/** Who waits at the yards, and who has been there. */
export class YardQueue {
  private visits: Visit[] = []
  private lastId = 0

  /** Whoever has bought vehicles has fetched some. */
  fill(member: Member, lots: readonly number[], now: number): void {
    for (const [index, status] of [...STATUSES].reverse().entries()) {
      const visit = this.add({
        member, status, gate: GATES[index * PARTS.length]!, phone: '14695550101', firstName: member.firstName, lastName: member.lastName,
        lots: [{ lot_number: lots[index] ?? 0, reasons: ['PICKUP', 'PAPERS'] }],
      })
      visit.at = new Date(now - (STATUSES.length - index) * 2 * HOUR)
    }
  }

  add(visit: Omit<Visit, 'id' | 'position' | 'at'>): Visit {
    const added = { ...visit, id: `V${(this.lastId += 1)}`, position: visit.member.membership === 'PREMIER' ? 4 : 7, at: new Date() }
    this.visits.unshift(added)
    return added
  }

  /** The newest first. */
  of = (member: Member) => this.visits.filter((visit) => visit.member === member)

  find = (member: Member, id: string) => this.of(member).find((visit) => visit.id === id)

  /** Somebody is served between two looks at the queue. */
  moveUp(visit: Visit): void {
    if (visit.status === 'Processing') visit.status = 'Completed'
    if (visit.status !== 'Open') return
    if (visit.position > 1) visit.position -= 1
    else visit.status = 'Processing'
  }
}
