import { cbc } from '@noble/ciphers/aes.js'
import { md5 } from '@noble/hashes/legacy.js'
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js'

import { appInfo } from '../site/buildSettings'

/** Every runtime has it; the phones' types leave it out. */
declare const atob: (text: string) => string

const SALT_MARK = 'Salted__'
const KEY_LENGTH = 32
const VECTOR_LENGTH = 16

const bytesOf = (binary: string) => Uint8Array.from(binary, (character) => character.charCodeAt(0))

/** Key and initial vector out of a passphrase, the way OpenSSL derives them. */
function deriveKey(passphrase: Uint8Array, salt: Uint8Array) {
  let derived = new Uint8Array()
  let block = new Uint8Array()
  while (derived.length < KEY_LENGTH + VECTOR_LENGTH) {
    block = md5(concatBytes(block, passphrase, salt))
    derived = concatBytes(derived, block)
  }
  return { key: derived.slice(0, KEY_LENGTH), vector: derived.slice(KEY_LENGTH, KEY_LENGTH + VECTOR_LENGTH) }
}

/**
 * The whole number of a vehicle that the services send encrypted (AES-256-CBC in OpenSSL's salted Base64 form).
 * One that this build's passphrase does not open shows masked.
 */
export function decryptVehicleNumber(encrypted: string | undefined, masked: string): string {
  if (!encrypted) return masked
  try {
    const binary = atob(encrypted)
    if (!binary.startsWith(SALT_MARK)) return masked
    const bytes = bytesOf(binary)
    const { key, vector } = deriveKey(utf8ToBytes(appInfo.vin_token), bytes.slice(8, 16))
    const plain = cbc(key, vector).decrypt(bytes.slice(16))
    // A wrong passphrase can leave a valid padding behind by chance, but no plain letters and digits.
    const text = String.fromCharCode(...plain)
    return /^[\x20-\x7e]+$/.test(text) ? text : masked
  } catch {
    return masked
  }
}
