/*
 * Builds the home screen for somebody who is not signed in. On mount it asks `earlierSignIn`
 * whether there was a sign-in before, and it draws nothing until the answer is in. The answer then
 * chooses between the sign-in form and the invitation to register, and together with the window's
 * width it decides whether that part stands beside the tiles or above them. The same decision
 * feeds `homeShape`, so the tiles are laid out for the room that is really left.
 */
import { Suspense, useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { laterPart } from '../../platform/laterPart'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { earlierSignIn } from '../../state/member/earlierSignIn'
import { Card } from '../../ui/Card'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { noAuthDashboardData, tilesOfSite } from './dashboardTiles'
import { HomeBanners, type NewsInPlace } from './HomeBanners'
import { homeGap, homeShape } from './homeShape'
import { HomeTiles } from './HomeTiles'
import { HomeEnd } from './HomeEnd'
import { RegisterInvitation } from './RegisterInvitation'
import { useHomeWays } from './useHomeWays'

/**
 * Loaded by a dynamic import, so visitors who get the invitation need not wait for the form. The
 * `Suspense` below shows `FormBones` meanwhile.
 */
const SignInForm = laterPart(async () => (await import('../account/SignInForm')).SignInForm)

/**
 * Used twice: as the width of the form's column and as the amount taken off the window's width for
 * the tiles. Both must stay the same number.
 */
const FORM_WIDTH = 400
/** Of the window, from which on the form stands beside everything else. */
const ROOM_FOR_FORM = 900

/**
 * Keyed by site code. A site that is not listed, or has no code yet, gets the general
 * `dashboard.explore`.
 */
const EXPLORE: Record<string, TextKey> = { DEZUVI: 'dashboard.exploreVY', WRKHUS: 'dashboard.exploreWH' }

interface NoAuthDashboardProps {
  navigator: Navigator
  news: NewsInPlace
  lastSearchRow: ReactNode
}

/** Invites newcomers to register; whoever has signed in on this device before can do so again right here. */
export function NoAuthDashboard({ navigator, news, lastSearchRow }: NoAuthDashboardProps) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const ways = useHomeWays(tilesOfSite(noAuthDashboardData, site), navigator, 'noAuthDashboard')
  const { width } = useWindowDimensions()
  // Three states: undefined while the question is open, then true or false. The early return below
  // depends on telling undefined from false.
  const [previousLogin, setPreviousLogin] = useState<boolean>()

  useEffect(() => {
    dispatch(AuthActions.forgetRefusal())
    void earlierSignIn.exists().then(setPreviousLogin)
  }, [dispatch])

  // Beside the form there is less room for pictures.
  const hasForm = previousLogin && width >= ROOM_FOR_FORM
  // With an earlier sign-in, a window of 1000 leaves 600 for the tiles; one of 800 is below the
  // limit, so the form stands above them and the full 800 counts.
  const { collage } = homeShape(hasForm ? width - FORM_WIDTH : width, { isTablet: isTablet(), isMember: false })
  const gap = homeGap(isTablet())

  // A moment: better than an invitation that gives way to the form.
  if (previousLogin === undefined) return null
  // Made once and placed in the one tree below, whichever arrangement applies.
  const form = (
    <Card title={i18n.translate('signin.memberSignIn')}>
      <Suspense fallback={<FormBones />}>
        <SignInForm navigator={navigator} fromDashboard />
      </Suspense>
    </Card>
  )
  return (
    <>
      <HomeBanners navigator={navigator} names={news.onTop} />
      {/* One tree for both arrangements: a tablet may turn while somebody types. */}
      <View style={hasForm ? styles.columns : { gap }}>
        <View style={[{ gap }, hasForm && styles.side]}>
          {previousLogin ? form : <RegisterInvitation site={site} navigator={navigator} />}
          {lastSearchRow}
        </View>
        <View style={[{ gap }, hasForm && styles.main]}>
          <Text variant="subheading" heading={2} style={styles.explore}>
            {i18n.translate(EXPLORE[site.siteCode ?? ''] ?? 'dashboard.explore')}
          </Text>
          <HomeTiles ways={ways} collage={collage} />
        </View>
      </View>
      <HomeEnd navigator={navigator} lateNews={news.late} isWide={isTablet()} />
    </>
  )
}

/** Keeps the form's place: what stands below it stays there. */
const FormBones = () => (
  <View role="status" aria-label={i18n.translate('global.loading')} style={styles.form}>
    <Skeleton style={styles.name} />
    <Skeleton style={styles.field} />
    <Skeleton style={styles.name} />
    <Skeleton style={styles.field} />
    <Skeleton style={styles.button} />
  </View>
)

const { radii, spacing } = theme

/**
 * `columns` reverses the row: the form comes first in the tree, and so on top in the stacked
 * arrangement, yet stands at the far end when side by side. `main` takes what the fixed width of
 * `side` leaves. `form` has a fixed height, so the placeholder's size does not depend on its
 * bones.
 */
const styles = StyleSheet.create({
  form: { height: 385, gap: spacing.sm },
  name: { width: '30%', height: 16 },
  field: { height: 52, marginBottom: spacing.sm, borderRadius: radii.control },
  button: { height: 48, borderRadius: radii.control },
  explore: { marginTop: spacing.sm, marginBottom: -spacing.xs },
  columns: { flexDirection: 'row-reverse', alignItems: 'flex-start', gap: spacing.lg },
  main: { flex: 1 },
  side: { width: FORM_WIDTH },
})
