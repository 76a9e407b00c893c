/*
 * Holds back service answers to play two races on the shared store: a site changed while its
 * switches load, and a second country chosen before the states of the first arrive.
 */
import { expect, test, vi } from 'vitest'
import { commonApi } from '../../services/commonApi'
import { mcs } from '../../services/mcs'
import { appStateStore } from '../appStateStore'
import { settingsActions } from './settingsActions'
import { siteConfigActions } from './siteConfigActions'

const { dispatch, getState } = appStateStore

/** Answers in the order in which the test wants them. */
function heldAnswers() {
  const answers: ((data: unknown) => void)[] = []
  // Each call adds its own resolver, so the first entry answers the first request whenever the
  // test calls it.
  const request = () => new Promise<any>((resolve) => answers.push((data) => resolve({ data })))
  return { answers, request }
}

test('switches that come after a change of site are those of the site that was left', async () => {
  const { answers, request } = heldAnswers()
  vi.spyOn(commonApi, 'getClientConfigs').mockImplementation(request)
  await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLCA' }))
  const load = dispatch(settingsActions.getClientConfigs('QXVLCA'))
  await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLUK' }))
  // The load started under QXVLCA; its answer meets QXVLUK in the store and is dropped.
  answers[0]({ ENABLE_WESTERN_UNION_ALERT: true })
  await load
  expect(getState().settings.clientConfigs).toBeUndefined()
})

test('the states are those of the country that was chosen last', async () => {
  const { answers, request } = heldAnswers()
  vi.spyOn(mcs, 'getStates').mockImplementation(request)
  const loads = ['CAN', 'USA'].map((country) => dispatch(settingsActions.getStates(country)))
  answers[1]({ statesOfCountry: [{ description: 'Texas' }] })
  // The older request answers last, but its ticket is no longer the newest.
  answers[0]({ statesOfCountry: [{ description: 'Alberta' }] })
  await Promise.all(loads)
  expect(getState().settings.states).toEqual([{ description: 'Texas' }])
})
