import { useEffect, useState } from 'react'
import { followAppLinks } from '../../platform/appLinks'
import type { Navigator } from '../../shell/Navigator'
import { appStateStore } from '../../state/appStateStore'
import { lotOfLink } from './lotOfLink'

/**
 * Opens the lots to which links from outside lead, over whatever is open. A home screen that opens without a site leaves
 * them to its successor: the choice of a site replaces every screen.
 */
export function useLotLinks(navigator: Navigator) {
  const [hasSite] = useState(() => Boolean(appStateStore.getState().siteConfig.siteCode))
  useEffect(() => {
    if (!hasSite) return
    return followAppLinks((link) => {
      const id = lotOfLink(link)
      if (!id) return
      navigator.dismissAllModals()
      navigator.push('LOTDETAILS', { id: Number(id) })
    })
  }, [navigator, hasSite])
}
