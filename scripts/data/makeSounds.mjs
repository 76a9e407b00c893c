// Makes the sounds of the live auction. Change the notes below, then run
//
//     npm install --prefix scripts/data && node scripts/data/makeSounds.mjs
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { createMp3Encoder } from 'wasm-media-encoders'

const folder = 'src/features/live/sounds/files'
const RATE = 24000
const BITRATE = 32
const SCALE = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }

/** "A4" is 440 Hz. */
const frequency = (note) => 440 * 2 ** ((SCALE[note[0]] - 9 + (Number(note.slice(1)) - 4) * 12) / 12)

/** A soft bell: a few overtones that die away faster the higher they are. */
const bell = (hertz, time, length) =>
  [1, 2, 3, 4.2].reduce((sum, part, index) =>
    sum + Math.sin(2 * Math.PI * hertz * part * time) * (0.5 / (index + 1) ** 1.6) * Math.exp((-time * (3 + index * 3)) / length), 0)

/** A warm tone that swells and fades. */
const pad = (hertz, time, length) =>
  Math.sin(Math.PI * Math.min(1, time / length)) ** 0.7
  * (Math.sin(2 * Math.PI * hertz * time) + 0.4 * Math.sin(2 * Math.PI * hertz * 1.003 * time) + 0.2 * Math.sin(4 * Math.PI * hertz * time)) * 0.35

/** A knock on wood. */
const knock = (hertz, time, length) => Math.sin(2 * Math.PI * hertz * time * (1 - Math.min(0.4, time * 2))) * Math.exp((-time * 22) / length)

let noise = 1
/** Hands clapping: bursts of noise, always the same ones. */
const clap = (density, time, length) => {
  noise = (noise * 16807) % 2147483647
  const burst = (Math.sin(time * density * 7.3) * Math.sin(time * density * 3.1 + 1)) ** 2
  return (noise / 1073741823 - 1) * burst * 0.5 * Math.sin(Math.PI * Math.min(1, time / length)) ** 0.5
}

/** Notes one after the other: "A4:0.1" takes a tenth of a second before the next begins; notes joined by "+" sound together. */
function melody(voice, notes, length = 0.5, volume = 0.7) {
  let start = 0
  return notes.split(' ').flatMap((entry) => {
    const [chord, pause = '0.1'] = entry.split(':')
    const at = start
    start += Number(pause)
    return chord.split('+').map((note) => ({ voice, hertz: frequency(note), at, length, volume }))
  })
}

const CUES = {
  Applause: [{ voice: clap, hertz: 70, at: 0, length: 2, volume: 0.8 }],
  MonsterBid: melody(bell, 'C4:0.07 E4:0.07 G4:0.07 C5:0.07 E5+G5', 0.7),
  OthersBid: melody(bell, 'E5', 0.3, 0.45),
  outbid: melody(bell, 'G4:0.12 E4:0.12 C4', 0.5, 0.8),
  StartOfAuction: melody(bell, 'G4:0.16 C5:0.16 E5:0.16 G5+C5', 0.9),
  TimeRunningOut: melody(knock, 'A5:0.16 A5:0.16 A5', 0.5, 0.6),
  Qarvel_Alerts_AuctionStartingCountdown: melody(knock, 'E5', 0.6, 0.6),
  Qarvel_LiveBidding_IPlaceABid_BidPlaced_1: melody(bell, 'C5:0.09 G5', 0.5, 0.8),
  Qarvel_LiveBidding_ItemSaleComplete_Sold: [...melody(knock, 'D4:0.14 D4', 1, 0.9), ...melody(bell, 'G4', 0.5, 0.4)],
  Qarvel_LiveBidding_ItemSaleComplete_ItemNotSold: melody(knock, 'D4:0.18 A3', 1.2, 0.9),
  Qarvel_BonusTime: melody(bell, 'E5:0.08 G5:0.08 E5:0.08 G5', 0.5),
  SoldWon: melody(bell, 'C5:0.11 E5:0.11 G5:0.11 C6:0.2 G5+C6', 0.9),
  SoldLost: melody(bell, 'E4:0.16 D4:0.16 C4', 0.7),
  FeaturedFerrari: melody(bell, 'A4:0.07 D5:0.07 F5:0.07 A5', 0.7),
  FeaturedLambo: melody(bell, 'A4:0.07 E5:0.07 A5:0.07 E5', 0.7),
  FeaturedMclaren: melody(bell, 'G4:0.07 D5:0.07 G5:0.07 B5', 0.7),
  FullAuction: melody(bell, 'C5+E5:0.14 D5+F5:0.14 E5+G5', 0.6),
  HighValueLot: melody(bell, 'G4+B4:0.16 D5+G5', 0.8),
  HotLot: melody(bell, 'E5:0.06 F5:0.06 G5:0.06 A5', 0.4),
  NewBidder: melody(bell, 'A5:0.06 E5', 0.3, 0.4),
  PureSale: melody(bell, 'F4:0.1 A4:0.1 C5', 0.6),
  ReleaseMinBid: melody(bell, 'C5:0.1 F5:0.1 A5', 0.6),
  RevealMinBid: melody(bell, 'F5:0.12 C5', 0.6),
  WatchItemNext: melody(bell, 'D5:0.1 D5:0.1 A5', 0.6),
  StartItem: melody(bell, 'G4:0.1 D5', 0.5, 0.5),
}

const LOOP_SECONDS = 6
const CHORDS = ['C3+G3+E4', 'A2+E3+C4', 'F2+C3+A3', 'G2+D3+B3']

/** A slow turn of four chords; the livelier the sale, the more knocks go with it. */
function background(liveliness) {
  const each = LOOP_SECONDS / CHORDS.length
  const chords = CHORDS.flatMap((chord, index) =>
    chord.split('+').map((note) => ({ voice: pad, hertz: frequency(note), at: index * each, length: each, volume: 0.3 })))
  const count = [0, 4, 8, 12, 24][liveliness]
  const beats = Array.from({ length: count }, (_, index) => ({
    voice: knock, hertz: index % 4 ? 190 : 95, at: (index * LOOP_SECONDS) / count, length: 1, volume: index % 4 ? 0.1 : 0.22,
  }))
  return [...chords, ...beats]
}

function render(notes, seconds) {
  const samples = new Float32Array(Math.ceil(seconds * RATE))
  for (const { voice, hertz, at, length, volume } of notes) {
    const first = Math.round(at * RATE)
    const last = Math.min(samples.length, Math.round((at + length) * RATE))
    for (let index = first; index < last; index += 1) {
      const time = (index - first) / RATE
      // No note may end in a click.
      samples[index] += voice(hertz, time, length) * volume * Math.min(1, (last - index) / (0.01 * RATE))
    }
  }
  return samples.map((sample) => Math.tanh(sample))
}

const encoder = await createMp3Encoder()
function write(name, notes, seconds = Math.max(...notes.map(({ at, length }) => at + length)) + 0.02) {
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: BITRATE })
  const samples = render(notes, seconds)
  const file = Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())])
  writeFileSync(`${folder}/${name}.mp3`, file)
  return file.length
}

rmSync(folder, { recursive: true, force: true })
mkdirSync(folder, { recursive: true })
const sizes = [
  ...Object.entries(CUES).map(([name, notes]) => write(name, notes)),
  ...[0, 1, 2, 3, 4].map((liveliness) => write(`BackgroundAudio${liveliness}`, background(liveliness), LOOP_SECONDS)),
]
console.log(`${sizes.length} sounds, ${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1024)} kB`)
