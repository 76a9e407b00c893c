/*
 * Turns a member's record into titled cards of facts and addresses, ready to be shown. The site
 * decides which fields are read, since the global stack keeps addresses, phones and email in other
 * places than the other sites. Helpers bring both forms into one shape and clean each text through
 * `known`, so that blanks and "NA" count as absent. contactCards then picks the short or the full
 * view by the member's first role, and in the full view drops cards left without content.
 */
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { languageRegistry } from '../../i18n/languageRegistry'
import type { TextKey } from '../../i18n/textKey'
import type { GlobalStackAddress, MemberDetails, TaxId } from '../../services/memberRecords'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Member } from '../../state/appState'
import type { Fact } from '../../ui/FactPairs'
import { phoneText } from './phoneText'

/**
 * The lines are already cleaned and in order; an empty list means that there is no address, and
 * contactCards drops the card.
 */
interface AddressCard {
  id: string
  title: string
  lines: string[]
}

/** A card of facts, or of an address under its name. */
type ContactCard = { id: string; facts: Fact[] } | AddressCard

/**
 * Handed in by the caller, so that the cards need no country data of their own. Either code may be
 * undefined when the record has none.
 */
export interface PlaceNames {
  country: (code: string | undefined) => string
  /** Of a state, a province or the like. */
  region: (code: string | undefined, country: string | undefined) => string
}

const { translate } = i18n

/** The procedures' word for what is not known. */
const known = (text: string | undefined) => (text === 'NA' ? undefined : text?.trim() || undefined)

/**
 * Takes false as well as undefined and empty text, so callers can write `condition && value`; in
 * each case the fact keeps its name and has no value.
 */
const fact = (key: TextKey, value: string | undefined | false): Fact => ({ name: translate(key), value: (value || undefined) && known(value as string) })

/** "20261231" as 31.12.2026. */
const day = (digits?: string) => digits && dateTimeUtils.getDateByFormat(digits, 'L')

/**
 * Unknown parts go before the mark is set, so no stray separator remains: "Dallas" and undefined
 * with ", " give "Dallas". If nothing is known, the result is an empty string.
 */
const joined = (parts: (string | undefined)[], mark = ' ') => parts.map(known).filter(Boolean).join(mark)

/**
 * The common form of both kinds of record, still uncleaned; addressCard does the cleaning.
 */
interface Address {
  lines: (string | undefined)[]
  city?: string
  state?: string
  zip?: string
  /** On the continent the code leads. */
  isZipFirst?: boolean
  country: string
}

/**
 * Nested joins set the comma between groups and a space within them: Dallas, TX and 75226 become
 * "Dallas, TX 75226", while with the code first Hanau, HE and 63450 become "63450 Hanau, HE".
 */
function addressCard(id: string, titleKey: TextKey, { lines, city, state, zip, isZipFirst, country }: Address): AddressCard {
  const place = joined(isZipFirst ? [joined([zip, city]), state] : [city, joined([state, zip])], ', ')
  return { id, title: translate(titleKey), lines: [...lines, place, country].flatMap((line) => known(line) ?? []) }
}

/**
 * An absent address is read as an empty one, so its fields come out undefined instead of failing.
 * Region and country are looked up by code here, and the region needs the country's code too.
 */
function globalStackAddress(address: GlobalStackAddress = {}, places: PlaceNames): Address {
  const country = address.countryType?.code
  return {
    lines: [address.line1, address.line2], city: address.city, zip: address.zip1, isZipFirst: true,
    state: places.region(address.stateType?.code, country), country: places.country(country),
  }
}

function addressCards(details: MemberDetails, site: SiteDefinition, places: PlaceNames): ContactCard[] {
  // Concerns the sites outside the global stack; the global stack's state is taken whenever it is
  // known.
  const hasState = site.addressesHaveState
  const [physical, mailing]: Address[] = site.isGlobalStack
    ? [globalStackAddress(details.physicalAddress, places), globalStackAddress(details.mailingAddress, places)]
    : [
        {
          lines: [details.phyAddr1, details.phyAddr2], city: details.physicalCity, state: hasState ? details.physicalState : undefined,
          zip: joined([details.physicalZip1, details.physicalZip4]), country: places.country(details.physicalCountry),
        },
        {
          lines: [details.mailAddr1, details.mailAddr2], city: details.mailAddrCity, state: hasState ? details.mailAddrState : undefined,
          zip: joined([details.mailAddrZip1, details.mailAddrZip2]), country: places.country(details.mailAddrCountry),
        },
      ]
  const cards = [
    addressCard('physical', 'locationDetails.rowTitle.physicalAddress', physical),
    addressCard('mailing', 'locationDetails.rowTitle.mailingAddress', mailing),
  ]
  const [first, second] = cards
  // Compares the finished lines, so "NA" in one address and an absent field in the other make no
  // difference. Two empty addresses are not merged. A merged card keeps the id "physical" and
  // bears both titles.
  const isOne = first.lines.length > 0 && first.lines.join('\n') === second.lines.join('\n')
  return isOne ? [{ ...first, title: dotted([first.title, second.title]) }] : cards
}

/**
 * Undefined without a number, so that `joined` leaves out the label and the comma with it.
 */
const extension = (number: string | undefined) => (number ? labelled(translate('registration.phoneExt'), number) : undefined)

/** The number of an address abroad stands whole in one field. */
const WHOLE_NUMBER = 11

function phoneFacts(details: MemberDetails, site: SiteDefinition): Fact[] {
  if (site.isGlobalStack) {
    const { contact, contactPreference: { primaryPhone, primaryPhoneExtn } = {} } = details
    // The contact's own phone wins and gets the site's area code in front; `trim` removes the
    // space that is left when the site has none. Otherwise the preferred phone is used, with its
    // extension: "0618155, Ext: 12".
    const phone = contact?.primaryPhone
      ? `${site.defaultphoneAreaCode ?? ''} ${contact.primaryPhone}`.trim()
      : primaryPhone && joined([primaryPhone, extension(primaryPhoneExtn)], ', ')
    return [fact('accountInfo.contactPhone', phone)]
  }
  const primary = phoneText({ dialCode: details.intlDialCode, areaCode: details.phoneAreaCode, number: details.phoneNumber }, site)
  // Counts characters: from 11 on, `altPhone` is shown as it is, and a shorter one is put together
  // from its separate parts.
  const isWhole = String(details.altPhone ?? '').length >= WHOLE_NUMBER
  const alternate = isWhole
    ? String(details.altPhone)
    : phoneText(
        { dialCode: details.altIntlDialCode, areaCode: details.altPhoneAreaCode, number: details.altPhoneNumber, type: details.altPhoneType },
        site,
      )
  // Built from the parts, but shown only if `mobilePhone` is filled as well.
  const mobile = phoneText(
    { dialCode: details.mobileIntlDialCode, areaCode: details.mobilePhoneAreaCode, number: details.mobilePhoneNumber }, site,
  )
  return [
    fact('accountInfo.contactPhone', joined([primary, extension(details.phoneExt)], ', ')),
    fact('accountInfo.altPhone', alternate),
    fact('accountInfo.mobileNumber', details.mobilePhone && mobile),
  ]
}

function taxFacts({ taxId, countryType, extendedInfo }: TaxId, places: PlaceNames): Fact[] {
  const country = places.country(countryType?.code)
  const vat = extendedInfo?.vatDetails
  // Stays undefined without VAT details; otherwise the country alone would appear as a VAT
  // address.
  const address = vat && [
    vat.vatAddressLine1, vat.vatAddressLine2, joined([vat.vatCity, joined([vat.vatState, vat.vatPostalCode])], ', '), country,
  ]
  return [
    fact('accountInfo.taxId', taxId),
    fact('accountInfo.taxIssuingCountry', country),
    fact('accountInfo.vatName', vat?.vatName),
    fact('accountInfo.vatAddress', address && joined(address, '\n')),
  ]
}

/**
 * The registry is keyed in lower case, while the service may send "DE".
 */
const languageName = (code = '') => languageRegistry.allanguages[code.toLowerCase()]

/**
 * Outside the global stack `electronicsEmail` goes first; an empty one gives way to
 * `emailAddress`.
 */
const emailOf = ({ contact, electronicsEmail, emailAddress }: MemberDetails, { isGlobalStack }: SiteDefinition) =>
  isGlobalStack ? contact?.email : electronicsEmail || emailAddress

/** A member whose number is 1 has none yet. */
const numberOf = ({ memberId = 0 }: Member) => (memberId > 1 ? String(memberId) : undefined)

const fullName = ({ firstName, lastName }: MemberDetails) => joined([firstName, lastName])

/** What whoever bids for somebody else's account may see of it. */
const SHORT_VIEW = ['ROLE_BROKER_BIDDER', 'ROLE_BIDDER']

/** What the services keep of a member, in the order in which it is read; what they do not send has no row. */
export function contactCards(member: Member, site: SiteDefinition, places: PlaceNames): ContactCard[] {
  const { details = {} } = member
  // Only the first role chooses the view. Without roles this is empty and the full view follows.
  const [firstRole = ''] = details.roles ?? []
  const company = site.isGlobalStack ? details.companyName : details.company
  const titlesTo = details.companyFlag === 'Y' ? company : fullName(details)
  // Both views begin with the member number and the name for vehicle titles, which is the
  // company's if the flag is "Y" and the person's otherwise.
  const identity = [fact('global.memberNumber', numberOf(member)), fact('accountInfo.company', titlesTo)]
  const ofCompany = fact('registration.company', site.isGlobalStack && details.companyName)
  const email = fact('accountInfo.email', emailOf(details, site))

  // Returns early, before addresses, phones and tax data are gathered. This card skips the filter
  // below, so it is there even if none of its facts has a value.
  if (SHORT_VIEW.includes(firstRole)) {
    const country = site.isGlobalStack ? details.physicalAddress?.countryType?.code : details.physicalCountry
    const city = site.isGlobalStack ? details.physicalAddress?.city : details.physicalCity
    return [{
      id: 'short',
      facts: [...identity, ofCompany, fact('accountInfo.country', places.country(country)), fact('accountInfo.city', city), email],
    }]
  }

  const namesMembership = site.hasMembershipLevels && firstRole !== 'ROLE_MASTER_BIDDER'
  // The last product in the list supplies the membership dates, so the result depends on the order
  // in which the products arrive.
  const product = details.products?.at(-1)
  // The order here is the order of the cards. The filter at the end removes whole cards without
  // content; in a card that stays, facts without a value remain in the list.
  return [
    {
      id: 'identity',
      facts: [
        fact('accountInfo.membershipDescription', namesMembership && details.membershipDesc && i18n.trServiceData(details.membershipDesc)),
        ...identity,
        fact('accountInfo.gender', details.gender?.description && i18n.trServiceData(details.gender.description)),
        fact('accountInfo.DateOfBirth', site.showsYearOfBirth ? details.dateOfBirth?.slice(0, 4) : day(details.dateOfBirth)),
        ofCompany,
      ],
    },
    ...addressCards(details, site, places),
    {
      id: 'contact',
      facts: [
        ...phoneFacts(details, site),
        email,
        fact('accountInfo.emailLanguage', site.isGlobalStack && languageName(details.emailLanguagePreference?.preferenceValue)),
      ],
    },
    {
      id: 'tax',
      facts: [
        ...(site.isGlobalStack ? taxFacts(details.taxIds?.[0] ?? {}, places) : []),
        fact('accountInfo.euVatNumber', site.enableVatDisplay && details.buyerVat),
        fact('accountInfo.membershipStartDate', site.isGlobalStack && day(product?.startDate)),
        fact('accountInfo.membershipEndDate', site.isGlobalStack && day(product?.endDate)),
      ],
    },
  ].filter((card) => ('facts' in card ? card.facts.some(({ value }) => value) : card.lines.length > 0)) as ContactCard[]
}
