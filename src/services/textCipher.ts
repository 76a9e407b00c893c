import { cbc } from '@noble/ciphers/aes.js'
import { bytesToUtf8, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js'
import { md5 } from '@noble/hashes/legacy.js'
import { randomBytes } from '../platform/randomBytes'

// Every engine has them, but React Native's types don't know them.
declare function atob(encoded: string): string
declare function btoa(binary: string): string

// OpenSSL's form of a text encrypted with a passphrase, Base64 of: "Salted__", 8 bytes of salt, AES-256-CBC.
// The services and the web site read and write it so.
const SALT_MARK = 'Salted__'
const SALT_LENGTH = 8

function passphraseCipher(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt)
  const first = md5(secret)
  const second = md5(concatBytes(first, secret))
  const iv = md5(concatBytes(second, secret))
  return cbc(concatBytes(first, second), iv)
}

/** Null for a text that this passphrase does not open. */
export function decryptText(encrypted: string, passphrase: string): string | null {
  try {
    const binary = atob(encrypted)
    if (!binary.startsWith(SALT_MARK)) return null
    const bytes = Uint8Array.from(binary.slice(SALT_MARK.length), (character) => character.charCodeAt(0))
    const cipher = passphraseCipher(passphrase, bytes.subarray(0, SALT_LENGTH))
    const text = bytesToUtf8(cipher.decrypt(bytes.subarray(SALT_LENGTH)))
    return text.includes('\uFFFD') ? null : text
  } catch {
    return null
  }
}

/** Each call gives another text. */
export function encryptText(text: string, passphrase: string): string {
  const salt = randomBytes(SALT_LENGTH)
  const encrypted = passphraseCipher(passphrase, salt).encrypt(utf8ToBytes(text))
  return btoa(SALT_MARK + String.fromCharCode(...salt, ...encrypted))
}
