/** Countries and their states, for address forms. */
export const COUNTRIES = [
  ['USA', 'US', 'United States', '1'], ['CAN', 'CA', 'Canada', '1'], ['GBR', 'GB', 'United Kingdom', '44'], ['IRL', 'IE', 'Ireland', '353'],
  ['DEU', 'DE', 'Germany', '49'], ['ESP', 'ES', 'Spain', '34'], ['FIN', 'FI', 'Finland', '358'], ['ARE', 'AE', 'United Arab Emirates', '971'],
  ['OMN', 'OM', 'Oman', '968'], ['BHR', 'BH', 'Bahrain', '973'], ['FRA', 'FR', 'France', '33'], ['POL', 'PL', 'Poland', '48'],
  ['ROU', 'RO', 'Romania', '40'], ['MEX', 'MX', 'Mexico', '52'], ['GEO', 'GE', 'Georgia', '995'], ['LTU', 'LT', 'Lithuania', '370'],
  ['BRA', 'BR', 'Brazil', '55'], ['IND', 'IN', 'India', '91'], ['NGA', 'NG', 'Nigeria', '234'], ['UKR', 'UA', 'Ukraine', '380'],
].map(([code, twoCharCountryCode, description, dialCode]) => ({
  code: code!,
  twoCharCountryCode: twoCharCountryCode!,
  description: description!,
  intlDialCode: dialCode!,
  validationRules: { stateRequired: ['USA', 'CAN'].includes(code!) },
}))

/**
 * Each entry is a two-letter code, one space and the name, and entries are parted by a comma with
 * no space after it. The parser below relies on those positions, so a name may contain spaces but
 * no comma. The keys have to be the three-letter codes of COUNTRIES, because the state lookups
 * join the two lists on them. A country that is left out, such as GBR, simply has no states.
 */
const STATES: Record<string, string> = {
  USA: 'AL Alabama,AK Alaska,AZ Arizona,AR Arkansas,CA California,CO Colorado,CT Connecticut,DE Delaware,FL Florida,GA Georgia,HI Hawaii,ID Idaho,IL Illinois,IN Indiana,IA Iowa,KS Kansas,KY Kentucky,LA Louisiana,ME Maine,MD Maryland,MA Massachusetts,MI Michigan,MN Minnesota,MS Mississippi,MO Missouri,MT Montana,NE Nebraska,NV Nevada,NH New Hampshire,NJ New Jersey,NM New Mexico,NY New York,NC North Carolina,ND North Dakota,OH Ohio,OK Oklahoma,OR Oregon,PA Pennsylvania,RI Rhode Island,SC South Carolina,SD South Dakota,TN Tennessee,TX Texas,UT Utah,VT Vermont,VA Virginia,WA Washington,WV West Virginia,WI Wisconsin,WY Wyoming',
  CAN: 'AB Alberta,BC British Columbia,MB Manitoba,NB New Brunswick,NL Newfoundland and Labrador,NS Nova Scotia,ON Ontario,PE Prince Edward Island,QC Quebec,SK Saskatchewan',
  DEU: 'BW Baden-Württemberg,BY Bavaria,BE Berlin,HB Bremen,HH Hamburg,HE Hesse,NI Lower Saxony,NW North Rhine-Westphalia,SN Saxony,TH Thuringia',
  ESP: 'AN Sevilla,AR Zaragoza,CT Barcelona,GA La Coruna,MD Madrid,PV Vizcaya,VC Valencia',
  ARE: 'AZ Abu Dhabi,DU Dubai,SH Sharjah',
}

/**
 * Cuts by position, not at spaces: 'NC North Carolina' gives NC from the first two characters and
 * 'North Carolina' from the fourth onwards, with its inner space kept. The result is one flat list
 * in the order of the countries above. A state code is not unique in it, as CT stands for both
 * Connecticut and Barcelona, so a lookup needs the country code as well.
 */
export const STATE_LIST = Object.entries(STATES).flatMap(([countryCode, text]) => text.split(',').map((entry) => ({
  stateCode: entry.slice(0, 2), stateDesc: entry.slice(3), countryCode,
})))

/** Kinds of member documents; a number and a category belong to each. */
export const DOCUMENT_TYPES = ([
  ['ID', 'ID', 'Photo ID', 1], ['POR', 'POR', 'Proof of Residence', 2], ['LIC', 'LIC', 'Business License', 3], ['TAX', 'TAX', 'Tax Document', 4],
  ['MISC', 'MISC', 'Other Documents', 5], ['PSPRT', 'ID', 'Passport', 6], ['DL', 'ID', "Driver's License", 7], ['VATID', 'TAX', 'VAT ID', 29], ['TAXID', 'TAX', 'Tax ID', 32],
  ['SSN', 'ID', 'Social Security Number', 39],
] as const).map(([code, category, description, id]) => ({ code, category, description, id }))

/** The member-data service knows the categories alone. */
export const DOCUMENT_CATEGORIES = DOCUMENT_TYPES.filter(({ code, category }) => code === category)
