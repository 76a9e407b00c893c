/*
 * Sorts the same names in three languages, each with Intl and without it.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['en-US', 'Åland Albania Ñandú nube Nubes'],
  ['de-es', 'Åland Albania nube Nubes Ñandú'],
  ['fi', 'Albania Ñandú nube Nubes Åland'],
])('names in the order of %s, also in an engine without a collator', async (language, ordered) => {
  for (const engine of [Intl, undefined]) {
    vi.stubGlobal('Intl', engine)
    // Comparers are cached inside the module; without the reset the second round would reuse the
    // collator of the first. Both modules are imported afterwards, so they share one translator.
    vi.resetModules()
    const { compareNames } = await import('./compareNames')
    const { translator } = await import('./translator')
    translator.setLanguage(language)
    expect(['Nubes', 'nube', 'Ñandú', 'Albania', 'Åland'].sort(compareNames).join(' ')).toBe(ordered)
  }
})
