/*
 * Runs the stack operations on small hand-made stacks and mostly compares the keys that are left.
 * In those stacks the first array of keys is the main stack and a second one an open modal. The
 * rows call their operations while the tests are being collected, so an operation that throws
 * fails the file and not just its row.
 */
import { describe, expect, it } from 'vitest'
import { backStep, changeScreen, closeModal, openModal, pop, popTo, popToRoot, push, remove, resetTo, type OpenScreen, type ScreenStacks } from './screenStacks'

/**
 * The name has a prefix that the key lacks: popTo searches by name, remove and changeScreen by
 * key.
 */
const screen = (key: string, overrideBackPress = false): OpenScreen => ({
  key,
  route: { screen: `member_mobile.${key}`, overrideBackPress },
  leftButtons: [],
  rightButtons: [],
})
const open = (...stacks: string[][]): ScreenStacks =>
  stacks.map((keys, index) => ({ id: `stack${index}`, screens: keys.map((key) => screen(key)) }))
const keys = (stacks: ScreenStacks) => stacks.map((stack) => stack.screens.map(({ key }) => key))

describe('screen stacks', () => {
  it.each([
    ['push goes to the named stack, under an open modal too', push(open(['home'], ['login']), 'stack0', screen('lot')), [['home', 'lot'], ['login']]],
    ['pop takes the last screen', pop(open(['home', 'lot']), 'stack0'), [['home']]],
    ['pop leaves the first screen', pop(open(['home']), 'stack0'), [['home']]],
    ['popToRoot', popToRoot(open(['home', 'search', 'lot']), 'stack0'), [['home']]],
    ['popTo', popTo(open(['home', 'sale', 'lots', 'lot']), 'stack0', 'member_mobile.sale'), [['home', 'sale']]],
    ['popTo nowhere', popTo(open(['home', 'lot']), 'stack0', 'member_mobile.sale'), [['home', 'lot']]],
    ['resetTo', resetTo(open(['home', 'search']), 'stack0', screen('auctions')), [['auctions']]],
    ['a modal opens on top', openModal(open(['home']), open(['login'])[0]), [['home'], ['login']]],
    ['closing the only stack does nothing', closeModal(open(['home'])), [['home']]],
    ['a swipe removes a screen', remove(open(['home', 'lot']), ['lot']), [['home']]],
    ['a swipe removes a whole modal', remove(open(['home'], ['login']), ['login']), [['home']]],
  ])('%s', (_, stacks, expected) => {
    expect(keys(stacks)).toEqual(expected)
  })

  it('keeps the stacks that a change does not touch', () => {
    const before = open(['home'], ['login'])
    const after = changeScreen(before, 'login', (shown) => ({ ...shown, route: { ...shown.route, title: 'Sign In' } }))
    // Identity, not equality: a stack without the changed key must come back as the same object.
    expect(after[0]).toBe(before[0])
    expect(after[1].screens[0].route.title).toBe('Sign In')
  })

  // The third row has two screens in the main stack but one in the modal: only the top stack's
  // length counts, so the modal closes and lot stays.
  it.each([
    ['leave', open(['home'])],
    ['pop', open(['home', 'lot'])],
    ['closeModal', open(['home', 'lot'], ['login'])],
    ['pop', open(['home'], ['login', 'help'])],
    ['tellScreen', push(open(['home']), 'stack0', screen('search', true))],
  ])('back: %s', (step, stacks) => {
    expect(backStep(stacks)).toBe(step)
  })
})
