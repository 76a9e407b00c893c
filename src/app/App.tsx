/*
 * Starts the launch as soon as the module loads and draws the root of the application around
 * whatever the launch opens. The two meet in `navigation`: `ScreenLoading` stands there until a
 * first stack exists, then `NavigationHost` takes over. Providers wrap the screens, while the
 * hosts for messages, prompts and alerts stand beside them.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { useLayoutEffect, useSyncExternalStore } from 'react'
import { KeyboardAvoidingView, StatusBar, StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { expectLaunchLink } from '../platform/appLinks'
import { device } from '../platform/device'
import { PageFailure } from '../platform/pageFailure'
import { queryClient } from '../services/queryClient'
import { navigation } from '../shell/navigation'
import { NavigationHost } from '../shell/NavigationHost'
import { RatingPrompt } from '../shell/RatingPrompt'
import { ScreenLoading } from '../shell/ScreenLoading'
import { appStateStore } from '../state/appStateStore'
import { AlertHost } from '../ui/AlertHost'
import { BusyOverlayHost } from '../ui/BusyOverlayHost'
import { GestureGround } from '../ui/GestureGround'
import { LayerHost } from '../ui/LayerHost'
import { layers } from '../ui/layers'
import { MessageHost } from '../ui/MessageHost'
import { WebPageFailure } from '../ui/WebPageFailure'
import { appLauncher } from './appLauncher'

// At module level this runs once, however often `App` is mounted or drawn.
void appLauncher.launch()

export function App() {
  // The snapshot is a boolean, so going from one stack to two does not draw `App` again; going
  // from none to one does.
  const started = useSyncExternalStore(navigation.subscribe, () => navigation.read().stacks.length > 0)
  // The effect returns the function without calling it, which makes it the cleanup: it runs when
  // `App` is unmounted, not when it is mounted.
  useLayoutEffect(() => expectLaunchLink, [])
  return (
    <GestureGround style={styles.fill} onStartShouldSetResponderCapture={layers.noteTouch}>
      <StatusBar barStyle="dark-content" />
      {/* Android draws its keyboard over the application and leaves it to make room. */}
      <KeyboardAvoidingView behavior="padding" enabled={device.platformName === 'android'} style={styles.fill}>
        <SafeAreaProvider>
          <Provider store={appStateStore}>
            <QueryClientProvider client={queryClient}>
              <PageFailure value={WebPageFailure}>
                <LayerHost>{started ? <NavigationHost /> : <ScreenLoading />}</LayerHost>
              </PageFailure>
            </QueryClientProvider>
            <MessageHost />
          </Provider>
          <RatingPrompt />
          <BusyOverlayHost />
          <AlertHost />
        </SafeAreaProvider>
      </KeyboardAvoidingView>
    </GestureGround>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
