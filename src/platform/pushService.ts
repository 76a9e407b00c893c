import * as Notifications from 'expo-notifications'

let unregistering = Promise.resolve()

/** The system puts its question once. The user can change the answer in the phone's settings, whatever was registered before. */
export async function askForPush(): Promise<boolean> {
  const { granted } = await Notifications.requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  })
  return granted
}

/**
 * The token under which this device gets push notifications; nothing when the user or the platform allows none. While its
 * service cannot be reached, iOS reports no failure: the token comes late, or never.
 */
export async function registerForPush(): Promise<string | undefined> {
  if (!(await askForPush())) return
  await unregistering
  const { data } = await Notifications.getDevicePushTokenAsync()
  return data
}

/** What comes for a member who has signed out is nobody else's business. */
export function unregisterFromPush(): void {
  unregistering = Notifications.unregisterForNotificationsAsync().catch(() => {})
}
