import { subtle } from '../platform/subtleCrypto'
import { getBuildSettings } from '../site/buildSettings'
import { outsideClient } from './httpClient'

declare function btoa(binary: string): string

/** What the card processor needs; nobody else is told any of it. */
interface CardSecrets {
  number: string
  /** "07" */
  expirationMonth: string
  /** "2028" */
  expirationYear: string
  securityCode: string
}

/** The processor's public key, as the payment services hand it out. */
export interface CardKey {
  kid?: string
  kty?: string
  n?: string
  e?: string
}

/** RSA-OAEP with SHA-256 takes 190 bytes with the usual key: there is room for the card and nothing else. */
async function encrypt(card: CardSecrets, { kty, n, e }: CardKey): Promise<string> {
  const algorithm = { name: 'RSA-OAEP', hash: 'SHA-256' } as const
  const key = await subtle.importKey('jwk', { kty, n, e } as never, algorithm, false, ['encrypt'])
  // Digits and marks alone: each is one byte.
  const text = Uint8Array.from(JSON.stringify(card), (sign) => sign.charCodeAt(0))
  const encrypted = await subtle.encrypt({ name: algorithm.name }, key as never, text)
  return btoa(String.fromCharCode(...new Uint8Array(encrypted)))
}

export const cardTokeniser = {
  /** Gives the token by which the services name the card from then on; fails where the processor gives none. */
  async tokenise(card: CardSecrets, key: CardKey): Promise<string> {
    const request = { keyId: key.kid, encryptionType: 'rsaoaep256', encryptedCard: await encrypt(card, key) }
    const { data } = await outsideClient.post<{ token?: string }>(getBuildSettings().cardTokeniserAddress, request, { timeout: 30_000 })
    if (!data?.token) throw new Error('The card processor gave no token')
    return data.token
  },
}
