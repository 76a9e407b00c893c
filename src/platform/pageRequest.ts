/** Checkouts and identifications lead back to the application by a link of its own, which is no page. */
const RETURN_SCHEME = /^rareveroz:/i
const PAGE = /^(https?|about|blob|data):/i
const CALL_OR_MESSAGE = /^(tel|mailto|sms):/i

/**
 * What becomes of an address to which a page inside the application wants to go: another page, the end of the visit, a
 * call or a message that the system begins. No page opens other applications.
 */
export function pageRequest(address: string): 'load' | 'return' | 'system' | 'refuse' {
  if (PAGE.test(address)) return 'load'
  if (RETURN_SCHEME.test(address)) return 'return'
  return CALL_OR_MESSAGE.test(address) ? 'system' : 'refuse'
}
