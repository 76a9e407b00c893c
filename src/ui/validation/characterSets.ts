/** Latin letters with any accent, also one that follows its letter. */
const LETTERS = 'a-zA-Z\u00c0-\u00d6\u00d8-\u00f6\u00f8-\u024f\u1e00-\u1eff\u0300-\u036f'

/** The second one is that of phones. */
const APOSTROPHES = "'\u2019"

const only = (characters: string) => new RegExp(`^[${LETTERS}\\s.${APOSTROPHES}${characters}-]*$`)

const ADDRESS_MARKS = ',#()/*&\u00bf\u00a1'

/** What people, companies and places are called. An empty text passes: whether it may be empty is another question. */
export const characterSets = {
  name: only(''),
  company: only(`0-9${ADDRESS_MARKS}`),
  addressLine: only(`0-9${ADDRESS_MARKS}\``),
  city: only(`${ADDRESS_MARKS}\``),
}
