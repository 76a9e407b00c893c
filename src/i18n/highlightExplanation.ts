import { translator } from './translator'

/**
 * Keys of the explanations that the services send, by a sum of their words. The paragraphs bind members: one that was
 * changed in a single word has no translation, and shows as it was sent.
 */
const KEYS: Readonly<Record<string, string | undefined>> = {
  '161jmn3': 'highlight.run-and-drive',
  '1g94t12': 'highlight.engine-start',
  nqu5y4: 'highlight.non-operational',
  '1ju4tp2': 'highlight.start-not-verified',
  '1waqhcx': 'highlight.offsite-sales',
  '62kxs8': 'highlight.offsite-sales-lx2',
  t66v0r: 'highlight.enhanced-vehicles',
  '132ylcz': 'highlight.owner-retained',
  '113x0z6': 'highlight.featured',
  dna5w9: 'highlight.additional-information',
  '1n7iiw9': 'highlight.hybrid-or-electric',
  fzas1n: 'highlight.donation',
  '12ajrad': 'highlight.flood',
  wergo: 'highlight.condition-report',
  tq8b1u: 'highlight.wreckhaven',
  '1fooyms': 'highlight.vyrda',
  '14zvy14': 'highlight.open-to-everybody',
}

const plain = (text: string) => text.replace(/&quot;?/g, '"').replace(/<br ?\/?>/gi, '\n').replace(/<[^>]+>/g, '').trim()

/** The same paragraph arrives with other quotation marks, blanks and line breaks. */
const words = (text: string) => text.replace(/[“”]/g, '"').replaceAll('’', "'").replace(/\s+/g, ' ').toLowerCase()

const sumOf = (text: string) =>
  ([...text].reduce((sum, letter) => (Math.imul(sum, 31) + letter.codePointAt(0)!) | 0, 0) >>> 0).toString(36)

/** What a lot's highlight means, in the words of the service or their translation. */
export function highlightExplanation(notes: string): string {
  const text = plain(notes)
  const key = KEYS[sumOf(words(text))] ?? ''
  const translated = translator.trServiceData(key)
  return translated === key ? text : translated
}
