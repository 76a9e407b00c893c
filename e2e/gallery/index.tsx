import './installSettings'
import { registerRootComponent } from 'expo'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { AlertHost } from '../../src/ui/AlertHost'
import { BusyOverlayHost } from '../../src/ui/BusyOverlayHost'
import { LayerHost } from '../../src/ui/LayerHost'
import { SnackbarToastHost } from '../../src/ui/SnackbarToastHost'
import { Gallery } from './Gallery'

registerRootComponent(() => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <LayerHost>
        <Gallery />
      </LayerHost>
      <SnackbarToastHost />
      <AlertHost />
      <BusyOverlayHost />
    </SafeAreaProvider>
  </GestureHandlerRootView>
))
