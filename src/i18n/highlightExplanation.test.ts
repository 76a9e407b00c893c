/*
 * Sends each English highlight paragraph in several spellings and expects its German translation,
 * then covers an unknown paragraph and English itself. The site is set up and German loaded before
 * the language is switched.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { highlightExplanation } from './highlightExplanation'
import { holdTogether } from './holdTogether'
import { i18n } from './i18n'
import german from './tables/services-de.json'
import english from './tables/services-us-en.json'

const paragraphs = Object.entries(english).filter(([key]) => key.startsWith('highlight.'))

test('explanations of highlights are found however the services write them', async () => {
  i18n.init(siteRegistry.siteCodes.GERMANY)
  await i18n.loadLanguage('de-de')
  i18n.setLanguage('de-de')
  const translations: Record<string, string> = german
  for (const [key, text] of paragraphs) {
    const marked = ` ${text.replaceAll('"', '&quot;').replaceAll('\n', '<br/>')}`
    // Case, blanks and curly apostrophes are evened out before the sum is taken, so this form
    // finds the same key.
    const squeezed = text.replace(/\s+/g, ' ').replaceAll("'", '’').toUpperCase()
    for (const sent of [text, marked, squeezed]) expect(highlightExplanation(sent)).toBe(holdTogether(translations[key]))
  }

  // No key matches, so the text itself returns, with its markup turned into characters.
  expect(highlightExplanation('The seller says &quot;new&quot;.<BR/>Ask him.')).toBe('The seller says "new".\nAsk him.')

  i18n.setLanguage('en-DE')
  expect(highlightExplanation(paragraphs[0][1])).toBe(paragraphs[0][1])
})
