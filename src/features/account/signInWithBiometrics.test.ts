import { beforeEach, expect, test, vi } from 'vitest'

const mocks = vi.hoisted(() => ({ authenticate: vi.fn(), login: vi.fn() }))
vi.mock('../../platform/biometrics', () => ({ biometrics: { authenticate: mocks.authenticate } }))
vi.mock('../../services/memberApi', () => ({ memberApi: { login: mocks.login, logoutRequest: () => ({ host: 'https://services.example' }) } }))

import { alertQueue } from '../../platform/alert'
import { appStateStore } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { signInCredential } from '../../state/member/signInCredential'
import { signInWithBiometrics } from './signInWithBiometrics'

const { dispatch, getState } = appStateStore
const credential = { username: 'anna', password: 'correct horse' }
const alerts = () => alertQueue.read().map(({ title, message }) => `${title}: ${message}`)

beforeEach(async () => {
  for (const { id } of alertQueue.read()) alertQueue.close(id)
  mocks.login.mockReset().mockRejectedValue({})
  await signInCredential.store(credential)
  dispatch(AuthActions.bioMetricEnroll(true))
})

test('the owner signs in with the last password that was accepted', async () => {
  mocks.authenticate.mockResolvedValue(true)
  await dispatch(signInWithBiometrics('FaceID'))
  expect(mocks.authenticate).toHaveBeenCalledWith('Use your FaceID to log in?')
  expect(mocks.login).toHaveBeenCalledWith(credential)
})

test('anybody else needs the password, and biometrics are off from then on', async () => {
  mocks.authenticate.mockResolvedValue(false)
  await dispatch(signInWithBiometrics('TouchID'))
  expect(mocks.login).not.toHaveBeenCalled()
  expect(getState().settings.biometricEnroll).toBe(false)
  expect(alerts()).toEqual([expect.stringContaining('TouchID Login Failed')])
})

test.each([
  ['biometrics are off', () => void dispatch(AuthActions.bioMetricEnroll(false))],
  ['no password is kept', () => signInCredential.remove()],
])('asks for a sign-in by password first when %s', async (_, prepare) => {
  mocks.authenticate.mockClear()
  await prepare()
  await dispatch(signInWithBiometrics('fingerprint'))
  expect(mocks.authenticate).not.toHaveBeenCalled()
  expect(alerts()).toEqual([expect.stringContaining('first to enable Fingerprint')])
})
