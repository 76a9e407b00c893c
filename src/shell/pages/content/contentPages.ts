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

/** Canada's terms stand with those of the United States, in both of its languages. */
const TERMS: readonly ContentPage[] = ['MEMBER_TNC', 'WEBSITE_TNC', 'PRIVACY_POLICY']

/** German pages in other languages are named by country first: "de-pl" is Polish. */
const COUNTRY_FIRST = ['de-es', 'de-pl']

function placeOf(page: ContentPage, language: string, country: string): [language: string, country: string] {
  if (country === 'ca' && TERMS.includes(page)) return [language || 'en', 'us']
  const [first, second] = language.split('-')
  const isCountryFirst = country === 'de' && COUNTRY_FIRST.includes(language)
  return [(isCountryFirst ? second : first) || 'en', country === 'ie' ? 'uk' : country || 'us']
}

/** Where the content service keeps a page for the readers of a site. */
export function contentPath(page: ContentPage, { countryCode = '' }: Pick<SiteDefinition, 'countryCode'>, languageCode = ''): string {
  const [language, country] = placeOf(page, languageCode.trim().toLowerCase(), countryCode.toLowerCase())
  return CMS_PAGES[page].replaceAll('{lang}', language).replace('{country}', country)
}
