/** An outside company that identifies members or takes their payments. */
export interface Provider {
  image?: string
  icon?: string
  /** A name, or the key of one. */
  name: string
  group?: string
  readonly [field: string]: unknown
}

const GROUP_TITLES: Record<string, string | undefined> = {
  mobile: 'payment.paymentMethod.mobile',
  creditcard: 'payment.paymentMethod.creditcard',
  bank: 'payment.paymentMethod.bank',
  credit: 'payment.paymentMethod.credit',
}

/** Groups in the order in which they first occur, each with the key of its title. */
export function groupProviders(providers: readonly Provider[]): { titleKey: string; providers: Provider[] }[] {
  const groups = new Map<string, Provider[]>()
  for (const provider of providers) {
    const group = provider.group ?? ''
    groups.set(group, [...(groups.get(group) ?? []), provider])
  }
  return [...groups].map(([group, members]) => ({ titleKey: GROUP_TITLES[group] ?? '', providers: members }))
}
