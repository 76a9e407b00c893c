/*
 * Drives enrolling and signing in through the real store, with the device's biometrics and the
 * member service replaced by mocks. The tests look at what reached `login`, whether the owner was
 * asked, and which alerts were queued. The store and the alert queue are shared between them, so
 * `beforeEach` puts both back.
 */
import { beforeEach, expect, test, vi } from 'vitest'

/**
 * Hoisted because `vi.mock` moves above the imports, where an ordinary constant would not exist
 * yet.
 */
const mocks = vi.hoisted(() => ({ keep: vi.fn(), read: vi.fn(), login: vi.fn() }))
vi.mock('../../platform/biometrics', () => ({ biometrics: mocks }))
vi.mock('../../services/memberApi', () => ({ memberApi: { login: mocks.login, logoutRequest: () => ({ host: 'https://services.example' }) } }))

import { alertQueue } from '../../platform/alert'
import { appStateStore } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { signInCredential } from '../../state/member/signInCredential'
import { enrollBiometrics, signInWithBiometrics } from './signInWithBiometrics'

const { dispatch, getState } = appStateStore
const credential = { username: 'anna', password: 'correct horse' }
const alerts = () => alertQueue.read().map(({ title, message }) => `${title}: ${message}`)

// `read` answers with the second argument of the latest `keep`, so signing in gets what enrolling
// stored; before any `keep` it is undefined.
beforeEach(async () => {
  for (const { id } of alertQueue.read()) alertQueue.close(id)
  mocks.login.mockReset().mockRejectedValue({})
  mocks.keep.mockReset().mockResolvedValue(undefined)
  mocks.read.mockReset().mockImplementation(async () => mocks.keep.mock.lastCall?.[1])
  await signInCredential.store(credential)
  dispatch(AuthActions.bioMetricEnroll(false))
})

// The session's password is removed after enrolling, so the credential that reaches `login` can
// only come from behind the biometrics.
test('the owner signs in with the password of the session in which he chose to', async () => {
  await dispatch(enrollBiometrics('FaceID'))
  await signInCredential.remove()
  await dispatch(signInWithBiometrics('FaceID'))
  expect(mocks.read).toHaveBeenCalledWith(expect.anything(), 'Use your FaceID to log in?')
  expect(mocks.login).toHaveBeenCalledWith(credential, expect.anything())
})

test('anybody else needs the password, and biometrics are off from then on', async () => {
  await dispatch(enrollBiometrics('TouchID'))
  mocks.read.mockRejectedValue(new Error('User canceled the authentication'))
  await dispatch(signInWithBiometrics('TouchID'))
  expect(mocks.login).not.toHaveBeenCalled()
  expect(getState().settings.biometricEnroll).toBe(false)
  expect(alerts()).toEqual([expect.stringContaining('TouchID Login Failed')])
})

// The last column lists the alerts that enrolling alone leaves behind. Signing in then adds one
// more, so the row without a password ends with two.
test.each([
  ['biometrics are off', () => {}, []],
  ['the owner did not prove himself when he chose them', () => mocks.keep.mockRejectedValue(new Error('User canceled the authentication')), []],
  ['no password is kept', () => signInCredential.remove(), [expect.stringContaining('first to enable Fingerprint')]],
])('asks for a sign-in by password first when %s', async (reason, prepare, told) => {
  await prepare()
  if (reason !== 'biometrics are off') await dispatch(enrollBiometrics('fingerprint'))
  expect(alerts()).toEqual(told)
  await dispatch(signInWithBiometrics('fingerprint'))
  expect(mocks.read).not.toHaveBeenCalled()
  expect(alerts()).toEqual([...told, expect.stringContaining('first to enable Fingerprint')])
})
