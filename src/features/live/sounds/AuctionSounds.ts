import type { Sound, SoundOptions } from '../../../platform/sound'
import { BACKGROUND_LOOPS, type CueName, type SoundName } from './soundNames'

const HIGHEST = 25
/** So many points of liveliness for each louder background. */
const BAND = 5
const CALMS_EVERY = 3000

/** Opens a sound of the language's own pack, or the built-in one. */
export type OpenSound = (name: SoundName, options: SoundOptions) => Sound

export interface SaleSounds {
  /** Over whatever sounds already. */
  play(name: CueName): void
  /** Ends the sound before it, and is heard over a lower background. */
  playAlone(name: CueName): void
  hush(): void
  /** Points that make the background livelier; time takes them back. */
  enliven(points: number): void
  setMuted(isMuted: boolean): void
  close(): void
}

/** What a live sale sounds like: short cues over a background that follows how lively the bidding is. */
export class AuctionSounds implements SaleSounds {
  private readonly opened = new Map<SoundName, Sound>()
  private points = 0
  private isMuted = false
  private current: CueName | undefined
  private background: SoundName | undefined
  private calming: ReturnType<typeof setInterval> | undefined

  constructor(private readonly openSound: OpenSound) {}

  private sound(name: SoundName, options: SoundOptions = {}): Sound {
    const known = this.opened.get(name)
    if (known) return known
    const sound = this.openSound(name, options)
    this.opened.set(name, sound)
    return sound
  }

  play(name: CueName): void {
    if (!this.isMuted) this.sound(name, { onEnd: () => this.end(name) }).play()
  }

  playAlone(name: CueName): void {
    this.hush()
    if (this.isMuted) return
    this.current = name
    this.setBackgroundVolume(0.5)
    this.play(name)
  }

  private end(name: CueName): void {
    if (name !== this.current) return
    this.current = undefined
    this.setBackgroundVolume(1)
  }

  hush(): void {
    if (!this.current) return
    this.sound(this.current).stop()
    this.end(this.current)
  }

  private setBackgroundVolume(volume: number): void {
    if (this.background) this.sound(this.background).setVolume(this.isMuted ? 0 : volume)
  }

  enliven(points: number): void {
    this.calming ??= setInterval(() => this.enliven(-1), CALMS_EVERY)
    this.points = Math.max(0, Math.min(HIGHEST, this.points + points))
    const next = BACKGROUND_LOOPS[Math.min(BACKGROUND_LOOPS.length - 1, Math.floor(this.points / BAND))]
    if (next === this.background || this.isMuted) return
    if (this.background) this.sound(this.background).stop()
    this.background = next
    this.sound(next, { isLoop: true }).play()
    this.setBackgroundVolume(this.current ? 0.5 : 1)
  }

  setMuted(isMuted: boolean): void {
    this.isMuted = isMuted
    if (!isMuted) return this.enliven(0)
    this.hush()
    if (this.background) this.sound(this.background).stop()
    this.background = undefined
  }

  close(): void {
    clearInterval(this.calming)
    for (const sound of this.opened.values()) sound.release()
    this.opened.clear()
  }
}
