import * as Notifications from 'expo-notifications'
import { logFailure } from './logFailure'
import { storage } from './storage'

/** Stands on the device until the token of a member who has signed out is removed. */
const OWED_REMOVAL = 'owedPushRemoval'

/** One removal after the other, and none while a token is asked for: it would take the new one along. */
let removal: Promise<void> = Promise.resolve()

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
  await finishPushRemoval()
  const { data } = await Notifications.getDevicePushTokenAsync()
  return data
}

async function remove() {
  await Notifications.unregisterForNotificationsAsync()
  await storage.removeItem(OWED_REMOVAL)
}

function afterLastRemoval(work: () => Promise<void>): Promise<void> {
  removal = removal.catch(() => {}).then(work)
  return removal
}

/** What comes for a member who has signed out is nobody else's business. */
export function unregisterFromPush(): void {
  afterLastRemoval(async () => {
    await storage.setItem(OWED_REMOVAL, 'Y').catch(() => {})
    await remove()
  }).catch((error) => logFailure('The device still gets the notifications of who has signed out', error))
}

/** Without a connection Android keeps the token, and would hand it to the next member: rejects until it is removed. */
export const finishPushRemoval = (): Promise<void> =>
  afterLastRemoval(async () => {
    if (await storage.getItem(OWED_REMOVAL)) await remove()
  })
