import { useEffect, type ReactNode } from 'react'
import { i18n } from '../i18n/i18n'
import { useAppState } from '../state/appStateStore'
import type { Navigator } from './Navigator'
import { getRoutes } from './routes'
import type { ScreenRegistration } from './screenList'
import { SignInInvitation } from './SignInInvitation'

interface MembersOnlyProps {
  screen: Pick<ScreenRegistration, 'forMember' | 'route'>
  navigator: Navigator
  children: ReactNode
}

/** What shows or takes a member's own data gives way as soon as nobody is signed in, whatever ended the session. */
export function MembersOnly({ screen: { forMember, route }, navigator, children }: MembersOnlyProps) {
  const isMember = useAppState(({ auth }) => !!auth.user?.isAuthenticated)
  if (isMember || !forMember) return children
  return <ClosedScreen text={i18n.translate(forMember)} route={route} navigator={navigator} />
}

interface ClosedScreenProps extends Pick<ScreenRegistration, 'route'> {
  text: string
  navigator: Navigator
}

/** The bar may name an invoice, and has buttons for what is not there any more. */
function ClosedScreen({ text, route, navigator }: ClosedScreenProps) {
  useEffect(() => {
    if (!route) return
    const { title = '', navigatorButtons } = getRoutes()[route]
    navigator.setTitle({ title })
    navigator.setButtons({ rightButtons: null })
    return () => navigator.setButtons({ rightButtons: navigatorButtons?.rightButtons ?? null })
  }, [navigator, route])
  return <SignInInvitation text={text} navigator={navigator} />
}
