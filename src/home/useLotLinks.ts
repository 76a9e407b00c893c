import { useEffect } from 'react'
import { followAppLinks } from '../platform/appLinks'
import type { Navigator } from '../shell/Navigator'
import { getRoutes } from '../shell/routes'
import { useAppState } from '../state/appStateStore'
import { lotOfLink } from './lotOfLink'

/** Opens the lots to which links from outside lead, over whatever is open. They wait until a site has been chosen. */
export function useLotLinks(navigator: Navigator) {
  const hasSite = useAppState((state) => Boolean(state.siteConfig.siteCode))
  useEffect(() => {
    if (!hasSite) return
    return followAppLinks((link) => {
      const id = lotOfLink(link)
      if (!id) return
      const { LOTDETAILS } = getRoutes()
      navigator.dismissAllModals()
      navigator.push({ ...LOTDETAILS, passProps: { ...LOTDETAILS.passProps, id, lotCount: 1 } })
    })
  }, [navigator, hasSite])
}
