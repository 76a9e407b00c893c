import { cbc } from '@noble/ciphers/aes.js'
import { bytesToUtf8, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js'
import { md5 } from '@noble/hashes/legacy.js'
import { randomBytes } from '../platform/randomBytes'

// Every engine has these two, but React Native's types don't know them.
declare function atob(encoded: string): string
declare function btoa(binary: string): string

// OpenSSL's form of a text encrypted with a passphrase, Base64 of: "Salted__", 8 bytes of salt, AES-256-CBC.
// The services and the web site read and write it so.
const PREFIX = 'Salted__'
const SALT_END = PREFIX.length + 8

function cipher(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt)
  const first = md5(secret)
  const second = md5(concatBytes(first, secret))
  const iv = md5(concatBytes(second, secret))
  return cbc(concatBytes(first, second), iv)
}

export function encryptText(text: string, passphrase: string): string {
  const salt = randomBytes(SALT_END - PREFIX.length)
  const encrypted = cipher(passphrase, salt).encrypt(utf8ToBytes(text))
  return btoa(PREFIX + String.fromCharCode(...salt, ...encrypted))
}

/** Null for a text that this passphrase does not open. */
export function decryptText(encrypted: string, passphrase: string): string | null {
  try {
    const binary = atob(encrypted)
    if (!binary.startsWith(PREFIX)) return null
    const bytes = Uint8Array.from(binary, (character) => character.charCodeAt(0))
    const opened = cipher(passphrase, bytes.subarray(PREFIX.length, SALT_END)).decrypt(bytes.subarray(SALT_END))
    const text = bytesToUtf8(opened)
    return text.includes('\uFFFD') ? null : text
  } catch {
    return null
  }
}
