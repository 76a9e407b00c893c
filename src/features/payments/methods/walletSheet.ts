import { getBuildSettings } from '../../../site/buildSettings'
import type { WalletResult } from '../checkout/chosenMethod'

interface WalletRequest {
  /** "PAYPAL", "GPAY" or "APLPAY". */
  code: string
  /** Opens the provider's sheet. */
  token: string
  merchantName?: string
  /** By which the wallets know the business. */
  appleMerchant?: string
  googleMerchant?: string
  /** Two letters. */
  country: string
  currency: string
  /** In cents. */
  total: number
}

/** The page on which the payment provider shows a wallet's sheet. */
export function walletAddress({ code, token, merchantName = '', appleMerchant = '', googleMerchant = '', country, currency, total }: WalletRequest): string {
  const request = new URLSearchParams({
    wallet: code, token, merchant: merchantName, merchantIdentifier: appleMerchant, googlePayMerchantId: googleMerchant, countryCode: country, currency,
    total: (total / 100).toFixed(2),
  })
  return `${getBuildSettings().walletPage}?${request}`
}

const RETURN = 'rareveroz://wallet?'

/** What the sheet leads back with: an authorisation, or none where it was closed; nothing for any other address. */
export function readWalletReturn(address: string): { result?: WalletResult } | undefined {
  if (!address.startsWith(RETURN)) return undefined
  const { nonce, ...facts } = Object.fromEntries(new URLSearchParams(address.slice(RETURN.length)))
  return nonce ? { result: { nonce, ...facts } } : {}
}
