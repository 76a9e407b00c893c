import { Linking } from 'react-native'

const OPENABLE = /^(https?|tel|mailto|sms|maps|geo|market|itms-apps|vyrdaapp|rareveroz):/i

/**
 * Hands an address to the system: browser, telephone, mail, maps, another application.
 * Addresses come from services too, so other schemes (script above all) are refused.
 */
export async function openLink(address: string): Promise<boolean> {
  if (!OPENABLE.test(address)) return false
  try {
    await Linking.openURL(address)
    return true
  } catch {
    return false
  }
}
