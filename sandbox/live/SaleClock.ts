/** Time of one sale: it stands while nobody watches, and runs faster or slower than that of the day. */
export class SaleClock {
  private elapsed = 0
  private runsSince: number | null = null
  private pace = 1

  now = (): number => this.elapsed + (this.runsSince === null ? 0 : (Date.now() - this.runsSince) * this.pace)

  get speed(): number {
    return this.pace
  }

  set speed(speed: number) {
    this.elapsed = this.now()
    if (this.runsSince !== null) this.runsSince = Date.now()
    this.pace = speed
  }

  run(): void {
    this.runsSince ??= Date.now()
  }

  stand(): void {
    this.elapsed = this.now()
    this.runsSince = null
  }
}
