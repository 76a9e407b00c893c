/*
 * Wraps a screen that reads MobX stores, handing it the store and drawing the shared message and
 * modal over it. The screen does not call the layout: it writes title, buttons or modal into the
 * settings and layout stores, and the observers here carry them to the navigator or the overlay.
 * Navigator events take a path of their own, through `NavigatorEvents`.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Navigator } from '../shell/Navigator'
import type { NavButton, RouteKey } from '../shell/routes'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { layoutStore } from '../state/layoutStore'
import { appSettingsStore } from '../state/site/appSettingsStore'
import { ModalOverlay } from '../ui/ModalOverlay'
import { theme } from '../ui/theme'
import { useCurrentRoute, useIsVisible, type PassedProps } from './currentRoute'
import { StateMessage } from './StateMessage'

interface RootStoreScreenLayoutProps {
  Screen: ComponentType<any>
  route?: RouteKey
  /** Handed to the screen. */
  store: object
  screenProps: ScreenComponentProps & PassedProps
}

/** Draws a screen that works on the observable stores. */
export const RootStoreScreenLayout = observer(function RootStoreScreenLayout(props: RootStoreScreenLayoutProps) {
  const { Screen, route, store, screenProps } = props
  const { navigator, isModal = false } = screenProps
  const visible = useIsVisible(navigator)
  useCurrentRoute(route, visible, screenProps)

  return (
    <View style={styles.screen} testID="layoutView">
      {visible && <TitleBar navigator={navigator} />}
      <NavigatorEvents navigator={navigator} isModal={isModal} />
      <Screen {...screenProps} store={store} />
      {visible && <StateMessage />}
      <ModalOverlay
        showModal={visible && layoutStore.getShowLayoutModalWrapper()}
        InnerView={LayoutModal}
        viewStyleFromProps={layoutStore.getModalInnerViewStyle()}
        disableAndroidBack
      />
    </View>
  )
})

/**
 * An observer of its own, so it draws again when the stored view changes or when something
 * observable that the view reads does. With no view set it draws nothing.
 */
const LayoutModal = observer(() => layoutStore.getModalWrapperInnerView()?.())

/**
 * Gives the bar of the screen in sight what is put into the settings store. Like the events it stands before the
 * screen, which may put something there as soon as it opens.
 */
function TitleBar({ navigator }: { navigator: Navigator }) {
  // A `reaction` skips the value it starts with and fires only on a change. Emptying both values
  // first makes a title count as new even if the former screen had the same one: "Bids" after
  // "Bids" would otherwise never reach this bar.
  useEffect(() => {
    appSettingsStore.setScreenTitle('')
    appSettingsStore.setScreenRightButtons(undefined)
    // The empty title of a reset is falsy and is not passed on, so the bar keeps what it has until
    // a screen sets a real one.
    const stopTitle = reaction(appSettingsStore.getScreenTitle, (title) => title && navigator.setTitle({ title }))
    const stopButtons = reaction(
      appSettingsStore.getScreenRightButtons,
      (rightButtons) => rightButtons && navigator.setButtons({ rightButtons: rightButtons as readonly NavButton[] }),
    )
    // `TitleBar` is mounted only while its screen is visible, so a screen out of sight stops
    // listening and does not take titles meant for another.
    return () => {
      stopTitle()
      stopButtons()
    }
  }, [navigator])
  return null
}

function NavigatorEvents({ navigator, isModal }: { navigator: Navigator; isModal: boolean }) {
  useEffect(() => {
    navigator.setOnNavigatorEvent(({ id }) => {
      // Going back in a modal closes the modal; elsewhere it leaves one screen. Other events are
      // ignored.
      if (id === 'dismissModal' || (id === 'backPress' && isModal)) navigator.dismissModal()
      else if (id === 'backPress') navigator.pop()
    })
  }, [navigator, isModal])
  return null
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.background },
})
