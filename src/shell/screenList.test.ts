/*
 * Reads the same row of the screen list before and after the build settings change, to show that a
 * screen's traits follow the device.
 */
import { afterEach, expect, it } from 'vitest'
import { testSettings } from '../../scripts/vitestSetup'
import { installBuildSettings } from '../site/buildSettings'
import { getScreenList } from './screenList'

afterEach(() => installBuildSettings(testSettings, () => false))

it('asks members for what is pending on the lot page of a tablet, where it stands all the time', () => {
  // Builds the list anew at each call.
  const lotPage = () => getScreenList().find(({ route }) => route === 'LOTDETAILS')
  expect(lotPage()).toMatchObject({ asksNothing: true })
  installBuildSettings(testSettings, () => true)
  expect(lotPage()).toMatchObject({ asksNothing: false })
})
