import * as Notifications from 'expo-notifications'

/** The token under which this device gets push notifications; nothing when the user or the platform allows none. */
export async function registerForPush(): Promise<string | undefined> {
  const { granted } = await Notifications.requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  })
  if (!granted) return
  const { data } = await Notifications.getDevicePushTokenAsync()
  return data
}
