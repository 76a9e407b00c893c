/*
 * Holds contact details as plain data: an ordered list of entries for a site code. Some entries
 * are written out in place, while the American ones are constants that several lists reuse or copy
 * with changes. Looking up a code in CONTACT_US_ENTRIES gives undefined when it has no list. Apart
 * from its title, an entry's fields are optional, so whoever shows one has to check what it
 * carries. A change to a shared constant reaches all the sites whose lists use it.
 */
import type { TextKey } from '../../../i18n/textKey'
import type { ExternalLinkKey } from '../../../site/externalLinks'

/** A telephone number as people write it, with what a call costs. */
interface ContactPhone {
  memberPhone?: string
  /**
   * Filled in here by finnishPhone alone; the numbers of the other sites carry no note about cost.
   */
  memberPhoneDescription?: string
  /** For calls from abroad. */
  memberPhoneIntl?: string
  memberPhoneDescriptionIntl?: string
}

/**
 * One line of help within an entry, with a number of its own. As it extends ContactPhone, the
 * result of finnishPhone can be spread into a service just as into an entry.
 */
export interface ContactService extends ContactPhone {
  name: string
  description: string
}

export interface ContactLocation {
  name: string
  address: string
  memberTime: string
  /** The entry's own note about its locations holds for this one. */
  locationDescription: boolean
}

/** Somebody who helps, and the ways to reach them. Titles are keys of the string tables; other texts are English. */
export interface ContactEntry extends ContactPhone {
  title: TextKey
  memberDescription?: string
  /**
   * Has no second form for calls from abroad: the Finnish sales entry gives the national '010 555
   * 0143', while the Irish and German ones start with the country code.
   */
  memberFax?: string
  address?: string
  /** Host of a web site. */
  website?: string
  linkKey?: ExternalLinkKey
  /** Key of a longer text about licences. */
  memberContent?: TextKey
  /**
   * Each service brings its own number, so the one entry that uses this field has no memberPhone
   * itself, just common hours and a mail address.
   */
  services?: readonly ContactService[]
  memberMail?: string
  /** Reads Finnish. */
  localMemberMail?: string
  /** Takes complaints about lots. */
  memberMail2?: string
  /**
   * The entry with branches leaves out address and memberTime, since each branch states its own.
   */
  locations?: readonly ContactLocation[]
  /**
   * Text of the note. The field of the same name in ContactLocation is a boolean that says whether
   * this text applies there: three Finnish branches say true, Turku says false. Espoo closes at
   * 5.00 pm, so by this note collecting ends there at 4.00 pm.
   */
  locationDescription?: string
  memberTime?: string
  /** Buys vehicles from their owners. */
  givesQuotes?: boolean
}

/**
 * Also used by entries written out in place for WRKHUS and DEZUVI, so new hours here change those
 * as well.
 */
const AMERICAN_HOURS = 'Monday to Friday, 8:00 am – 5:00 pm CST'
const AMERICAN_OFFICE = '1500 Commerce Street, Suite 400\nDallas, TX 75201'

/**
 * WRKHUS spreads this entry and sets its own memberMail after the spread, where the later property
 * wins. The hours and the linkKey stay as they are here.
 */
const americanServices: ContactEntry = {
  title: 'contact.memberServices', memberTime: AMERICAN_HOURS, memberMail: 'memberservices@qarvel.example', linkKey: 'memberServices',
}
const americanLicensing: ContactEntry = {
  title: 'contact.memberLicensing', memberTime: AMERICAN_HOURS, memberMail: 'licensing@qarvel.example', memberContent: 'license.instructions',
}
/**
 * Stands in the lists of QXVLUS, QXVLCA and WRKHUS as the same object, so all three give this mail
 * address.
 */
const americanDealers: ContactEntry = {
  title: 'contact.qarvelDealerServices', memberTime: AMERICAN_HOURS, memberPhone: '(214) 555-0142', memberMail: 'dealers@qarvel.example',
}
const americanOffice: ContactEntry = {
  title: 'contact.qarvelCorporateOffice', memberTime: AMERICAN_HOURS, address: AMERICAN_OFFICE, website: 'www.qarvel.example',
}
/**
 * A linkKey set here would also reach WRKHUS, which spreads this entry; northAmerica adds the link
 * to a copy instead.
 */
const americanDirect: ContactEntry = {
  title: 'contact.qarvelDirect', memberTime: AMERICAN_HOURS, memberPhone: '(214) 555-0177', memberMail: 'direct@qarvel.example', givesQuotes: true,
}

/**
 * The array has no declared type, so without `as const` linkKey would widen to string and no
 * longer fit ContactEntry in the table below. QXVLUS and QXVLCA share this one array.
 */
const northAmerica = [americanServices, americanLicensing, americanDealers, americanOffice, { ...americanDirect, linkKey: 'qarvelDirect' as const }]

const LOCAL_CHARGE = '(Local network charge/Mobile call charge)'
const INTERNATIONAL_CHARGE = '(International call charge)'
/**
 * Fills the four phone fields from two spellings of one number, for example '010 555 0142' within
 * Finland and '+358 10 555 0142' from abroad, where the country code replaces the leading 0.
 * Neither is derived from the other, so both have to be changed together. Spreading the result
 * touches nothing but phone fields.
 */
const finnishPhone = (memberPhone: string, memberPhoneIntl: string): ContactPhone => ({
  memberPhone, memberPhoneDescription: LOCAL_CHARGE, memberPhoneIntl, memberPhoneDescriptionIntl: INTERNATIONAL_CHARGE,
})
const FINNISH_HOURS = 'Mon-Fri 9.00 am - 5.00 pm'
/**
 * Hours of the Turku branch and of four Finnish entries; those for job applications and the press
 * give no hours.
 */
const FINNISH_DESK_HOURS = '9.00-17.00 on business days'
const GERMAN_HOURS = '8:30am-5pm Mon-Fri excluding German national holidays'

/** Who helps the members of a site, in the order of the list. */
export const CONTACT_US_ENTRIES: Partial<Record<string, readonly ContactEntry[]>> = {
  QXVLUS: northAmerica,
  QXVLCA: northAmerica,
  WRKHUS: [
    { ...americanServices, memberMail: 'memberservices@wreckhaven.example' },
    { ...americanLicensing, memberMail: 'licensing@wreckhaven.example' },
    { ...americanDirect, memberMail: 'direct@wreckhaven.example' },
    { title: 'contact.technicalSupport', memberTime: AMERICAN_HOURS, memberMail: 'support@wreckhaven.example' },
    americanOffice,
    americanDealers,
  ],
  QXVLUK: [
    { title: 'contact.memberServices', memberTime: 'Monday to Friday, 8:00 – 18:00', memberPhone: '+44 1632 960142', memberMail: 'memberservices@qarvel-uk.example' },
    { title: 'contact.technicalSupport', memberTime: 'Monday to Friday, 8:00 – 18:00', memberMail: 'support@qarvel-uk.example' },
    {
      title: 'contact.qarvelCorporateOffice', memberTime: 'Monday to Friday, 9:00 – 17:00', address: '12 Wharf Road\nBedford MK42 0QX',
      website: 'www.qarvel-uk.example', memberMail: 'office@qarvel-uk.example',
    },
    { title: 'contact.qarvelDirect', memberTime: 'Monday to Friday, 8:00 – 18:00', memberPhone: '+44 1632 960177', memberMail: 'direct@qarvel-uk.example', givesQuotes: true },
  ],
  QXVLMEA: [
    { title: 'contact.memberServicesUAE', memberTime: 'Monday to Friday, 8:00 – 17:00', memberPhone: '+971 4 555 0142', memberMail: 'memberservices@qarvel-mea.example' },
  ],
  QXVLIE: [
    { title: 'contact.qarvelCorporateOffice', memberTime: 'Monday to Friday, 9:00 – 17:00', memberFax: '+353 1 555 0143', address: 'Unit 4, Naas Road\nDublin 12' },
    { title: 'contact.investorRelations', memberDescription: 'For questions about our reports and shares.', memberMail: 'investors@qarvel.example' },
    {
      title: 'contact.memberServicesIE', memberTime: 'Monday to Friday, 8:30 – 17:30', memberPhone: '+353 1 555 0142', memberFax: '+353 1 555 0143',
      address: 'Unit 4, Naas Road\nDublin 12', memberMail: 'memberservices@qarvel-ie.example',
    },
  ],
  QXVLDE: [
    {
      title: 'contact.germanyHeadOffice', memberTime: GERMAN_HOURS, memberPhone: '+49 30 23125 142', memberFax: '+49 30 23125 143',
      address: 'Friedrichstraße 200\n10117 Berlin', memberMail: 'zentrale@qarvel-de.example',
    },
    { title: 'contact.memberServices', memberTime: GERMAN_HOURS, memberPhone: '+49 30 23125 177', memberMail: 'mitglieder@qarvel-de.example' },
    { title: 'contact.technicalSupport', memberTime: GERMAN_HOURS, memberPhone: '+49 30 23125 178', memberMail: 'technik@qarvel-de.example' },
  ],
  QXVLES: [
    {
      title: 'contact.spainHeadOffice', memberTime: 'Monday to Friday, 9:00 – 18:00', memberPhone: '+34 91 555 01 42',
      address: 'Calle de Alcalá 300\n28027 Madrid', memberMail: 'oficina@qarvel-es.example',
    },
    { title: 'contact.technicalSupport', memberTime: 'Monday to Friday, 9:00 – 18:00', memberMail: 'soporte@qarvel-es.example' },
  ],
  QXVLFI: [
    {
      title: 'contact.vehicleAndTireSales', ...finnishPhone('010 555 0142', '+358 10 555 0142'), memberFax: '010 555 0143',
      memberMail: 'sales@qarvel-fi.example', localMemberMail: 'myynti@qarvel-fi.example',
      locations: [
        { name: 'Espoo', address: 'Ruukintie 12, 02330 Espoo', memberTime: FINNISH_HOURS, locationDescription: true },
        { name: 'Tampere', address: 'Hatanpään valtatie 48, 33900 Tampere', memberTime: FINNISH_HOURS, locationDescription: true },
        { name: 'Oulu', address: 'Tyrnäväntie 14, 90400 Oulu', memberTime: FINNISH_HOURS, locationDescription: true },
        { name: 'Turku', address: 'Rydöntie 24, 20360 Turku', memberTime: FINNISH_DESK_HOURS, locationDescription: false },
      ],
      locationDescription: 'Notice that collecting vehicles and personal goods will end 1 hour before closing.',
    },
    {
      title: 'contact.memberServices', memberTime: FINNISH_DESK_HOURS,
      memberDescription: 'Do you have a question about Qarvel membership, registration, identification or your contact details? Please contact our Member Services team!',
      ...finnishPhone('010 555 0150', '+358 10 555 0150'), memberMail: 'memberservices@qarvel-fi.example',
    },
    {
      title: 'contact.customerServiceForPolicy', memberDescription: 'We provide services for damaged vehicles as follows:', memberTime: FINNISH_DESK_HOURS,
      memberMail: 'claims@qarvel-fi.example',
      services: [
        {
          name: 'Service for policyholders:', ...finnishPhone('010 555 0161', '+358 10 555 0161'),
          description: 'For vehicles brought directly from the accident site: guidance & personal property',
        },
        { name: 'Damage inspection service:', description: 'Damage calculations', ...finnishPhone('010 555 0162', '+358 10 555 0162') },
        { name: 'Redemption service:', description: 'For vehicles brought directly from the accident site', ...finnishPhone('010 555 0163', '+358 10 555 0163') },
      ],
    },
    { title: 'contact.employment', memberDescription: 'Please send applications directly to our Human Resources department at the following contact.', memberMail: 'jobs@qarvel-fi.example' },
    { title: 'contact.mediaInquiries', memberDescription: 'For all related press and communications inquiries, contact our Communications team directly.', memberMail: 'media@qarvel-fi.example' },
    {
      title: 'contact.customerServiceForWorkshop', memberDescription: 'Order and service enquiries', memberTime: FINNISH_DESK_HOURS,
      ...finnishPhone('010 555 0170', '+358 10 555 0170'), memberMail: 'workshops@qarvel-fi.example',
    },
    {
      title: 'contact.customerServiceForInsuranceCompanies', memberDescription: 'Damage calculations', memberTime: FINNISH_DESK_HOURS,
      ...finnishPhone('010 555 0180', '+358 10 555 0180'), memberMail: 'insurance@qarvel-fi.example',
    },
  ],
  DEZUVI: [
    {
      title: 'contact.vyrdaDirect', memberTime: AMERICAN_HOURS, memberPhone: '(214) 555-0190', memberMail: 'direct@vyrda.example',
      memberMail2: 'arbitration@vyrda.example', givesQuotes: true,
    },
    americanOffice,
  ],
}
