import * as Notifications from 'expo-notifications'

let unregistering = Promise.resolve()

/** The token under which this device gets push notifications; nothing when the user or the platform allows none. */
export async function registerForPush(): Promise<string | undefined> {
  const { granted } = await Notifications.requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  })
  if (!granted) return
  await unregistering
  const { data } = await Notifications.getDevicePushTokenAsync()
  return data
}

/** The user can take it back in the phone's settings, whatever was registered before. */
export const isPushAllowed = async (): Promise<boolean> => (await Notifications.getPermissionsAsync()).granted

/** What comes for a member who has signed out is nobody else's business. */
export function unregisterFromPush(): void {
  unregistering = Notifications.unregisterForNotificationsAsync().catch(() => {})
}
