import { expect, test } from '@jest/globals'
import { Platform } from 'react-native'
import { openApplication } from './application'
import { device, emit } from './device/device'
import { chooseRegion, library, signIn, text } from './steps'

const RECORD = '/mds-api/v1/member/membership/digital-membership'

// Only one platform has a store that sells memberships.
const inAppStore = Platform.OS === 'ios' ? test : test.skip

const recorded = () => sandbox.world().members.filter(({ isDigital }) => isDigital).map(({ user }) => user)

inAppStore('what was charged before a crash is recorded for whoever signs in, as soon as the service can', async () => {
  device.store.charge('membership.digital.year')
  sandbox.fail({ path: RECORD, status: 503, times: 1 })
  await openApplication()
  await chooseRegion()
  await signIn('guest')
  await library().waitFor(() => {
    emit('appStateDidChange', { app_state: 'active' })
    expect(recorded()).toEqual(['guest'])
  })
  await text('Your digital membership has been recorded.')
  await library().waitFor(() => expect(device.store.unfinished).toEqual([]))
})
