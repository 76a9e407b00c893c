import { device } from '../../platform/device'
import { registerForPush, unregisterFromPush } from '../../platform/pushService'
import { memberApi } from '../../services/memberApi'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { onMemberLeft, watchSession } from '../member/memberSession'

onMemberLeft(unregisterFromPush)

export const notificationActions = {
  /**
   * Asks the platform for a token and tells the member service whose device this is. Gives the token; nothing where the
   * user or the platform allows none.
   */
  setNotificationRegistry:
    (memberId: number, token = registerForPush()): DeferredAction<Promise<string | undefined>> =>
    async (dispatch) => {
      const isSameSession = watchSession()
      const deviceToken = await token
      if (!deviceToken || !isSameSession()) return
      const platform = `${device.platformName.toUpperCase()} | ${device.systemVersion}`
      await memberApi.registerDeviceSproc([memberId, deviceToken, device.model, platform])
      if (!isSameSession()) return
      dispatch({ type: ACTION_TYPES.SET_DEVICE_TOKEN, response: { deviceToken } })
      return deviceToken
    },
}
