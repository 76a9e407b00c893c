import type { SaleEffect } from '../sale/saleState'
import type { SaleSounds } from './AuctionSounds'
import type { CueName } from './soundNames'

/**
 * Makes heard what the messages of one frame ask for. Of cues that cut each other off only the last would be heard, and
 * the same one twice at once is one: a busy sale has no time to start them all.
 */
export function playCues(effects: readonly SaleEffect[], sounds: SaleSounds): void {
  const cues = new Set<CueName>()
  let alone: CueName | undefined
  let isHushed = false
  let points = 0
  for (const effect of effects) {
    if (effect.kind === 'hush') {
      isHushed = true
      alone = undefined
    }
    if (effect.kind !== 'sound') continue
    points += effect.intensity ?? 0
    if (effect.isAlone) alone = effect.name
    else cues.add(effect.name)
  }
  if (points) sounds.enliven(points)
  if (isHushed) sounds.hush()
  for (const name of cues) sounds.play(name)
  if (alone) sounds.playAlone(alone)
}
