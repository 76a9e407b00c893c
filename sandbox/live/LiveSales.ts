import type { Member } from '../data/members'
import type { Site } from '../data/sites'
import type { World } from '../data/world'
import { LiveSale, SALE_CONTROLS, saleKey, type SaleControl } from './LiveSale'
import type { Line } from './frames'

/** All sales that somebody has watched since the data was laid out, and who may bid there. */
export class LiveSales {
  private running = new Map<string, LiveSale>()
  private lines = new Map<string, Line>()

  constructor(private readonly world: World) {}

  /** Tokens of another run, or of data that was reset since, are nobody's. */
  private get seal() {
    return this.world.started.toString(36)
  }

  buyerToken = (member: Member) => `buyer${member.number}t${this.seal}`
  sessionToken = (member: Member | null) => (member ? `session${member.number}t${this.seal}` : 'ANONYMOUS')

  /** Undefined for a token that does not count any more, null for a guest. */
  buyerOf(token: unknown): Member | null | undefined {
    if (token === 'ANONYMOUS' || token === 'GUEST') return null
    const [, number, seal] = /^(?:buyer|session)(\d+)t(\w+)$/.exec(String(token)) ?? []
    return seal === this.seal ? this.world.members.find((member) => member.number === Number(number)) : undefined
  }

  find(key: string): LiveSale | undefined {
    const running = this.running.get(key)
    if (running) return running
    const sale = this.world.sales.find((entry) => saleKey(entry) === key && entry.start.getTime() <= Date.now())
    if (!sale || !this.world.lotsOf(sale.site).some((lot) => lot.sale === sale && !lot.outcome)) return undefined
    const live = new LiveSale(this.world, sale, () => {
      this.running.delete(key)
      for (const lot of this.world.lotsOf(sale.site)) if (lot.sale === sale && !lot.outcome) this.world.withdraw(lot)
      this.world.openNextSale(sale)
    })
    this.running.set(key, live)
    return live
  }

  /** A buyer's older line is closed first, so that no late bid slips in. */
  open(session: string, line: Line): void {
    this.lines.get(session)?.close()
    this.lines.set(session, line)
  }

  leave(session: string, line: Line): void {
    if (this.lines.get(session) === line) this.lines.delete(session)
    for (const sale of this.running.values()) sale.leave(line)
  }

  private ofSite(site: Site): LiveSale | undefined {
    const watched = [...this.running.values()].find(({ sale }) => sale.site === site)
    const first = this.world.lotsOf(site).find((lot) => this.world.stateOf(lot) === 'live')
    return watched ?? (first && this.find(saleKey(first.sale!)))
  }

  /** What a test asks for: `event` makes something happen in the site's sale, `speed` sets its pace (0 stops it). */
  control(site: Site, { event, speed, lot }: { event?: string; speed?: number; lot?: number }): boolean {
    const sale = this.ofSite(site)
    const isKnown = event === undefined || SALE_CONTROLS.includes(event as SaleControl)
    if (!sale || !isKnown || (speed !== undefined && !(speed >= 0 && speed <= 100))) return false
    if (speed !== undefined) sale.setSpeed(speed)
    if (event) sale.control(event as SaleControl, lot)
    return true
  }

  stop(): void {
    for (const sale of this.running.values()) sale.stop()
    for (const line of this.lines.values()) line.close()
  }
}
