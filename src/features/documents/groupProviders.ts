import type { TextKey } from '../../i18n/textKey'
import type { Provider } from '../../services/memberApi'

const GROUP_TITLES: Record<string, TextKey | undefined> = {
  mobile: 'payment.paymentMethod.mobile',
  creditcard: 'payment.paymentMethod.creditcard',
  bank: 'payment.paymentMethod.bank',
  credit: 'payment.paymentMethod.credit',
}

/** Groups in the order in which they first occur, each with the key of its title; all that belong to no known group are one. */
export function groupProviders(providers: readonly Provider[]): { titleKey: TextKey | ''; providers: Provider[] }[] {
  const groups = new Map<TextKey | '', Provider[]>()
  for (const provider of providers) {
    const titleKey = GROUP_TITLES[provider.group ?? ''] ?? ''
    groups.set(titleKey, [...(groups.get(titleKey) ?? []), provider])
  }
  return [...groups].map(([titleKey, members]) => ({ titleKey, providers: members }))
}
