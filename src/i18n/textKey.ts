/** What a site says in its own way may stand in its table alone. */
type EnglishText =
  | keyof typeof import('./tables/en-us.json')
  | keyof typeof import('./tables/en-ca.json')
  | keyof typeof import('./tables/en-de.json')
  | keyof typeof import('./tables/en-es.json')
  | keyof typeof import('./tables/en-fi.json')
  | keyof typeof import('./tables/en-in.json')
  | keyof typeof import('./tables/en-mea.json')
  | keyof typeof import('./tables/en-uk.json')
  | keyof typeof import('./tables/en-vy.json')

/** Texts that are asked for with a number, by `countText`: English holds a form for one and another for more. */
export const COUNTED_TEXTS = [
  'autoDelivery.operationsSelected',
  'global.lots',
  'global.participants',
  'global.results',
  'global.vehicles',
  'loginResponse.expiryMembershipMessageDays',
  'membership.digital.days',
  'membership.digital.months',
  'membership.digital.weeks',
  'membership.digital.years',
  'payments.checkout.stillOpen',
  'payments.countedInvoices',
  'payments.daysLeft',
  'payments.panelView.items',
  'payments.panelView.payInvoices',
  'payments.panelView.subTotalMultipleInv',
  'registration.filesMissing',
  'settings.radiusInMiles',
  'virtualQ.minutes',
] as const satisfies readonly EnglishText[]

export type CountedText = (typeof COUNTED_TEXTS)[number]

/** Every other text of the English tables. */
export type TextKey = Exclude<EnglishText, CountedText>

/** What follows a group in the keys of its texts: "cancel" of "global.cancel". */
export type TextName<Group extends string> = NameIn<Group, TextKey>
type NameIn<Group extends string, Key> = Key extends `${Group}.${infer Name}` ? Name : never
