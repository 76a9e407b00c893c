/** Accepted in names and addresses beside the letters of the English alphabet. */
export const EXTENDED_LETTERS = 'æéêëáâíîïóôúûýüñàèìòùżźćńłęąśäößŻŹĆĄŚĘŁÓŃÄÖÜ¿¡'

const only = (characters: string) => new RegExp(`^[a-zA-Z${EXTENDED_LETTERS}\\s${characters}]*$`)

const ADDRESS_MARKS = ",.#()'/*&\\-"

export const characterSets = {
  englishName: /^[a-zA-Z\s]*$/,
  name: only(''),
  company: only(`0-9${ADDRESS_MARKS}`),
  addressLine: only(`0-9${ADDRESS_MARKS}\``),
  city: only(`${ADDRESS_MARKS}\``),
}
