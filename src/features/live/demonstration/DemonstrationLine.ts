/*
 * Plays a fixed script of events to the listener behind the same interface as AuctionLine, one
 * timer leading to the next until the script ends or close clears it.
 */
import type { LineListener, LineState, SaleLine } from '../connection/AuctionLine'
import type { ScriptEntry } from './demonstrationScript'

/** Plays a sale that needs no connection. Nobody takes bids there. */
export class DemonstrationLine implements SaleLine {
  state: LineState = 'closed'
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly script: readonly ScriptEntry[], private readonly listener: LineListener) {}

  start(): void {
    this.state = 'open'
    this.listener.onState('open')
    this.play(0)
  }

  /**
   * Needs an entry at this position, so the script must not be empty. The nextAfter of the last
   * entry is not used.
   */
  private play(position: number): void {
    const { event, nextAfter } = this.script[position]!
    this.listener.onEvent(event)
    if (position + 1 < this.script.length) this.timer = setTimeout(() => this.play(position + 1), nextAfter)
  }

  close(): void {
    clearTimeout(this.timer)
    this.state = 'closed'
    this.listener.onState('closed')
  }

  goAway() {}
  comeBack() {}
  send = () => undefined
}
