import type { SiteDefinition } from '../../../site/siteDefinition'

/** Pages of the content service. Upper and lower case are part of the paths. */
const CMS_PAGES = {
  PROMOTIONS: '/CMS/{lang}/content/memmob/{country}/{lang}/promotions',
  PROMOTIONS_TABLET: '/CMS/{lang}/content/memmob/{country}/{lang}/promotions-tablet',
  NOTIFICATIONS: '/CMS/{lang}/Content/memmob/{country}/{lang}/User/Notifications.html',
  MEMBER_TNC: '/CMS/{lang}/Content/{country}/{lang}/registration/memberterms.html',
  WEBSITE_TNC: '/CMS/{lang}/Content/{country}/{lang}/registration/TermsofService.html',
  PRIVACY_POLICY: '/CMS/{lang}/Content/{country}/{lang}/registration/PrivacyPolicy.html',
}

export type ContentPage = keyof typeof CMS_PAGES

const TERMS: readonly ContentPage[] = ['MEMBER_TNC', 'WEBSITE_TNC', 'PRIVACY_POLICY']

type ByCountry<Value> = Record<string, Value | undefined>

/** Countries whose pages stand with another's. Canada shares the terms alone, in both of its languages. */
const SHARED_PAGES: ByCountry<string> = { ie: 'uk' }
const SHARED_TERMS: ByCountry<string> = { ca: 'us' }

/** Languages that are named by their country first: "de-pl" is Polish. */
const COUNTRY_FIRST: ByCountry<readonly string[]> = { de: ['de-es', 'de-pl'] }

function placeOf(page: ContentPage, language: string, country: string): [language: string, country: string] {
  const termsOf = TERMS.includes(page) && SHARED_TERMS[country]
  if (termsOf) return [language || 'en', termsOf]
  const [first, second] = language.split('-')
  return [(COUNTRY_FIRST[country]?.includes(language) ? second : first) || 'en', SHARED_PAGES[country] ?? (country || 'us')]
}

/** Where the content service keeps a page for the readers of a site. */
export function contentPath(page: ContentPage, { countryCode = '' }: Pick<SiteDefinition, 'countryCode'>, languageCode = ''): string {
  const [language, country] = placeOf(page, languageCode.trim().toLowerCase(), countryCode.toLowerCase())
  return CMS_PAGES[page].replaceAll('{lang}', language).replace('{country}', country)
}
