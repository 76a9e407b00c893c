import { utf8ToBytes } from '@noble/ciphers/utils.js'
import { randomBytes } from '../platform/randomBytes'
import { passphraseCipher, SALT_LENGTH, SALT_MARK } from './textCipher'

// Every engine has it, but React Native's types don't know it.
declare function btoa(binary: string): string

/** The counterpart of `decryptText`; each call gives another text. */
export function encryptText(text: string, passphrase: string): string {
  const salt = randomBytes(SALT_LENGTH)
  const encrypted = passphraseCipher(passphrase, salt).encrypt(utf8ToBytes(text))
  return btoa(SALT_MARK + String.fromCharCode(...salt, ...encrypted))
}
