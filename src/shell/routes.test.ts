/*
 * Guards the titles that `updateRoutes` writes into the route table and the shared buttons.
 */
import { expect, it, vi } from 'vitest'
import { i18n } from '../i18n/i18n'
import { BUTTONS, getRoutes, updateRoutes } from './routes'

it('has a text for every title', () => {
  // Entries without a translation key, such as the drawer's, are let through; only a key that
  // yields no text counts.
  const untitled = Object.entries(getRoutes()).filter(([, entry]) => 'localizedTitle' in entry && entry.localizedTitle && !entry.title)
  expect(untitled.map(([key]) => key)).toEqual([])
  expect(Object.values(BUTTONS).filter((button) => !('title' in button && button.title))).toEqual([])
})

it('speaks the language of the last update, in titles and buttons', () => {
  // Held across the update on purpose: entries are built anew, so this one keeps "Lots Won".
  const before = getRoutes().LOTSWON
  vi.spyOn(i18n, 'translate').mockImplementation((key) => `translated ${key}`)
  updateRoutes()

  const { LOTSWON } = getRoutes()
  expect(LOTSWON.title).toBe('translated notifications.lotswon')
  expect(LOTSWON.navigatorButtons?.rightButtons?.[0].title).toBe('translated notifications.lotslost')
  expect(BUTTONS.SIGN_IN_BTN).toMatchObject({ id: 'signin', title: 'translated sidebar.signIn' })
  expect(before.title).toBe('Lots Won')
})
