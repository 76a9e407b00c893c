import { fillGaps } from './fillText'
import { languageRegistry } from './languageRegistry'
import { numberFormat } from './numberFormat'
import type { CountedText, TextKey } from './textKey'
import { translator } from './translator'

type Rule = (count: number) => number

const isFew = (count: number) => count % 10 >= 2 && count % 10 <= 4 && (count % 100 < 12 || count % 100 > 14)

/** Which form of a text a number takes. Not every engine of a phone knows it by itself. */
const RULES: Record<string, Rule | undefined> = {
  ar: (count) => (count === 1 ? 0 : count === 2 ? 1 : count % 100 >= 3 && count % 100 <= 10 ? 2 : count % 100 > 10 ? 3 : 4),
  fr: (count) => (count < 2 ? 0 : 1),
  hi: (count) => (count <= 1 ? 0 : 1),
  pl: (count) => (count === 1 ? 0 : isFew(count) ? 1 : 2),
  ro: (count) => (count === 1 ? 0 : count === 0 || (count % 100 > 0 && count % 100 < 20) ? 1 : 2),
  ru: (count) => (count % 10 === 1 && count % 100 !== 11 ? 0 : isFew(count) ? 1 : 2),
}
const ONE_OR_MORE: Rule = (count) => (count === 1 ? 0 : 1)

/** Of "pojazd|pojazdy|pojazdów" the form that a number takes in a language. */
function formFor(count: number, text: string, language: string): string {
  const forms = text.split('|')
  const rule = RULES[language] ?? ONE_OR_MORE
  return forms[Math.min(rule(count), forms.length - 1)]
}

const ownLanguage = () => languageRegistry.getLanguage(translator.currentLanguage())

/** The same for a unit that is translated already: some languages have no short form of it that serves every figure. */
export const countedUnit = (unit: string, figure: number): string => formFor(Math.floor(figure), unit, ownLanguage())

/**
 * What is counted, in the form that its number asks for: "pojazd|pojazdy|pojazdów". A text without a gap stands behind the
 * number, "24 pojazdy"; in others it fills "#{count}".
 */
export function countText(key: CountedText, count: number, values: Record<string, string | number> = {}): string {
  const text = translator.translate(key as TextKey)
  // What has no translation yet is English, and counts like it.
  const form = formFor(count, text, translator.says(key) ? ownLanguage() : 'en')
  const number = numberFormat.formatCount(count)
  return text.includes('{') ? fillGaps(form, { count: number, ...values }) : `${number}\u00a0${form.trim()}`
}
