import type { TextKey } from './textKey'
import { translator } from './translator'

export const fillGaps = (text: string, values: Record<string, string | number>): string =>
  Object.entries(values).reduce((filled, [gap, value]) => filled.replaceAll(`#{${gap}}`, () => String(value)), text)

/** A text with its "#{gaps}" filled in. */
export const fillText = (key: TextKey, values: Record<string, string | number>): string => fillGaps(translator.translate(key), values)

/** A text in its pieces, "#{gaps}" among them, in whatever order a language has them. */
export const piecesOf = (text: string): string[] => text.split(/(#\{\w+\})/).filter(Boolean)
