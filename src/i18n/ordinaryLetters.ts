/** Written in capitals in ordinary letters too: makes, and the short forms of services and translations. */
const ALWAYS_CAPITALS = new Set(
  ['MINI', 'SEAT', 'VIN', 'SUV', 'ATV', 'USA', 'AWD', 'FWD', 'RWD', 'LPG', 'ZB', 'II', 'CNG', 'RV', 'ID', 'VAT', 'VUS', 'VTT', 'VR', 'GPL', 'GLP', 'CC', 'KW', 'PHEV'],
)

/** Times of day end in the name of their zone, amounts may begin with that of their currency. */
const HOLDS_CODE = /\d:\d\d|^\u2068?\p{Lu}{3}\s\d/u

/** Among two and three letters most are codes ("SE", "GTI"); these are words. */
const SHORT_WORDS = new Set(
  ['CAB', 'CAR', 'VAN', 'BUS', 'EXT', 'DAY', 'BIG', 'ALL', 'ONE', 'SEA', 'RAY', 'DOO', 'SKY', 'PRO', 'MAX', 'POP', 'CAN', 'AM', 'FE', 'KA', 'UP', 'KIA', 'RIO', 'FIT', 'GEO', 'ION', 'VUE', 'ZOE', 'EOS', 'FOX', 'ROC'],
)

/** "FLHTCU" has its vowel too late to be spoken. */
const SPEAKABLE = /^(SCH)?[^AEIOUYÄÖÜÅÉ]{0,3}[AEIOUYÄÖÜÅÉ]/

const capitalised = (word: string) => word[0] + word.slice(1).toLowerCase()

/** Rewrites the words that stand wholly in capitals; "F150" and "XL1200" are no words. */
const rewrite = (text: string, change: (word: string, isFirst: boolean) => string) => {
  let isFirst = true
  return text.replace(/[\p{L}\p{N}]+/gu, (word) => {
    const isWord = /^\p{Lu}{2,}$/u.test(word) && !ALWAYS_CAPITALS.has(word)
    const changed = isWord ? change(word, isFirst) : word
    isFirst = false
    return changed
  })
}

/** "XDRIVE", "XDRIVE40I": the maker's name of a drive begins small, with its engine behind it. */
const DRIVE = /\b([esx])drive(\d+[a-z]*)?\b/gi
const driveName = (_: string, kind: string, engine = '') => `${kind.toLowerCase()}Drive${engine.toLowerCase()}`

/** "HYUNDAI I30", "BMW I4": these makes begin such names small, others ("INFINITI I35") do not. */
const SMALL_I = /\b(Hyundai|BMW) I(?=\d)/g

/** "CA - ", as it stands before the name of a yard and the kind of a title; a star marks a yard that only a sale has. */
const STATE = /^\*?\p{Lu}{2,3} - /u

const behindState = (text: string, change: (rest: string) => string) => {
  const state = STATE.exec(text)?.[0] ?? ''
  return state + change(text.slice(state.length))
}

/** The services write their data in capitals; people read ordinary letters faster. */
export const ordinaryLetters = {
  /** What stands in the middle of a sentence too, and begins small there. */
  heading: (text: string) => text.charAt(0).toUpperCase() + text.slice(1),

  /** "2014 NISSAN ROGUE SL", "HARLEY-DAVIDSON FLHX": what is short or cannot be spoken is a code, or a make written so. */
  vehicle: (text?: string) =>
    rewrite(text ?? '', (word) => ((word.length > 3 && SPEAKABLE.test(word)) || SHORT_WORDS.has(word) ? capitalised(word) : word)).replace(DRIVE, driveName).replace(SMALL_I, '$1 i'),

  /** "CA - LOS ANGELES" */
  place: (text?: string | null) => behindState(text ?? '', (name) => rewrite(name, capitalised)),

  /** "CA - LOS ANGELES" where its state is told anyway. */
  yard: (text: string) => ordinaryLetters.place(text).replace(STATE, ''),

  /** "AZ - SALVAGE TITLE", "REAR END"; what holds small letters was written by somebody who chose its capitals. */
  phrase: (text: string) =>
    text !== text.toUpperCase() || HOLDS_CODE.test(text)
      ? text
      : behindState(text, (words) => rewrite(words, (word, isFirst) => (isFirst ? capitalised(word) : word.toLowerCase()))),
}
