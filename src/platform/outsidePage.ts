import { Linking } from 'react-native'
import { openLink } from './openLink'
import { readReturn, type ExpectedReturn, type PageEnd } from './readReturn'

const SCHEME = 'rareveroz://'

let endVisit: (() => void) | undefined
/** The link of the newest return that has counted: Android goes on naming it as the one that started the application. */
let counted: string | undefined

function takeReturn(link: string, expected: ExpectedReturn): PageEnd | undefined {
  const found = link.startsWith(SCHEME) ? readReturn(link.slice(SCHEME.length), expected) : undefined
  if (found) counted = link
  return found
}

/** A visit to a page of another company, in the system's browser: there the member knows that it is theirs. */
export const outsidePage = {
  /** Pages add a slash and a path to it. */
  returnAddress: 'rareveroz:/',

  /**
   * Called with the press, though the address may still be on its way; without one nothing opens. Only while the visit
   * lasts, a link can end it. A member who comes back without one may still go on there, so the visit lasts until
   * another one begins.
   */
  async open(address: Promise<string | undefined>, expected: ExpectedReturn): Promise<PageEnd> {
    endVisit?.()
    const page = await address
    if (!page || !(await openLink(page))) return { end: 'left' }
    return new Promise((resolve) => {
      const subscription = Linking.addEventListener('url', ({ url }) => end(takeReturn(url, expected)))
      function end(result: PageEnd | undefined) {
        if (!result) return
        subscription.remove()
        endVisit = undefined
        resolve(result)
      }
      endVisit = () => end({ end: 'left' })
    })
  },

  /** The return from a visit during which the system has ended the application: it starts with the link. Each counts once. */
  async missed(expected: ExpectedReturn): Promise<PageEnd | undefined> {
    const link = await Linking.getInitialURL()
    return link && link !== counted ? takeReturn(link, expected) : undefined
  },

  /** Calls back when something may have been missed since the start; here only a start can bring it. */
  onMissed: (_look: () => void): void => {},
}
