/*
 * Draws the start screen and keeps its right-hand button in step with the member's sign-in state.
 * The button is only announced to the shell here; navigator events come back to a handler that
 * opens the sign-in screen, dispatches the logout or hands the event to the parent. Once the state
 * changes, the greeting and the button follow by themselves.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { openKeywordSearch } from '../search/keywordSearch'
import { SearchBar } from '../search/SearchBar'
import type { LayoutFunctions } from '../shell/layoutFunctions'
import { BUTTONS, getRoutes } from '../shell/routes'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { AuthActions } from '../state/authActions'
import { BrandLogo } from '../ui/BrandLogo'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'

type HomeProps = ScreenComponentProps & Pick<LayoutFunctions, 'setScreenRightButtons' | 'parentNavigatorEvent'>

export function Home({ testID, navigator, setScreenRightButtons, parentNavigatorEvent }: HomeProps) {
  const dispatch = useAppDispatch()
  // Reduced to a boolean, so other changes to the user do not set the button again.
  const isSignedIn = useAppState((state) => Boolean(state.auth.user?.isAuthenticated))
  const firstName = useAppState((state) => state.auth.user?.details?.firstName)

  useEffect(() => {
    // Runs again when the sign-in state changes, which swaps one button for the other.
    setScreenRightButtons({ screen: testID, rightButtons: [isSignedIn ? BUTTONS.SIGN_OUT_BTN : BUTTONS.SIGN_IN_BTN] })
  }, [isSignedIn, setScreenRightButtons, testID])

  useEffect(() => {
    // The last branch matters: without it this handler would swallow the events meant for the
    // parent. Routes are asked for when the event comes, not when the handler is set.
    navigator.setOnNavigatorEvent((event) => {
      if (event.id === 'signin') navigator.push(getRoutes().SIGN_IN)
      else if (event.id === 'signout') void dispatch(AuthActions.logout())
      else parentNavigatorEvent(event)
    })
  }, [dispatch, navigator, parentNavigatorEvent])

  return (
    <View style={styles.screen}>
      <SearchBar navigator={navigator} onSearch={(text) => openKeywordSearch(text, navigator, getRoutes().HOME)} />
      <View style={styles.content}>
        <BrandLogo size={40} />
        {isSignedIn && (
          <Text variant="heading" testID="memberName">
            {firstName}
          </Text>
        )}
        <Text color="textMuted">{i18n.translate('sidebar.home')}</Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing.md },
})
