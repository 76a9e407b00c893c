import { expect, test } from '@jest/globals'
import { closeApplication, loadScreens, openApplication } from './application'
import { chooseRegion, control, goBack, press, title } from './steps'

test('the code of every screen loads', async () => {
  const failed = Object.entries(await loadScreens()).filter(([, screen]) => screen instanceof Error)
  expect(failed).toEqual([])
})

test('the region of the first start is there at the next one', async () => {
  await openApplication()
  await chooseRegion('Germany')
  await title('Start | DE')
  await closeApplication()
  await openApplication()
  await title('Start | DE')
})

test('another brand; a modal opens and closes', async () => {
  await openApplication('DEZUVI')
  await title('Home | US')
  await press(control('dashboardSearchBar'))
  await control('searchBarAutoComplete')
  await goBack()
  await press(control('drawer'))
  await control('sidebar.locations')
})
