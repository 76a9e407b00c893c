import { characterSets } from './characterSets'

/** A real day written as day, month and year in eight digits. */
function readDate(text: string): Date | undefined {
  const found = /^(\d\d)(\d\d)(\d{4})$/.exec(text)
  if (!found) return undefined
  const [day, month, year] = found.slice(1).map(Number)
  const date = new Date(year, month - 1, day)
  return date.getMonth() === month - 1 && date.getFullYear() === year ? date : undefined
}

const fits = (pattern: RegExp) => (value: unknown) => pattern.test(String(value ?? ''))

/** Checks of single values; the letters of codes are those of the English alphabet. */
export const validators = {
  validateEmail: fits(
    /^([^<>()[\],;:.\\\s@"]+(\.[^<>()[\],;:.\\\s@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z\d-]+\.)+[a-zA-Z]{2,})$/,
  ),
  validateZipCode: fits(/^[a-zA-Z\d\s-]+$/),
  validateZipCodeUK: fits(/^[\w\s-]+$/),
  /** A name; with a comma before "Jr." */
  validateLetters: (name: string) => !!name && characterSets.name.test(name.replaceAll(',', '')),
  validateAlphaNumeric: fits(/^[a-zA-Z\d]+$/),
  validateAlphaNumericWithSpace: fits(/^[a-zA-Z\d\s]+$/),
  validateNumbers: fits(/^\d+$/),
  validateInteger: fits(/^\d+$/),

  /** True for a text that is too long. */
  validateMaxLength: (value: string, length: number) => value.length > length,
  /** True for a text that is too short. */
  validateMinLength: (value: string, length: number) => value.length < length,
  validateMatch: (value: string, other: string) => value.toLowerCase() === other.toLowerCase(),

  /** The shape of a Finnish personal code; its check character is left to the service. */
  validateFinlandSSN: fits(/^\d{6}[-A]\d{3}[a-zA-Z\d ,.'-]$/),
  validateDate: (text: string) => !!readDate(text),
  /** Of age today; a text that is no date is the business of `validateDate`. */
  validateAge(birthDate: string, today = new Date()) {
    const born = readDate(birthDate)
    return !born || new Date(born.getFullYear() + 18, born.getMonth(), born.getDate()) <= today
  },
}
