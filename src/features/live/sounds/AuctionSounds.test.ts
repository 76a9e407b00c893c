/*
 * Runs `AuctionSounds` on fake sounds, with music and cues switched off in turn.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { SoundName } from './soundNames'
import { AuctionSounds } from './AuctionSounds'

const heard: SoundName[] = []
/**
 * `play` adds a name and `stop` takes it out, so `heard` lists what sounds now.
 */
const sounds = new AuctionSounds((name) => ({
  play: () => void heard.push(name), stop: () => void heard.splice(heard.indexOf(name), 1), setVolume: vi.fn(), release: vi.fn(),
}))
afterEach(() => sounds.close())

test('whoever turns the music off still hears that he is outbid, and the other way round', () => {
  sounds.enliven(0)
  expect(heard).toEqual(['BackgroundAudio0'])
  sounds.setAudible({ music: false, cues: true })
  sounds.enliven(8)
  sounds.playAlone('outbid')
  expect(heard).toEqual(['outbid'])
  // The 8 points counted while the music was off now choose loop 1, as 8 / 5 rounds down to 1.
  sounds.setAudible({ music: true, cues: false })
  sounds.play('NewBidder')
  expect(heard).toEqual(['BackgroundAudio1'])
})
