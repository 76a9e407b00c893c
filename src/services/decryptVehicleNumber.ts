import { appInfo } from '../site/buildSettings'
import { decryptText } from './textCipher'

/** The whole number of a vehicle; one that this build's passphrase does not open shows masked. */
export const decryptVehicleNumber = (encrypted: string | null | undefined, masked: string): string =>
  (encrypted && decryptText(encrypted, appInfo.vin_token)) || masked
