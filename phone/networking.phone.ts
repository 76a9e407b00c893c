/*
 * Checks the networking below the application against the sandbox server: session cookies, late,
 * lost and cancelled answers, a missing connection, progress of a download and the upload of a
 * form. Requests go out through a shared client or plain axios, and the outcome is read from the
 * status, the error code or the sandbox's own list of requests. The device and the sandbox are
 * shared by the tests, so both are reset after each one, and a test that needs a session signs in
 * itself.
 */
import { afterEach, expect, test } from '@jest/globals'
import axios, { type AxiosRequestConfig } from 'axios'
import { writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { PASSWORD } from '../sandbox/data/members'
import { device } from './device/device'

// By way of React Native's own code, as the application sends its requests.
const client = axios.create({ baseURL: `${sandbox.address}/api`, withCredentials: true, headers: { sitecode: 'QXVLUS' } })
const signIn = () => client.post('/mds-api/v1/member/login', { username: 'anna', password: PASSWORD })
const readAlerts = (options?: AxiosRequestConfig) => client.get('/mds-api/v1/member/account-alerts', options)

afterEach(() => {
  device.reset()
  sandbox.reset()
})

test('a session is a cookie, kept for those who send it along, until the cookies are cleared', async () => {
  await expect(readAlerts()).rejects.toMatchObject({ response: { status: 401 } })
  await signIn()
  expect(await readAlerts()).toMatchObject({ status: 200 })
  // The cookie is still stored at this point; only the flag keeps it from going along.
  await expect(readAlerts({ withCredentials: false })).rejects.toMatchObject({ response: { status: 401 } })
  device.networking.clearCookies((cleared) => expect(cleared).toBe(true))
  await expect(readAlerts()).rejects.toMatchObject({ response: { status: 401 } })
})

test('answers that are late, lost or not wanted any more, and no connection', async () => {
  await signIn()
  // 300 ms outlast both limits of 50 ms below, so the answer cannot win the race. No `times` is
  // given, as both requests have to be late.
  sandbox.fail({ path: '/mds-api/v1/member/account-alerts', delay: 300 })
  await expect(readAlerts({ timeout: 50 })).rejects.toMatchObject({ code: 'ECONNABORTED' })
  const stop = new AbortController()
  setTimeout(() => stop.abort(), 50)
  await expect(readAlerts({ signal: stop.signal })).rejects.toMatchObject({ code: 'ERR_CANCELED' })
  const readVersion = () => client.get('/latestVersion/android')
  // Lost once only: the last read of this test asks for the same path and has to succeed.
  sandbox.fail({ path: '/latestVersion/', lost: true, times: 1 })
  await expect(readVersion()).rejects.toMatchObject({ code: 'ERR_NETWORK' })
  device.setConnected(false)
  await expect(readVersion()).rejects.toMatchObject({ code: 'ERR_NETWORK' })
  device.setConnected(true)
  expect(await readVersion()).toMatchObject({ status: 200 })
})

test('a picture comes as bytes and tells how far it is; a file goes out with its form', async () => {
  const steps: number[] = []
  const picture = await axios.get(`${sandbox.address}/pictures/${sandbox.world().lots[0].number}/1.svg`, {
    responseType: 'arraybuffer',
    onDownloadProgress: ({ loaded }) => steps.push(loaded),
  })
  // `loaded` is a running total, so the last step alone must equal the whole size.
  expect(steps.at(-1)).toBe(picture.data.byteLength)

  const uri = join(tmpdir(), `licence-${process.pid}.png`)
  writeFileSync(uri, 'a licence')
  const form = new FormData()
  form.append('kind', 'licence')
  // React Native's FormData takes a file as an object with `uri`, `name` and `type`, which the
  // types do not know; hence the cast.
  form.append('file', { uri: `file://${uri}`, name: 'licence.png', type: 'image/png' } as unknown as Blob)
  // The answer does not matter here, as the sandbox's record of the request is what gets checked.
  await client.post('/documents', form).catch(() => {})
  const { data } = await axios.get(`${sandbox.address}/sandbox/requests`)
  // The text has 9 characters, all of one byte, so the size must be 9.
  expect(data.at(-1).body).toEqual({ kind: 'licence', file: { size: 'a licence'.length } })
})
