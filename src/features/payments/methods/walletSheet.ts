import { getBuildSettings } from '../../../site/buildSettings'
import type { WalletResult } from '../checkout/chosenMethod'

interface WalletRequest {
  /** "PAYPAL", "GPAY" or "APLPAY". */
  code: string
  /** Opens the provider's sheet. */
  token: string
  merchantName?: string
  currency: string
  /** In cents. */
  total: number
}

/** The page on which the payment provider shows a wallet's sheet. */
export const walletAddress = ({ code, token, merchantName = '', currency, total }: WalletRequest): string =>
  `${getBuildSettings().walletPage}?${new URLSearchParams({ wallet: code, token, merchant: merchantName, currency, total: (total / 100).toFixed(2) })}`

const RETURN = 'rareveroz://wallet?'

/** What the sheet leads back with: an authorisation, or none where it was closed; nothing for any other address. */
export function readWalletReturn(address: string): { result?: WalletResult } | undefined {
  if (!address.startsWith(RETURN)) return undefined
  const { nonce, ...facts } = Object.fromEntries(new URLSearchParams(address.slice(RETURN.length)))
  return nonce ? { result: { nonce, ...facts } } : {}
}
