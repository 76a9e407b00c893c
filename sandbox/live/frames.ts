import type { Member } from '../data/members'

export interface EventFrame {
  type: 'event'
  /** Missing in what is for one buyer alone. */
  channel?: string
  tag: string
  /** A JSON text. */
  data: string
  dictionary: { sale: string; seq?: number; age?: number }
}

export type ServerFrame =
  | EventFrame
  | { type: 'open' | 'refused' | 'beat' }
  | { type: 'joined'; channel: string; gap?: true }
  | { type: 'sent'; id: unknown }

/** One connection to the live auctions. */
export interface Line {
  /** Nobody for guests, and for members whose account may only watch. */
  member: Member | null
  isInactive: boolean
  send(frame: ServerFrame): void
  /** Nothing reaches the other end any more, though the connection stands. */
  silence(): void
  close(): void
}
