/*
 * Checks, site by site, which notices liveLotNotices gives and in what order, and how the first
 * one reads in the site's default language.
 */
import { expect, test } from 'vitest'
import { translator } from '../../../i18n/translator'
import { siteRegistry } from '../../../site/siteRegistry'
import { liveLotNotices } from './liveLotNotices'

const sites = siteRegistry.siteCodes
const links = siteRegistry.getSiteBySiteCode('QXVLUK').externalLinks!

test.each([
  ['the United States', sites.US, ['saleTerms'], /AS IS - WHERE IS/i],
  ['the third brand', sites.VYRDAUS, [], undefined],
  ['India', sites.INDIA, ['gst'], /^ALL BIDS ARE EXCLUSIVE OF GST$/],
])('what a bidder has to know in %s', async (_, site, ids, text) => {
  // The notices are translated as they are built, so the language has to be loaded and set before
  // the call.
  translator.init(site)
  await translator.loadLanguage(site.defaultlanguageCode)
  translator.setLanguage(site.defaultlanguageCode)
  const notices = liveLotNotices(site, links)
  expect(notices.map(({ id }) => id)).toEqual(ids)
  if (text) expect(notices[0].text).toMatch(text)
})
