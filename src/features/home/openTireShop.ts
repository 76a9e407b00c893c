/*
 * Opens the tyre shop in the member's language, signed in where possible. The token is fetched
 * first, then built into the address, and only then is the link opened.
 */
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import { openLink } from '../../platform/openLink'
import { memberApi } from '../../services/memberApi'
import { ENDPOINT_CONFIG } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { appStateStore } from '../../state/appStateStore'

/** Signs the member in at the shop; without a token he signs in there himself. */
async function readToken({ memberId, details }: Member): Promise<string | undefined> {
  // Without a member number or contact no request is made.
  if (!memberId || !details?.contact) return undefined
  const { firstName: first_name, lastName: last_name, contact } = details
  const ssoMemberOXUVO = { first_name, last_name, email: contact.email, member_id: memberId }
  try {
    return (await memberApi.generateSSOHandShakeToken({ ssoMemberOXUVO })).data?.token
  } catch (error) {
    // A failure is logged and ends as undefined, so the shop still opens, only without a token.
    logFailure('The tyre shop gives no token', error)
    return undefined
  }
}

function tireShopAddress(shop: string, language: string, token?: string): string {
  // Parts that do not apply are falsy and drop out: Finnish with the token "a b" gives
  // "lang=fi&token=a%20b".
  const parameters = [language === 'fi' && 'lang=fi', token && `token=${encodeURIComponent(token)}`].filter(Boolean)
  return parameters.length ? `${shop}/?${parameters.join('&')}` : shop
}

export async function openTireShop(): Promise<void> {
  // With nobody signed in, the empty object makes readToken return undefined.
  const token = await readToken(appStateStore.getState().auth.user ?? {})
  await openLink(tireShopAddress(ENDPOINT_CONFIG.TIRE_SEARCH_DOMAIN, i18n.currentLanguage(), token))
}
