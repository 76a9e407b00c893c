/*
 * Compares the step for an address with the one expected: stay on the page, change the site, or go
 * to the browser.
 */
import { expect, it } from 'vitest'
import { webSiteStep } from './webSiteStep'

const browser = (address: string) => ({ to: 'browser', address })
const site = (siteCode: string, languageCode = 'en-US') => ({ to: 'site', siteCode, languageCode })

// A site's address inside the query `next` counts for nothing, and `uk.example.test.other.test` is
// no match because the compared host ends in a slash. `ViewFullSite` has to come before `#top`.
it.each([
  ['https://m.br.example.test/lotes?q=carro', { to: 'page' }],
  ['https://uk.example.test/', site('QXVLUK')],
  ['https://UK.example.test/?languageCode=en-UK', site('QXVLUK', 'en-UK')],
  ['https://us.example.test/search', site('QXVLUS')],
  ['https://m.br.example.test/sair?next=https://uk.example.test/', { to: 'page' }],
  ['https://br.example.test/sobre', browser('https://br.example.test/sobre?ViewFullSite=true')],
  ['https://fi.example.test/x?a=1#top', browser('https://fi.example.test/x?a=1&ViewFullSite=true#top')],
  ['https://uk.example.test.other.test/', { to: 'page' }],
  ['about:blank', { to: 'page' }],
])('%s', (address, step) => {
  expect(webSiteStep(address)).toEqual(step)
})
