/*
 * Starts an application that draws one word inside the providers, drawer and navigator of common
 * libraries, with no code of the project itself. The store and the query client are made as the
 * module loads, before the first drawing, and the screen takes no data from either. Libraries that
 * the tree does not need are held in a list, whose length goes into the screen's accessibility
 * label.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import NetInfo from '@react-native-community/netinfo'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { FlashList } from '@shopify/flash-list'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import axios from 'axios'
import { registerRootComponent } from 'expo'
import { Image } from 'expo-image'
import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import moment from 'moment-timezone/builds/moment-timezone-with-data-10-year-range'
import { useForm } from 'react-hook-form'
import { Text, View } from 'react-native'
import { Drawer } from 'react-native-drawer-layout'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import Svg from 'react-native-svg'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'

/** What any application on these libraries loads before it shows a word: the yardstick of the start. */
const Stack = createNativeStackNavigator()
const store = createStore((state: object = {}) => state)
const queryClient = new QueryClient()
/**
 * Naming the imports in code that runs keeps the build from dropping them as unused, so that
 * loading them counts in the start.
 */
const used = [AsyncStorage, NetInfo, FlashList, axios, Image, makeAutoObservable, moment, useForm, Animated, Svg]

const Home = observer(() => (
  <View testID="home" accessibilityLabel={`${used.length} libraries`}>
    <Text>Home</Text>
  </View>
))

// The drawer is mounted closed and its handlers do nothing, so nothing can open it.
registerRootComponent(() => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <Provider store={store}>
        <QueryClientProvider client={queryClient}>
          <Drawer open={false} onOpen={() => {}} onClose={() => {}} renderDrawerContent={() => null}>
            <NavigationContainer>
              <Stack.Navigator>
                <Stack.Screen name="Home" component={Home} />
              </Stack.Navigator>
            </NavigationContainer>
          </Drawer>
        </QueryClientProvider>
      </Provider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
))
