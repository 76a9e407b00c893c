/*
 * Sends open screens through writing and reading as a reload would, and checks which come back and
 * with what properties.
 */
import { expect, it } from 'vitest'
import { getRoutes, type RouteKey } from './routes'
import { readScreens, writeScreens } from './screensAfterReload'
import type { OpenScreen } from './screenStacks'

const open = (key: RouteKey, passProps?: Record<string, unknown>, reopening?: object): OpenScreen => ({
  key, route: { ...getRoutes()[key], passProps }, leftButtons: [], rightButtons: [], reopening,
})
/**
 * HOME goes first because writeScreens leaves out the first screen.
 */
const afterReload = (...screens: OpenScreen[]) =>
  readScreens(writeScreens([{ id: 'main', screens: [open('HOME'), ...screens] }])).map(({ key, passProps }) => [key, passProps])

it('opens searches and lots again with what is plain of their properties, and ends before a form', () => {
  const search = open('SEARCH', { backScreen: 'HOME' }, { query: { q: 'ford' } })
  // The function inside makes the whole list property fall away, while id stays.
  const lot = open('LOTDETAILS', { id: 7, list: { read: () => [] } })
  const reopened = [['SEARCH', { backScreen: 'HOME', query: { q: 'ford' } }], ['LOTDETAILS', { id: 7 }]]
  expect(afterReload(search, lot)).toEqual(reopened)
  expect(afterReload(search, lot, open('REGISTRATION_NEW'), lot)).toEqual(reopened)
})

// The empty text and the object end in the catch; a key that does not reopen ends the list at
// once.
it.each([null, '', '{}', '[{"key":"GONE"}]', '[{"key":"PAYMENT_METHODS"}]'])('begins at home with %j', (text) => {
  expect(readScreens(text)).toEqual([])
})
