/** Longer than three letters, and written in capitals all the same. */
const ALWAYS_CAPITALS = new Set(['MINI', 'SEAT', 'VIN', 'SUV', 'ATV', 'USA'])

const capitalised = (word: string) => word[0] + word.slice(1).toLocaleLowerCase()

/** Rewrites the words that stand wholly in capitals; "F150" and "XDRIVE40I" are no words. */
const rewrite = (text: string, change: (word: string, isFirst: boolean) => string) => {
  let isFirst = true
  return text.replace(/[\p{L}\p{N}]+/gu, (word) => {
    const isWord = /^\p{Lu}{2,}$/u.test(word) && !ALWAYS_CAPITALS.has(word)
    const changed = isWord ? change(word, isFirst) : word
    isFirst = false
    return changed
  })
}

/** "CA - ", as it stands before the name of a yard and the kind of a title. */
const STATE = /^\p{Lu}{2,3} - /u

const behindState = (text: string, change: (rest: string) => string) => {
  const state = STATE.exec(text)?.[0] ?? ''
  return state + change(text.slice(state.length))
}

/** The services write their data in capitals; people read ordinary letters faster. */
export const ordinaryLetters = {
  /** "2014 NISSAN ROGUE SL": short words are names of equipment, or of makes that are written so. */
  vehicle: (text: string) => rewrite(text, (word) => (word.length > 3 ? capitalised(word) : word)),

  /** "CA - LOS ANGELES" */
  place: (text: string) => behindState(text, (name) => rewrite(name, capitalised)),

  /** "CA - LOS ANGELES" where its state is told anyway. */
  yard: (text: string) => ordinaryLetters.place(text).replace(STATE, ''),

  /** "AZ - SALVAGE TITLE", "REAR END" */
  phrase: (text: string) =>
    // A time of day ends in the name of its zone.
    /\d:\d\d/.test(text) ? text : behindState(text, (words) => rewrite(words, (word, isFirst) => (isFirst ? capitalised(word) : word.toLocaleLowerCase()))),
}
