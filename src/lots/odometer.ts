import { countedUnit } from '../i18n/countText'
import { i18n } from '../i18n/i18n'
import { ordinaryLetters } from '../i18n/ordinaryLetters'
import type { SiteDefinition } from '../site/siteDefinition'

interface Odometer {
  reading?: number | string | null
  unit?: string | null
  /** Whether the figure can be trusted, in the word or the letter of the service. */
  trust?: string | null
}

/** Named after the texts that explain it. */
type Trust = 'actual' | 'notActual' | 'exempt' | 'mechLimit'

const TRUSTS: Record<string, { word: string; text: Trust } | undefined> = {
  A: { word: 'ACTUAL', text: 'actual' },
  N: { word: 'NOT ACTUAL', text: 'notActual' },
  E: { word: 'EXEMPT', text: 'exempt' },
  M: { word: 'EXCEEDS MECHANICAL LIMITS', text: 'mechLimit' },
}

const trustOf = (sent: string) => TRUSTS[sent.toUpperCase()] ?? Object.values(TRUSTS).find((trust) => trust!.word === sent.toUpperCase())

const wordsOf = (sent: string) => ordinaryLetters.phrase(i18n.trServiceData(sent))

interface OdometerText {
  /** "45,120 mi", or why there is no figure. */
  distance: string
  /** "actual", where the site tells it. */
  trust?: string
  /** Names the texts that explain the trust. */
  explanation?: Trust
}

/** How far a vehicle has gone; undefined where nobody knows. */
export function odometer({ reading, unit, trust }: Odometer, site: Pick<SiteDefinition, 'zeroIsUnknown' | 'odometerWithoutUnit' | 'isGlobalStack'>): OdometerText | undefined {
  const figure = typeof reading === 'string' ? parseFloat(reading) : reading
  const isKnown = figure !== null && figure !== undefined && figure >= 0
  const known = trustOf(trust ?? '')
  // Nobody reads a meter that does not count, and then that is the news.
  if (!isKnown) return known && known !== TRUSTS.A ? { distance: wordsOf(known.word), explanation: known.text } : undefined
  if (!figure && site.zeroIsUnknown) return undefined
  if (site.odometerWithoutUnit) return { distance: i18n.formatCount(figure) }
  const distance = `${i18n.formatCount(figure)} ${countedUnit(i18n.trServiceData(unit ?? ''), figure)}`.trim()
  if (!trust || (site.isGlobalStack && known === TRUSTS.A)) return { distance }
  const words = wordsOf(known?.word ?? trust)
  // Behind the figure it goes on small; German nouns further on keep their capitals.
  return { distance, trust: words.charAt(0).toLowerCase() + words.slice(1), explanation: known?.text }
}
