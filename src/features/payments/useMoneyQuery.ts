import { queryClient } from '../../services/queryClient'
import { useQueryScope } from '../../shell/useQueryScope'
import { useAppState } from '../../state/appStateStore'

/** What the member's money is asked for by. */
export interface MoneyAccount {
  currency: string
  buyerNumber: number
  country: string
}

const KEY = 'money'

type MoneyQuery = 'balance' | 'invoices' | 'payments' | 'deposits' | 'funds' | 'methods'

/** Begins each query about the member's money. */
export function useMoneyQuery(name: MoneyQuery, ...request: readonly unknown[]) {
  const currency = useAppState((state) => state.siteConfig.defaultCurrencyCode ?? 'USD')
  const buyerNumber = useAppState((state) => state.auth.user?.memberId ?? 0)
  const country = useAppState((state) => state.auth.user?.details?.country || 'USA')
  const payer: MoneyAccount = { currency, buyerNumber, country }
  return { payer, scope: useQueryScope(KEY, name, ...request) }
}

/** After a payment, a refund or a gate pass: what it changed is read, not guessed. */
export const readMoneyAgain = (): Promise<void> => queryClient.invalidateQueries({ queryKey: [KEY] })
