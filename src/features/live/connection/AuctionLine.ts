import type { AuctionEvent } from '../sale/parseMessage'

/** `open` only after everything that was missed has come. */
export type LineState = 'connecting' | 'open' | 'lost' | 'closed'

type ServerFrame =
  | ({ type: 'event'; channel?: string } & AuctionEvent)
  | { type: 'open' | 'refused' | 'beat' }
  | { type: 'joined'; gap?: boolean }
  | { type: 'sent'; id: number }

/** As much of a `WebSocket` as the line uses. */
export interface LineSocket {
  send(text: string): void
  close(): void
  onopen: ((event: any) => void) | null
  onmessage: ((event: any) => void) | null
  onclose: ((event: any) => void) | null
  onerror: ((event: any) => void) | null
}

interface LineOptions {
  realms: readonly string[]
  auctionKey: string
  /** A buyer's token, or "ANONYMOUS". */
  user: string
  /** Random, and the same over all reconnects: the server ends this session's older line first. */
  session: string
  connect: (address: string) => LineSocket
}

export interface LineListener {
  onState(state: LineState): void
  onEvent(event: AuctionEvent): void
  /** The server takes messages now; whoever has a name says it. */
  onEntered(): void
  /** All that was missed has come, unless there is a gap. */
  onJoined(hasGap: boolean): void
  onSent(id: number): void
  /** The token does not count any more. */
  onRefused(): void
}

/** What a sale needs of its line; a demonstration has one without a server. */
export interface SaleLine {
  readonly state: LineState
  start(): void
  /** For good. */
  close(): void
  /** Nobody can see the sale, or the device has no network: no line, and no tries, until `comeBack`. */
  goAway(): void
  comeBack(): void
  /** Gives the number under which `onSent` will tell that it has been dealt with; undefined when nothing went out. */
  send(tag: string, data: object): number | undefined
}

const SILENCE = 3000
/** A server that beats and answers nothing else is as good as gone: only a new line tells what became of a bid. */
const NO_ANSWER = 4000
/** A slow line takes longer to come about than any answer later on: each try waits longer for the next step. */
const LONGEST_PATIENCE = 15000
const JOINING = 0
const FIRST_WAIT = 500
const LONGEST_WAIT = 15000
const SPREAD = 0.3

/** The connection to one sale. It comes back by itself until it is closed, and never keeps a message for later. */
export class AuctionLine implements SaleLine {
  state: LineState = 'closed'
  private socket: LineSocket | null = null
  private attempts = 0
  private lastSeq = 0
  private caughtUpTo = 0
  private lastId = 0
  private isAway = false
  private heardAt = 0
  /** Since when an answer is missing, by the number of the message. */
  private readonly unanswered = new Map<number, number>()
  private retry: ReturnType<typeof setTimeout> | undefined
  private listening: ReturnType<typeof setInterval> | undefined

  constructor(private readonly options: LineOptions, private readonly listener: LineListener) {}

  start(): void {
    this.change('connecting')
    this.connect()
  }

  close(): void {
    this.drop()
    this.change('closed')
  }

  goAway(): void {
    if (this.state === 'closed') return
    this.isAway = true
    this.drop()
    this.change('lost')
  }

  comeBack(): void {
    if (this.state === 'closed') return
    this.isAway = false
    if (this.state !== 'lost') return
    this.attempts = 0
    this.connect()
  }

  send(tag: string, data: object): number | undefined {
    if (this.state !== 'open' && tag !== 'login') return undefined
    this.lastId += 1
    this.unanswered.set(this.lastId, Date.now())
    this.write({ type: 'send', id: this.lastId, channel: `/${this.options.auctionKey}/inbound`, tag, data: JSON.stringify(data) })
    return this.lastId
  }

  private write = (frame: object) => this.socket?.send(JSON.stringify(frame))

  private change(state: LineState): void {
    if (state === this.state) return
    this.state = state
    this.listener.onState(state)
  }

  private connect(): void {
    this.drop()
    const { realms, connect, user, session } = this.options
    const socket = connect(realms[this.attempts % realms.length]!)
    this.socket = socket
    this.heardAt = Date.now()
    this.unanswered.set(JOINING, this.heardAt)
    this.listening = setInterval(() => this.isGivenUp() && this.lose(), SILENCE / 6)
    socket.onopen = () => {
      this.unanswered.set(JOINING, Date.now())
      this.write({ type: 'open', user, session })
    }
    socket.onclose = () => this.lose()
    socket.onerror = () => this.lose()
    socket.onmessage = ({ data }) => {
      this.heardAt = Date.now()
      this.receive(JSON.parse(data))
    }
  }

  private isGivenUp(): boolean {
    const now = Date.now()
    const joiningSince = this.unanswered.get(JOINING)
    if (joiningSince !== undefined) return now - joiningSince >= Math.min(LONGEST_PATIENCE, NO_ANSWER * 2 ** this.attempts)
    return now - this.heardAt >= SILENCE || [...this.unanswered.values()].some((since) => now - since >= NO_ANSWER)
  }

  /** Whatever the old socket still says, nobody listens. */
  private drop(): void {
    clearTimeout(this.retry)
    clearInterval(this.listening)
    this.unanswered.clear()
    const { socket } = this
    this.socket = null
    if (!socket) return
    Object.assign(socket, { onopen: null, onmessage: null, onclose: null, onerror: null })
    socket.close()
  }

  private lose(): void {
    this.drop()
    this.change('lost')
    if (this.isAway || this.state !== 'lost') return
    const wait = Math.min(LONGEST_WAIT, FIRST_WAIT * 2 ** this.attempts)
    this.attempts += 1
    this.retry = setTimeout(() => this.connect(), wait * (1 - SPREAD + 2 * SPREAD * Math.random()))
  }

  private receive(frame: ServerFrame): void {
    const { listener } = this
    switch (frame.type) {
      case 'open':
        this.unanswered.set(JOINING, this.heardAt)
        this.caughtUpTo = this.lastSeq
        this.write({ type: 'join', channel: `/${this.options.auctionKey}/outbound`, after: this.lastSeq })
        return listener.onEntered()
      case 'refused':
        this.close()
        return listener.onRefused()
      case 'event':
        // What was missed may be much.
        if (this.unanswered.has(JOINING)) this.unanswered.set(JOINING, this.heardAt)
        return this.take(frame)
      case 'joined':
        this.unanswered.delete(JOINING)
        // What went out on the way was as slow as the rest.
        for (const id of this.unanswered.keys()) this.unanswered.set(id, this.heardAt)
        this.caughtUpTo = this.lastSeq
        this.attempts = 0
        this.change('open')
        return listener.onJoined(Boolean(frame.gap))
      case 'sent':
        this.unanswered.delete(frame.id)
        return listener.onSent(frame.id)
    }
  }

  /** What is missed comes in any order; after that, only what is newer counts. */
  private take({ tag, data, dictionary }: AuctionEvent): void {
    const { seq } = dictionary
    if (seq !== undefined) {
      if (seq <= this.caughtUpTo) return
      this.lastSeq = Math.max(this.lastSeq, seq)
      if (this.state === 'open') this.caughtUpTo = this.lastSeq
    }
    this.listener.onEvent({ tag, data, dictionary })
  }
}
