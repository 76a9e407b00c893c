import { logFailure } from '../../platform/logFailure'
import { storage } from '../../platform/storage'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'

/** Prompts that stay away until the next sign-in once they are put off, also after a new start; the device marks them with "1". */
const MARKS = { bankSetup: 'disableEpaySetupModal', bankTerms: 'disableEpayTncModal' } as const

export type PutOffPrompt = keyof typeof MARKS

const PROMPTS = Object.keys(MARKS) as PutOffPrompt[]

const mark = (prompt: PutOffPrompt, text: '0' | '1') =>
  storage.setItem(MARKS[prompt], text).catch((error) => logFailure('A prompt may come back at the next start', error))

export const putOffPrompts = {
  putOff:
    (prompt: PutOffPrompt): DeferredAction =>
    (dispatch) => {
      dispatch({ type: ACTION_TYPES.PUT_OFF_PROMPT, response: [prompt] })
      void mark(prompt, '1')
    },

  /** Tells the state what the member has put off before this run. */
  read: (): DeferredAction<Promise<void>> => async (dispatch) => {
    const marks = await Promise.all(PROMPTS.map((prompt) => storage.getItem(MARKS[prompt]).catch(() => null)))
    dispatch({ type: ACTION_TYPES.PUT_OFF_PROMPT, response: PROMPTS.filter((_, index) => marks[index] === '1') })
  },

  forget: () => Promise.all(PROMPTS.map((prompt) => mark(prompt, '0'))),
}
