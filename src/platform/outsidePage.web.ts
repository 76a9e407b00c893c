import { readReturn, type ExpectedReturn, type PageEnd } from './readReturn'

/** Written by the return page, which is a tab of its own. */
const RETURN = 'outsideReturn'
/** Read by the return page, which has a few words of its own. */
const LANGUAGE = 'outsideLanguage'
const CLOSED_CHECK = 500

let endVisit: (() => void) | undefined

/** Each return counts once. */
function takeReturn(expected: ExpectedReturn): PageEnd | undefined {
  const found = readReturn(localStorage.getItem(RETURN) ?? '', expected)
  if (found) localStorage.removeItem(RETURN)
  return found
}

export const outsidePage = {
  returnAddress: `${globalThis.location?.origin}/returned.html?`,

  async open(address: Promise<string | undefined>, expected: ExpectedReturn): Promise<PageEnd> {
    endVisit?.()
    // Only with the press itself a browser opens a tab; until there is an address it is empty.
    const tab = window.open()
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
}
