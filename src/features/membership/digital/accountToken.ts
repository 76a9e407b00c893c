import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/** The form in which the App Store keeps with a purchase for whom it was made; nobody else reads the member out of it. */
export const accountToken = (memberId: string | number): string =>
  bytesToHex(sha256(utf8ToBytes(`member ${memberId}`))).replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*$/, '$1-$2-5$3-8$4-$5')
