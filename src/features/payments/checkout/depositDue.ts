import type { BalanceSummary } from '../../../services/billingRecords'
import { amounts } from '../amounts'

/** A deposit buys ten times its amount; without one there is this much. */
const WITHOUT_DEPOSIT = 1200
export const MOST_BUYING_POWER = 999_999_999

/** What has to be paid in for a buying power, all in cents. */
interface DepositPrice {
  /** Of which a tenth is paid. */
  subtotal: number
  /** Counts as bought already. */
  less: { kind: 'buyingPower' | 'deposit'; amount: number } | undefined
  due: number
}

/** `wanted` in whole units. */
export function depositDue(wanted: number, balance: BalanceSummary): DepositPrice {
  const deposit = amounts.cents(balance.depositOnFile)
  const power = amounts.cents(balance.highBidLimitAmount)
  const price = (subtotal: number, less?: DepositPrice['less']) =>
    ({ subtotal, less, due: Math.round(subtotal / 10) - (less?.kind === 'deposit' ? less.amount : 0) })
  if (deposit > 0) {
    // Without open bids the whole buying power stays the member's, and only the rest is bought.
    const isFree = power === 10 * deposit && !balance.highBidLimitCurrentAmount
    return isFree ? price(wanted * 100 - power, { kind: 'buyingPower', amount: power }) : price(wanted * 100, { kind: 'deposit', amount: deposit })
  }
  return price(power === WITHOUT_DEPOSIT * 100 ? wanted * 100 : 0)
}

type BuyingPowerFault = 'missing' | 'notMore' | 'tooMuch'

/** What is wrong with the buying power that was typed, in whole units. */
export function buyingPowerFault(wanted: number, { highBidLimitAmount = 0 }: BalanceSummary): BuyingPowerFault | undefined {
  if (!wanted) return 'missing'
  if (wanted > MOST_BUYING_POWER) return 'tooMuch'
  return wanted <= highBidLimitAmount ? 'notMore' : undefined
}
