/*
 * Checks which action the main button of each introduction slide gets, and which stored markers
 * let the introduction show again.
 */
import { expect, it } from 'vitest'
import { introAction, introMarker, introSlides, showsIntro } from './introSlides'

it('offers what each slide is for', () => {
  const actions = (isGlobalStack: boolean, asksForPush: boolean) => {
    const slides = introSlides(isGlobalStack)
    return slides.map((_, index) => introAction(index, slides, asksForPush))
  }
  // Only the last slide differs: it asks for notifications or finishes, and the global stack has
  // one slide fewer.
  expect(actions(false, true)).toEqual(['chooseRegion', 'next', 'next', 'allowNotifications'])
  expect(actions(false, false)).toEqual(['chooseRegion', 'next', 'next', 'finish'])
  expect(actions(true, true)).toEqual(['chooseRegion', 'next', 'finish'])
})

// Only the part before the first space counts: '5.9.7 Build 1 PROD' matches a stored '5.9.7'.
it.each([
  ['first start', null, undefined, true],
  ['first start with a site', null, '5.9.7 Build 1 PROD', true],
  ['seen in this version', '5.9.7', '5.9.7 Build 1 PROD', false],
  ['after an update', '5.9.6', '5.9.7 Build 1 PROD', true],
  ['left without a site', introMarker(undefined), '5.9.7 Build 1 PROD', false],
])('%s', (_, stored, version, shown) => {
  expect(showsIntro(stored, version)).toBe(shown)
})
