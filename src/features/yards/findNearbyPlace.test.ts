/*
 * Checks the order in which a place is sought, device, then ZIP code, then site, and the notice
 * that goes with each fallback. The device position and the ZIP lookup are replaced, while the
 * texts and the site definition are real.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { readDevicePosition } from '../../platform/devicePosition'
import { commonApi } from '../../services/commonApi'
import { siteRegistry } from '../../site/siteRegistry'
import { findNearbyPlace } from './findNearbyPlace'

vi.mock('../../platform/devicePosition')
const { US } = siteRegistry.siteCodes
const HERE = { latitude: 38.5, longitude: -121.4 }
const MIAMI = { latitude: 25.8, longitude: -80.2 }

const lookUp = vi.spyOn(commonApi, 'getGeoData')
// Each test starts with a device that refuses its position and a lookup that knows 33101 alone;
// any other code gets an empty answer, which counts as invalid.
beforeEach(() => {
  lookUp.mockReset().mockImplementation(async (zip) => ({ status: 200, data: zip === '33101' ? [MIAMI] : [] }) as never)
  vi.mocked(readDevicePosition).mockRejectedValue(new Error('The position may not be read'))
})

it('asks for no ZIP code where the device tells its position', async () => {
  vi.mocked(readDevicePosition).mockResolvedValue(HERE)
  expect(await findNearbyPlace(US, '33101')).toEqual(HERE)
  expect(lookUp).not.toHaveBeenCalled()
})

it.each([
  ['33101', MIAMI.latitude, /33101/],
  ['00000', US.defaultLocationLatitude, /Invalid.*75201/],
  [undefined, US.defaultLocationLatitude, /75201/],
])('without a position it takes the ZIP code %s, or that of the site, and says which', async (zip, latitude, notice) => {
  expect(await findNearbyPlace(US, zip)).toMatchObject({ latitude, notice: expect.stringMatching(notice) })
})

// A rejected lookup must stay distinct from an empty answer: only the latter may blame the code.
it('calls no ZIP code invalid that could not be looked up', async () => {
  lookUp.mockRejectedValue({ status: 503 })
  expect((await findNearbyPlace(US, '33101')).notice).not.toMatch(/Invalid/)
})
