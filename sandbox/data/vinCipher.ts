/*
 * Encrypts a VIN into the salted passphrase format known from OpenSSL, and masks one for display.
 */
import { createCipheriv, createHash } from 'node:crypto'
import { VIN_TOKEN } from '../buildSettings'

/** Encrypts as the lot services do: AES-256-CBC under a passphrase, salted, in Base64. */
export function encryptVin(vin: string): string {
  // Derived from the VIN, so equal VINs give equal texts.
  const salt = createHash('md5').update(vin).digest().subarray(0, 8)
  const passphrase = Buffer.concat([Buffer.from(VIN_TOKEN), salt])
  let block = Buffer.alloc(0)
  let key = Buffer.alloc(0)
  // Each MD5 round adds 16 bytes: three make 48, of which 32 are the key and 16 the IV.
  while (key.length < 48) {
    block = createHash('md5').update(Buffer.concat([block, passphrase])).digest()
    key = Buffer.concat([key, block])
  }
  const cipher = createCipheriv('aes-256-cbc', key.subarray(0, 32), key.subarray(32, 48))
  return Buffer.concat([Buffer.from('Salted__'), salt, cipher.update(vin), cipher.final()]).toString('base64')
}

export const maskVin = (vin: string) => `${vin.slice(0, 11)}******`
