import { translator } from './translator'

type NamesKey =
  | 'dates.months' | 'dates.monthsInDate' | 'dates.shortMonths' | 'dates.weekdays' | 'dates.shortWeekdays' | 'dates.countdownUnits'
  | 'dates.dayHalves'

const lists = new Map<string, readonly string[]>()

/**
 * Names in the current language, in their order; weekdays begin with Sunday. Months have two forms: `dates.months` stand
 * in headings ("Styczeń"), `dates.monthsInDate` beside a day ("5 stycznia"). Lists write thousands of times at once, so
 * each text is taken apart only once.
 */
export function dateNames(key: NamesKey): readonly string[] {
  const text = translator.translate(key)
  let names = lists.get(text)
  if (!names) lists.set(text, (names = text.split(' ')))
  return names
}
