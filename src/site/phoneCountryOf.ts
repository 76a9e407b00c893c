const PHONE_COUNTRIES: Record<string, string | undefined> = { UK: 'gb', CA: 'ca', IE: 'ie', MEA: 'ae' }

/** The phone field's first country, from the country of the site. */
export const phoneCountryOf = (countryCode: string | undefined): string =>
  countryCode ? (PHONE_COUNTRIES[countryCode] ?? countryCode.slice(0, 2)) : 'us'
