import { useEffect } from 'react'
import type { LayoutFunctions } from '../../shell/layoutFunctions'
import type { NavigatorEvent } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes, type RouteKey } from '../../shell/routes'
import { useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'

const isRoute = (key = ''): key is RouteKey => key !== 'DRAWER' && Object.hasOwn(getRoutes(), key)

/** The home screen answers its title bar, and opens what the drawer beside it asks for. */
export function useHomeEvents(navigator: Navigator, parentNavigatorEvent: LayoutFunctions['parentNavigatorEvent']) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    function answer(event: NavigatorEvent) {
      const wish = event.type === 'DeepLink' ? event.link : event.id
      if (wish === 'drawer') navigator.toggleDrawer()
      else if (wish === 'signin') navigator.push(getRoutes().SIGN_IN)
      else if (wish === 'signout' || wish === 'SIGNOUT') void dispatch(AuthActions.logout())
      else if (event.type !== 'DeepLink') parentNavigatorEvent(event)
      else if (isRoute(wish)) navigator.push(getRoutes()[wish])
    }
    navigator.setOnNavigatorEvent(answer)
  }, [dispatch, navigator, parentNavigatorEvent])
}
