import { constants, generateKeyPairSync, privateDecrypt, randomUUID } from 'node:crypto'

interface VaultCard {
  brand: string
  last4: string
  month: string
  year: string
}

const BRANDS: [pattern: RegExp, brand: string][] = [
  [/^4/, 'Visa'], [/^(5[1-5]|2[2-7])/, 'Mastercard'], [/^3[47]/, 'American Express'], [/^(6011|65|64[4-9])/, 'Discover'],
  [/^(30[0-5]|36|38)/, 'Diners Club'], [/^35/, 'Japan Credit Bureau'], [/^(50|5[6-9]|6)/, 'Maestro'],
]

/** Made on first use: most runs take no card. */
let keys: ReturnType<typeof makeKeys> | undefined
const makeKeys = () => generateKeyPairSync('rsa', { modulusLength: 2048 })

/** The kinds of payment methods that a card is. */
export const isCard = (method: unknown): boolean => method === 'CRDCARD' || method === 'DBTCARD'

/** Cards that are declined when money is taken, by their last four digits. */
const DECLINED: Record<string, string> = { '0002': 'PROCESSOR_DECLINED', '0069': 'EXPIRED_CARD' }
export const refusalOf = (last4: unknown): string | undefined => DECLINED[String(last4)]

/** The card processor: the only place that ever sees a card's number. It keeps what may be shown. */
export class CardVault {
  private cards = new Map<string, VaultCard>()

  publicKey() {
    keys ??= makeKeys()
    return { ...keys.publicKey.export({ format: 'jwk' }), kid: 'sandbox-key', alg: 'RSA-OAEP-256', use: 'enc' }
  }

  /** Takes number, expiry and code, encrypted with the public key; nothing for what cannot be read or is no card. */
  tokenise(encrypted: unknown): string | undefined {
    try {
      const text = privateDecrypt(
        { key: (keys ??= makeKeys()).privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' }, Buffer.from(String(encrypted), 'base64'),
      )
      const { number, expirationMonth: month, expirationYear: year, securityCode } = JSON.parse(text.toString('utf8'))
      if (!/^\d{12,19}$/.test(number) || !/^\d\d$/.test(month) || !/^\d{4}$/.test(year) || !/^\d{3,4}$/.test(securityCode)) return undefined
      const token = `card-${randomUUID()}`
      this.cards.set(token, { brand: BRANDS.find(([pattern]) => pattern.test(number))?.[1] ?? 'Card', last4: number.slice(-4), month, year })
      return token
    } catch {
      return undefined
    }
  }

  /** What a token stands for: nothing where something else than a card is to pay. */
  card = (token: unknown, method: unknown): VaultCard | undefined => (isCard(method) ? this.cards.get(String(token)) : undefined)
}
