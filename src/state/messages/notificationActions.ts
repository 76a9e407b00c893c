import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import { registerForPush } from '../../platform/pushService'
import { memberApi } from '../../services/memberApi'
import type { SprocResult } from '../../services/sprocGateway'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction, NotificationsState } from '../appState'
import { watchSession } from '../member/memberSession'
import { snackbarActions } from './snackbarActions'

type Preference = Exclude<keyof NotificationsState, 'deviceToken'>

export const NOTIFICATION_TYPES = {
  COUNTERBIDS: 'Counterbids',
  OUTBID: 'Outbid',
  LOTSWON: 'Lots Won',
  LOTSLOST: 'Lots Lost',
  WATCHLIST: 'Watch List',
} as const

export type NotificationType = (typeof NOTIFICATION_TYPES)[keyof typeof NOTIFICATION_TYPES]

/** The kinds that the member can switch; the service knows them by name. */
const PREFERENCES: Partial<Record<NotificationType, { field: Preference; action: string }>> = {
  Counterbids: { field: 'counterBids', action: ACTION_TYPES.SET_COUNTERBID_PREFERENCE },
  Outbid: { field: 'outbid', action: ACTION_TYPES.SET_OUTBID_PREFERENCE },
  'Lots Won': { field: 'lotsWon', action: ACTION_TYPES.SET_LOTS_WON_PREFERENCE },
  'Lots Lost': { field: 'lotsLost', action: ACTION_TYPES.SET_LOTS_LOST_PREFERENCE },
}

/** Nothing when the service knows no preferences of this device. */
export function convertPreferences({ resultList = [] }: Pick<SprocResult, 'resultList'>) {
  if (!resultList.length) return
  const isIncluded = (kind: string) => {
    const included = resultList.find((row) => row.EMAIL_GROUP?.trim() === kind)?.INCLUDED
    return included && included !== '0' ? included : false
  }
  return Object.fromEntries(Object.entries(PREFERENCES).map(([kind, { field }]) => [field, isIncluded(kind)]))
}

const setPreferences = (preferences?: object) => ({
  type: ACTION_TYPES.SET_NOTIFICATION_PREFERENCES,
  response: { preferences },
})

const ALL_ON = { counterBids: true, lotsLost: true, lotsWon: true, outbid: true }

const checkNotificationPreferences =
  (memberId: number, deviceToken: string): DeferredAction<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession()
    const { data } = await memberApi.checkNotificationPreferencesSproc([memberId, deviceToken])
    if (isSameSession()) dispatch(setPreferences(convertPreferences(data)))
  }

export const notificationActions = {
  /** Asks the platform for a token and tells the member service whose device this is. Failures stay silent. */
  setNotificationRegistry:
    (memberId: number): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isSameSession = watchSession()
      try {
        const deviceToken = await registerForPush()
        if (!deviceToken || !isSameSession()) return
        const platform = `${device.platformName.toUpperCase()} | ${device.systemVersion}`
        await memberApi.registerDeviceSproc([memberId, deviceToken, device.model, platform])
        if (!isSameSession()) return
        dispatch({ type: ACTION_TYPES.SET_DEVICE_TOKEN, response: { deviceToken } })
        dispatch(setPreferences(ALL_ON))
        await dispatch(checkNotificationPreferences(memberId, deviceToken))
      } catch {
        // The last preferences stay.
      }
    },

  setNotificationType:
    (kind: NotificationType, on: boolean, deviceToken: string | undefined, memberId: number): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      if (!deviceToken) return void dispatch(snackbarActions.showError(i18n.translate('notifications.deviceTokenMissing')))
      const value = on ? 'Y' : 'N'
      try {
        await memberApi.setNotificationPreferenceSproc([memberId, deviceToken, kind, value])
        const preference = PREFERENCES[kind]
        if (preference) dispatch({ type: preference.action, response: { value } })
      } catch {
        // The switch goes back to what the service has.
      }
    },
}
