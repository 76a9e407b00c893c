/*
 * Counts how often a registered loader runs while one mock first fails and then succeeds.
 */
import { expect, test, vi } from 'vitest'
import { prepareScreen, registerScreen } from './screenRegistry'

test('the code of a screen is loaded once for all who ask meanwhile, and anew after a failure', async () => {
  const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(() => null)
  registerScreen('screen', load, () => null)
  const askTwice = async () => {
    prepareScreen('screen')
    prepareScreen('screen')
    // Lets the load settle first: a failure clears the shared promise, a success keeps it for
    // later calls.
    await new Promise(setImmediate)
  }
  await askTwice()
  expect(load).toHaveBeenCalledTimes(1)
  await askTwice()
  expect(load).toHaveBeenCalledTimes(2)
  await askTwice()
  expect(load).toHaveBeenCalledTimes(2)
})
