import type { BalanceSummary } from '../../../services/billingRecords'

/** A deposit buys ten times its amount; without one there is this much. */
const WITHOUT_DEPOSIT = 1200
export const MOST_BUYING_POWER = 999_999_999

/** What has to be paid in for a buying power; amounts in whole units but `due`, which is in cents. */
export interface DepositPrice {
  /** Of which a tenth is paid. */
  subtotal: number
  /** Counts as bought already. */
  less: { kind: 'buyingPower' | 'deposit'; amount: number } | undefined
  due: number
}

export function depositDue(wanted: number, balance: BalanceSummary): DepositPrice {
  const deposit = Math.trunc(balance.depositOnFile ?? 0)
  const power = Math.trunc(balance.highBidLimitAmount ?? 0)
  const tenth = (amount: number) => Math.round(amount * 10)
  if (deposit > 0) {
    // Without open bids the whole buying power stays the member's, and only the rest is bought.
    if (power === 10 * deposit && balance.highBidLimitCurrentAmount === 0) {
      return { subtotal: wanted - power, less: { kind: 'buyingPower', amount: power }, due: tenth(wanted - power) }
    }
    return { subtotal: wanted, less: { kind: 'deposit', amount: deposit }, due: tenth(wanted) - deposit * 100 }
  }
  return power === WITHOUT_DEPOSIT ? { subtotal: wanted, less: undefined, due: tenth(wanted) } : { subtotal: 0, less: undefined, due: 0 }
}

export type BuyingPowerFault = 'missing' | 'notMore' | 'tooMuch'

/** What is wrong with the buying power that was typed: digits only. */
export function buyingPowerFault(typed: string, { highBidLimitAmount = 0 }: BalanceSummary): BuyingPowerFault | undefined {
  const wanted = Number(typed)
  if (!wanted) return 'missing'
  if (wanted > MOST_BUYING_POWER) return 'tooMuch'
  return wanted <= highBidLimitAmount ? 'notMore' : undefined
}
