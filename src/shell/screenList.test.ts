import { afterEach, expect, it } from 'vitest'
import { testSettings } from '../../scripts/vitestSetup'
import { installBuildSettings } from '../site/buildSettings'
import { getRoutes } from './routes'
import { getScreenList } from './screenList'

afterEach(() => installBuildSettings(testSettings, () => false))

it('leads every route to a screen, and every pane to a component', () => {
  const screens = getScreenList()
  const { DRAWER, ...routes } = getRoutes()
  const ids = screens.map(({ screenId }) => screenId)
  expect([DRAWER.left, ...Object.values(routes)].filter(({ screen }) => !ids.includes(screen))).toEqual([])

  const components: string[] = [...screens.map(({ component }) => component), 'LotPane']
  const inPanes = screens.flatMap(({ panes }) => Object.entries(panes ?? {}).flatMap(([part, name]) => (part === 'kind' || part === 'detailStays' ? [] : name)))
  expect(inPanes.filter((name) => !components.includes(name))).toEqual([])
})

it('asks members for what is pending on the lot page of a tablet, where it stands all the time', () => {
  const lotPage = () => getScreenList().find(({ route }) => route === 'LOTDETAILS')
  expect(lotPage()).toMatchObject({ asksNothing: true })
  installBuildSettings(testSettings, () => true)
  expect(lotPage()).toMatchObject({ asksNothing: false })
})
