import { useEffect, type ReactNode } from 'react'
import { i18n } from '../i18n/i18n'
import { useAppState } from '../state/appStateStore'
import { EmptyState } from '../ui/EmptyState'
import type { Navigator } from './Navigator'
import { getRoutes } from './routes'
import type { ScreenRegistration } from './screenList'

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

/** An empty list would tell a member that he has nothing. The bar may name an invoice, and has buttons for what is not there any more. */
function ClosedScreen({ text, route, navigator }: ClosedScreenProps) {
  useEffect(() => {
    if (!route) return
    const { title = '', navigatorButtons } = getRoutes()[route]
    navigator.setTitle({ title })
    navigator.setButtons({ rightButtons: null })
    return () => navigator.setButtons({ rightButtons: navigatorButtons?.rightButtons ?? null })
  }, [navigator, route])
  return (
    <EmptyState
      isPage
      icon="account"
      title={text}
      actionText={i18n.translate('sidebar.signIn')}
      onAction={() => navigator.showModal('SIGN_IN_MODAL')}
      testId="signInInvitation"
    />
  )
}
