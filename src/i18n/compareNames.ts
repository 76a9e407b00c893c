import { languageRegistry } from './languageRegistry'
import { translator } from './translator'

type Compare = (one: string, other: string) => number

const comparers = new Map<string, Compare>()

/** A collator is kept for each language: to find its rules for every pair of names takes far longer than to compare. */
function createComparer(code: string): Compare {
  const language = languageRegistry.getLanguage(code)
  const options = { sensitivity: 'accent' } as const
  // Not every engine of a phone has one.
  if (typeof Intl === 'undefined' || !Intl.Collator) return (one, other) => one.localeCompare(other, language, options)
  return new Intl.Collator(language, options).compare
}

/** Puts names in the order that readers of the current language expect; capitals make no difference. */
export function compareNames(one = '', other = ''): number {
  const code = translator.currentLanguage()
  let compare = comparers.get(code)
  if (!compare) comparers.set(code, (compare = createComparer(code)))
  return compare(one, other)
}
