import { useEffect } from 'react'
import type { NavigatorEvent } from '../../shell/navigation'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import type { FreeRouteKey } from '../../shell/screenProperties'
import { useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'

/** The drawer has rows only for screens that open without properties. */
const isRoute = (key = ''): key is FreeRouteKey => key !== 'DRAWER' && Object.hasOwn(getRoutes(), key)

/** The home screen answers its title bar, and opens what the drawer beside it asks for. */
export function useHomeEvents(navigator: Navigator) {
  const dispatch = useAppDispatch()
  useEffect(() => {
    function answer(event: NavigatorEvent) {
      const wish = event.type === 'DeepLink' ? event.link : event.id
      if (wish === 'drawer') navigator.toggleDrawer()
      else if (wish === 'signin') navigator.push('SIGN_IN')
      else if (wish === 'signout' || wish === 'SIGNOUT') void dispatch(AuthActions.logout())
      else if (event.type !== 'DeepLink') navigator.leaveToLayout(event)
      else if (isRoute(wish)) navigator.push(wish)
    }
    navigator.setOnNavigatorEvent(answer)
  }, [dispatch, navigator])
}
