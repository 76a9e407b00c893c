/*
 * Starts the gallery as an Expo app, with the app's store and its hosts for layers, dialogs,
 * messages, alerts and the busy overlay around or beside it. The settings import must stay first:
 * modules run in import order, and the gallery's files read the theme while they load.
 */
import './installSettings'
import { registerRootComponent } from 'expo'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { appStateStore } from '../../src/state/appStateStore'
import { AlertHost } from '../../src/ui/AlertHost'
import { BusyOverlayHost } from '../../src/ui/BusyOverlayHost'
import { DialogHost } from '../../src/ui/DialogHost'
import { LayerHost } from '../../src/ui/LayerHost'
import { MessageHost } from '../../src/ui/MessageHost'
import { Gallery } from './Gallery'

registerRootComponent(() => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <Provider store={appStateStore}>
        <LayerHost>
          <DialogHost inSight>
            <Gallery />
          </DialogHost>
        </LayerHost>
        <MessageHost />
        <AlertHost />
        <BusyOverlayHost />
      </Provider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
))
