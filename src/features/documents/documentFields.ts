/*
 * Builds the questions of the upload form and turns the answers into what the service takes.
 * `offeredTypes` narrows the kinds for a site, `documentFields` makes rows from the chosen type
 * and the address tick, and `toUpload` converts the finished answers. Nothing is kept between
 * calls, so the rows must be built again when the type, the tick or the lists change.
 * `isGlobalStack` decides at nearly every step: which fields appear, whether the number is
 * checked, and whether there is a part for value added tax.
 */
import { compareNames } from '../../i18n/compareNames'
import { i18n } from '../../i18n/i18n'
import type { CountryEntry, CountryStateEntry } from '../../services/countryRecords'
import type { DocumentType } from '../../services/documentConverters'
import type { DocumentUpload } from '../../services/backEnds/backEnd'
import type { FieldsOf } from '../../services/fieldsOf'
import { SITE_GROUP_CODES } from '../../site/appConstants'
import type { SiteDefinition } from '../../site/siteDefinition'
import { writeDate } from '../../ui/calendarDate'
import type { FormField, FormRow } from '../../ui/form/formFields'
import { typeName } from './describeDocument'
import { DOCUMENT_TYPES } from './documentTypes'
import { documentUploadValidations } from './documentUploadValidations'

/** What the form asks of a document; the second half belongs to value added tax. */
export interface DocumentAnswers {
  /**
   * The `code` of a `CountryEntry`, such as `DEU`, not its two-letter code.
   */
  country: string
  state: string
  /**
   * The `documentCategoryCode` of the type, by which it is looked up in `types`; `documentCode` is
   * shared by several kinds.
   */
  type: string
  /**
   * As it was typed; a country prefix is added in `toUpload`, not here.
   */
  number: string
  expiry: Date | undefined
  vatName: string
  /**
   * While this is true, the address fields below are not asked for, and `toUpload` sends no
   * address even if they hold something.
   */
  isMemberAddress: boolean
  line1: string
  line2: string
  city: string
  postalCode: string
  /**
   * Apart from `country`, which issued the document: an address may lie in another one.
   */
  vatCountry: string
  vatState: string
}

export const NO_ANSWERS: DocumentAnswers = {
  country: '', state: '', type: '', number: '', expiry: undefined,
  vatName: '', isMemberAddress: true, line1: '', line2: '', city: '', postalCode: '', vatCountry: '', vatState: '',
}

interface DocumentChoices {
  site: SiteDefinition
  countries: readonly CountryEntry[]
  /** Of the chosen country. */
  states: readonly CountryStateEntry[]
  /**
   * Serves both as the options and for looking up the chosen type, so a code missing here counts
   * as no type at all.
   */
  types: readonly DocumentType[]
  /** Of the country of the address for value added tax. */
  vatStates: readonly { code: string; description: string }[]
  /** A state belongs to its country: another country takes it away. */
  forget?: (name: 'state' | 'vatState') => void
}

const SITE_GROUPS: Record<string, string | undefined> = SITE_GROUP_CODES

/** The kinds of documents that a site takes; of papers that are asked for, those kinds alone. */
export function offeredTypes(types: readonly DocumentType[], site: SiteDefinition, asked?: readonly string[]): readonly DocumentType[] {
  // `null` and a missing code are treated alike. An `undefined` group therefore finds the types
  // that belong to no group.
  const ofGroup = (group: string | undefined) => types.filter(({ siteGroupCode }) => (siteGroupCode ?? undefined) === group)
  // If this is empty, the country's group steps in. In the tests WRKHUS finds its own `MISC` and
  // stops there, while DEZUVI finds nothing and gets the kinds of RUDAVA.
  const own = ofGroup(SITE_GROUPS[site.siteCode ?? ''])
  // Smaller brands share the kinds of their country's group.
  const taken = site.isGlobalStack ? types : own.length ? own : ofGroup(site.countryGroupCode)
  // Papers that prove who somebody is are the same for all sites.
  return asked?.flatMap((code) => [...taken, ...types].find(({ documentCategoryCode }) => documentCategoryCode === code) ?? []) ?? taken
}

/** Numbers that the global stack takes without a picture. */
const goesWithoutPicture = ({ documentCategoryCode }: DocumentType, { isGlobalStack }: SiteDefinition) =>
  !!isGlobalStack && ([DOCUMENT_TYPES.SSN.code, DOCUMENT_TYPES.VATID.code] as string[]).includes(documentCategoryCode)

/**
 * Both conditions count: elsewhere a VATID is an ordinary document, without name, address or
 * prefix.
 */
export const isVat = (type: string, { isGlobalStack }: SiteDefinition) => !!isGlobalStack && type === DOCUMENT_TYPES.VATID.code

const ofCountry = ({ code, description }: { code: string; description: string }) => ({ key: code, text: description })

/**
 * Taken off its object, so `translate` has to work without `this`.
 */
const { translate: text } = i18n

function numberLabel(type: DocumentType | undefined, { isGlobalStack }: SiteDefinition): string {
  // The general label serves other sites, and also types for which `nameOfNumber` has no name. It
  // is asked even before a type is chosen, with `undefined`.
  return text((isGlobalStack && documentUploadValidations.nameOfNumber(type)) || 'documentUpload.licenseNumber')
}

/** The questions about a document, as they follow from its country and type. */
export function documentFields(answers: Pick<DocumentAnswers, 'type' | 'isMemberAddress'>, choices: DocumentChoices): FormRow<DocumentAnswers>[] {
  const { site, countries, states, types, forget } = choices
  const rules = documentUploadValidations
  const type = types.find(({ documentCategoryCode }) => documentCategoryCode === answers.type)
  const isForVat = isVat(answers.type, site)
  const tomorrow = new Date()
  // Hour 24 rolls over to the next local midnight, across the end of a month too: 31 January,
  // 14:00 becomes 1 February, 0:00. Today thus lies before `earliest`.
  tomorrow.setHours(24, 0, 0, 0)
  // Built once and placed in two ways: as two rows on the global stack, as one shared row
  // elsewhere.
  const numberAndExpiry: FormField<DocumentAnswers>[] = [
    {
      name: 'number', kind: 'code', label: numberLabel(type, site), input: { maxLength: 30, autoCapitalize: 'characters' },
      // Other sites accept any number, even none; the limit of 30 characters holds for all.
      check: (number) => (site.isGlobalStack ? rules.validateDocumentNumber(number, type) : undefined),
    },
    {
      name: 'expiry', kind: 'date', earliest: tomorrow, isNarrow: !site.isGlobalStack,
      label: text(site.isGlobalStack ? 'payment.expirationDateGStack' : 'payment.expirationDate'),
    },
  ]
  // A condition that is not met leaves `false` in place of its row. The order here is the order in
  // which faults are found.
  return [
    {
      name: 'country', kind: 'list', label: text(site.isGlobalStack ? 'docUpload.issuingCountry' : 'global.country'), placeholder: text('registration.countrySelect'),
      options: countries.map(ofCountry),
      check: (code) => rules.validateDocumentCountry({ code }),
      // Without this, the state of the former country would stay in the answers and be sent, even
      // where the new country has no states and its field is gone. `forget` may be missing, as in
      // the tests.
      onChange: () => forget?.('state'),
    },
    // Not every country has states.
    !site.isGlobalStack && states.length > 0 && {
      name: 'state', kind: 'list', label: text('accountInfo.state'), placeholder: text('registration.stateSelect'),
      options: states.map(({ stateCode, stateDesc }) => ({ key: stateCode, text: i18n.regionName(stateDesc) })),
      // Stands with the field itself, so a country without states is never held up by a missing
      // one.
      check: (stateCode) => rules.validateDocumentState({ stateCode }),
    },
    {
      name: 'type', kind: 'list', label: text('docUpload.docTypeTxt'), placeholder: text('documentUpload.selectDocumentType'),
      options: types.map((each) => ({ key: each.documentCategoryCode, text: typeName(each) })),
      check: (documentCategoryCode) => rules.validateDocumentType({ documentCategoryCode }),
    },
    // The longer names of the global stack need the whole width.
    ...(site.isGlobalStack ? numberAndExpiry : [numberAndExpiry]),
    isForVat && { name: 'vatName', label: text('docUpload.taxName'), required: true, input: { maxLength: 20 } },
    isForVat && { name: 'isMemberAddress', kind: 'tick', label: text('docUpload.vatAndTaxAddrrSameAsMember') },
    ...(isForVat && !answers.isMemberAddress ? vatAddressFields(choices) : []),
  ]
}

/**
 * Defined after `documentFields`, which is possible because it is first called when a form is
 * built, long after the module has loaded.
 */
const vatAddressFields = ({ countries, vatStates: states, forget }: DocumentChoices): FormRow<DocumentAnswers>[] => [
  { name: 'line1', label: text('docUpload.address1'), required: true, input: { maxLength: 55 } },
  { name: 'line2', label: text('docUpload.address2'), input: { maxLength: 55 } },
  {
    name: 'vatCountry', kind: 'list', label: text('docUpload.country'), placeholder: text('docUpload.pleaseSelect'),
    options: countries.map(ofCountry),
    check: (code) => !code && text('docUpload.selectStateCountry'),
    onChange: () => forget?.('vatState'),
  },
  states.length > 0 && {
    name: 'vatState', kind: 'list', label: text('docUpload.stateProvince'), placeholder: text('docUpload.pleaseSelect'),
    options: states.map(({ code, description }) => ({ key: code, text: i18n.regionName(description) })).sort((a, b) => compareNames(a.text, b.text)),
    // Shares its message with the country, which names both. Where the country has no states,
    // field and check drop out together.
    check: (code) => !code && text('docUpload.selectStateCountry'),
  },
  [
    { name: 'city', label: text('docUpload.city'), required: true, input: { maxLength: 20 } },
    { name: 'postalCode', label: text('docUpload.zipcode'), required: true, input: { maxLength: 20 } },
  ],
]

/** A number for value added tax begins with its country. */
function withVatPrefix(number: string, country: CountryEntry | undefined): string {
  // An empty `taxIdPrefix` counts as given, since `??` passes over `null` and `undefined` alone.
  // An unknown country also ends in an empty prefix, and the number then stays as it is.
  const prefix = country?.taxIdPrefix ?? country?.twoCharCountryCode ?? ''
  // Capitals are used for the comparison, not for the result. With `DE`, `1234567` becomes
  // `DE1234567`, while `de1234567` is returned unchanged.
  return number.toUpperCase().startsWith(prefix) ? number : prefix + number
}

/** The answers as the service takes them; the picture comes later. */
export function toUpload(answers: DocumentAnswers, { site, countries, types }: Pick<DocumentChoices, 'site' | 'countries' | 'types'>): DocumentUpload {
  // Every answer is taken out by name, and `unsent` holds what remains. A new field of
  // `DocumentAnswers` ends up there until it is named and given a place in the result.
  const { country: countryCode, state, type: typeCode, number, expiry, isMemberAddress, vatName, vatCountry, vatState, line1, line2, city, postalCode, ...unsent } = answers
  void (unsent satisfies FieldsOf<{}, typeof unsent>)
  const country = countries.find(({ code }) => code === countryCode)
  // Governs the prefix and the `vat` part together. When it is false, the spread below adds
  // nothing, so `vat` is absent rather than empty.
  const isForVat = isVat(typeCode, site)
  return {
    type: types.find(({ documentCategoryCode }) => documentCategoryCode === typeCode),
    country,
    state: site.isGlobalStack ? '' : state,
    number: isForVat ? withVatPrefix(number, country) : number,
    expiry: writeDate(expiry),
    ...(isForVat && {
      vat: { vatName, address: isMemberAddress ? undefined : { line1, line2, city, postalCode, countryCode: vatCountry, stateCode: vatState } },
    }),
  }
}

/** Where papers are known by their numbers, these never come with a picture. */
export const asksForPicture = (type: DocumentType | undefined, site: SiteDefinition) =>
  !type || !goesWithoutPicture(type, site) ? 'always' : site.knowsPapersByNumber ? 'never' : 'ifWanted'
