import type { Sound, SoundOptions } from '../../../platform/sound'
import { BACKGROUND_LOOPS, type CueName, type SoundName } from './soundNames'

const HIGHEST = 25
/** So many points of liveliness for each louder background. */
const BAND = 5
const CALMS_EVERY = 3000

/** Opens a sound of the language's own pack, or the built-in one. */
type OpenSound = (name: SoundName, options: SoundOptions) => Sound

/** The background and the short cues are switched apart: without the music one still hears that one is outbid. */
export interface Audible {
  music: boolean
  cues: boolean
}

export interface SaleSounds {
  /** Over whatever sounds already. */
  play(name: CueName): void
  /** Ends the sound before it, and is heard over a lower background. */
  playAlone(name: CueName): void
  hush(): void
  /** Points that make the background livelier; time takes them back. */
  enliven(points: number): void
  setAudible(audible: Audible): void
  close(): void
}

/** What a live sale sounds like: short cues over a background that follows how lively the bidding is. */
export class AuctionSounds implements SaleSounds {
  private readonly opened = new Map<SoundName, Sound>()
  private points = 0
  private audible: Audible = { music: true, cues: true }
  private current: CueName | undefined
  private background: SoundName | undefined
  /** Of the background. */
  private volume: number | undefined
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
    if (this.audible.cues) this.sound(name, { onEnd: () => this.end(name) }).play()
  }

  playAlone(name: CueName): void {
    if (!this.audible.cues) return this.hush()
    // One that sounds already begins anew by itself.
    if (this.current && this.current !== name) this.sound(this.current).stop()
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
    if (this.background && volume !== this.volume) this.sound(this.background).setVolume(volume)
    this.volume = volume
  }

  enliven(points: number): void {
    this.calming ??= setInterval(() => this.enliven(-1), CALMS_EVERY)
    this.points = Math.max(0, Math.min(HIGHEST, this.points + points))
    const next = BACKGROUND_LOOPS[Math.min(BACKGROUND_LOOPS.length - 1, Math.floor(this.points / BAND))]
    if (next === this.background || !this.audible.music) return
    if (this.background) this.sound(this.background).stop()
    this.background = next
    this.sound(next, { isLoop: true }).play()
    this.volume = undefined
    this.setBackgroundVolume(this.current ? 0.5 : 1)
  }

  setAudible(audible: Audible): void {
    this.audible = audible
    if (!audible.cues) this.hush()
    if (audible.music) return this.enliven(0)
    if (this.background) this.sound(this.background).stop()
    this.background = undefined
  }

  close(): void {
    clearInterval(this.calming)
    for (const sound of this.opened.values()) sound.release()
    this.opened.clear()
  }
}
