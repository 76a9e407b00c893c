import { getBuildSettings } from '../site/buildSettings'

/** The services send most picture addresses without a scheme. */
export function pictureAddress(address: string | null | undefined): string {
  if (!address) return ''
  return /https?:\/\//.test(address) ? address : getBuildSettings().pictureScheme + address
}
