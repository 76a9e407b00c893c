import type { TextKey } from './textKey'
import { translator } from './translator'

/** A text with its "#{gaps}" filled in. */
export const fillText = (key: TextKey, values: Record<string, string | number>): string =>
  Object.entries(values).reduce((text, [gap, value]) => text.replaceAll(`#{${gap}}`, () => String(value)), translator.translate(key))
