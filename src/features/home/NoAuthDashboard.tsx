import { lazy, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { earlierSignIn } from '../../state/member/earlierSignIn'
import { BusyWheel } from '../../ui/BusyWheel'
import { Card } from '../../ui/Card'
import { theme } from '../../ui/theme'
import { noAuthDashboardData, tilesOfSite } from './dashboardTiles'
import { HomeGroups } from './HomeGroups'
import { RegisterInvitation } from './RegisterInvitation'

const SignInForm = lazy(async () => ({ default: (await import('../account/SignInForm')).SignInForm }))

const EXPLORE: Record<string, TextKey> = { DEZUVI: 'dashboard.exploreVY', WRKHUS: 'dashboard.exploreWH' }

/** Invites newcomers to register; whoever has signed in on this device before can do so again right here. */
export function NoAuthDashboard({ navigator }: { navigator: Navigator }) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const [previousLogin, setPreviousLogin] = useState<boolean>()

  useEffect(() => {
    dispatch(AuthActions.clearSignInErrorResponse())
    void earlierSignIn.exists().then(setPreviousLogin)
  }, [dispatch])

  // A moment: better than an invitation that gives way to the form.
  if (previousLogin === undefined) return null
  const isSideBySide = isTablet() && previousLogin
  return (
    <View style={[styles.dashboard, isSideBySide && styles.row]}>
      {previousLogin ? (
        <Card title={i18n.translate('signin.memberSignIn')} style={isSideBySide && styles.side}>
          <Suspense fallback={<BusyWheel />}>
            <SignInForm navigator={navigator} fromDashboard />
          </Suspense>
        </Card>
      ) : (
        <RegisterInvitation site={site} navigator={navigator} />
      )}
      <View style={[styles.explore, isSideBySide && styles.side]}>
        <HomeGroups
          tiles={tilesOfSite(noAuthDashboardData, site)}
          navigator={navigator}
          testPrefix="noAuthDashboard"
          name={i18n.translate(EXPLORE[site.siteCode ?? ''] ?? 'dashboard.explore')}
          oneColumn={isSideBySide}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  dashboard: { gap: theme.spacing.lg },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  explore: { gap: theme.spacing.md },
  side: { flex: 1 },
})
