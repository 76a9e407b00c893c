import { onReturningToScreen } from './appActivity'
import { readReturn, type ExpectedReturn, type PageEnd } from './readReturn'

/** Written by the return page, which is a tab of its own. */
const RETURN = 'visitReturn'
/** Known to the visit's tab alone: a link on any other page leads to the return page too, and ends nothing. */
const VISIT = 'outsideVisit'
/** Read by the return page, which has a few words of its own. */
const LANGUAGE = 'outsideLanguage'
const CLOSED_CHECK = 500

let endVisit: (() => void) | undefined

/** Each return counts once. */
function takeReturn(expected: ExpectedReturn): PageEnd | undefined {
  const { visit, path } = JSON.parse(localStorage.getItem(RETURN) ?? '{}') as { visit?: string; path?: string }
  const found = visit === expected.id ? readReturn(path ?? '', expected) : undefined
  if (found) localStorage.removeItem(RETURN)
  return found
}

export const outsidePage = {
  returnAddress: `${globalThis.location?.origin}/returned.html?`,

  async open(address: Promise<string | undefined>, expected: ExpectedReturn): Promise<PageEnd> {
    endVisit?.()
    // Pages may share a number, or name none: how an earlier visit has ended says nothing about this one.
    takeReturn(expected)
    // Only with the press itself a browser opens a tab; until there is an address it is empty.
    const tab = window.open()
    const own = tab ?? window
    own.sessionStorage.setItem(VISIT, expected.id)
    localStorage.setItem(LANGUAGE, document.documentElement.lang)
    const page = await address.catch(() => undefined)
    if (!page) {
      tab?.close()
      return { end: 'left' }
    }
    if (!tab) {
      // A browser that opens no tabs goes there in this one; `missed` tells the end after the way back.
      window.location.assign(page)
      return new Promise(() => {})
    }
    // Another company's page could put the application's tab to another address.
    tab.opener = null
    tab.location.href = page
    return new Promise((resolve) => {
      const hear = () => end(takeReturn(expected))
      // The return page closes itself when it has written: what it wrote comes first.
      const timer = setInterval(() => tab.closed && end(takeReturn(expected) ?? { end: 'left' }), CLOSED_CHECK)
      function end(result: PageEnd | undefined) {
        if (!result) return
        clearInterval(timer)
        window.removeEventListener('storage', hear)
        endVisit = undefined
        resolve(result)
      }
      endVisit = () => {
        tab.close()
        end({ end: 'left' })
      }
      window.addEventListener('storage', hear)
    })
  },

  missed: async (expected: ExpectedReturn): Promise<PageEnd | undefined> => takeReturn(expected),

  /** Whoever has reloaded the application while the page was open comes back to it from there. */
  onMissed: (look: () => void): void => void onReturningToScreen(look),
}
