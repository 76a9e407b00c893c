/*
 * Pins down the exact paths that `contentPath` builds, upper and lower case included.
 */
import { expect, test } from 'vitest'
import { contentPath, type ContentPage } from './contentPages'

// With `de-pl` the German site gets `pl` but the American one `de`, because the country comes
// first only in the codes listed for Germany. `ru_de` stays whole, since codes are split at
// hyphens alone.
test.each<[ContentPage, country: string, language: string | undefined, path: string]>([
  ['PROMOTIONS', 'US', 'en-US', '/CMS/en/content/memmob/us/en/promotions'],
  ['PROMOTIONS', 'US', undefined, '/CMS/en/content/memmob/us/en/promotions'],
  ['NOTIFICATIONS', 'IE', 'en-UK', '/CMS/en/Content/memmob/uk/en/User/Notifications.html'],
  ['PROMOTIONS', 'DE', 'de-pl', '/CMS/pl/content/memmob/de/pl/promotions'],
  ['PROMOTIONS', 'US', 'de-pl', '/CMS/de/content/memmob/us/de/promotions'],
  ['PROMOTIONS_TABLET', 'DE', 'ru_de', '/CMS/ru_de/content/memmob/de/ru_de/promotions-tablet'],
  ['PROMOTIONS', 'CA', 'fr-CA', '/CMS/fr/content/memmob/ca/fr/promotions'],
  ['MEMBER_TNC', 'CA', 'fr-CA', '/CMS/fr-ca/Content/us/fr-ca/registration/memberterms.html'],
  ['PRIVACY_POLICY', 'UK', 'en-UK', '/CMS/en/Content/uk/en/registration/PrivacyPolicy.html'],
])('%s of %s in %s', (page, countryCode, language, path) => {
  expect(contentPath(page, { countryCode }, language)).toBe(path)
})
