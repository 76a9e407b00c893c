/*
 * Checks where firstStep sends a visitor and four kinds of signed-in member, with the state
 * reduced to the few fields that it reads.
 */
import { expect, test } from 'vitest'
import type { Member } from '../../../state/appState'
import { firstStep } from './firstStep'

/**
 * Called without arguments it leaves memberRegistration undefined, which leads to 'information'.
 */
const member = (memberRegistration?: object, more?: Member): Member => ({ isAuthenticated: true, details: { accountAlert: { memberRegistration } }, ...more })

test.each([
  ['a visitor', {}, 'account'],
  ['who has not paid', member({ isStep2Completed: false }), 'membership'],
  ['who has paid', member({ isStep2Completed: true }), 'information'],
  ['whose papers have run out', member({ isStep2Completed: false }, { isRoleDowngraded: true }), 'information'],
  ['of whom nothing is left to ask but papers', member(), 'information'],
])('%s begins with the right step', (_, who, step) => expect(firstStep(who)).toBe(step))
