import { afterEach, describe, expect, it } from 'vitest'
import { testSettings } from '../../scripts/vitestSetup'
import { installBuildSettings } from '../site/buildSettings'
import { getRoutes } from './routes'
import { getScreenList } from './screenList'

afterEach(() => installBuildSettings(testSettings, () => false))

describe.each([
  ['phone', false, { appState: 64, rootStore: 28, none: 4 }, 'rootStore'],
  ['tablet', true, { appState: 65, rootStore: 27, none: 4 }, 'appState'],
])('on a %s', (_, isTablet, counts, lotPageLayout) => {
  const list = () => {
    installBuildSettings(testSettings, () => isTablet)
    return getScreenList()
  }

  it('registers every screen once, in its layout', () => {
    const screens = list()
    expect(new Set(screens.map(({ screenId }) => screenId)).size).toBe(96)
    for (const [layout, count] of Object.entries(counts)) {
      expect(screens.filter((screen) => screen.layout === layout)).toHaveLength(count)
    }
    expect(screens.find(({ screenId }) => screenId === 'member_mobile.LotDetails')?.layout).toBe(lotPageLayout)
  })

  it('leads every route to a screen, and every pane to a component', () => {
    const screens = list()
    const { DRAWER, ...routes } = getRoutes()
    const ids = screens.map(({ screenId }) => screenId)
    expect([DRAWER.left, ...Object.values(routes)].filter(({ screen }) => !ids.includes(screen))).toEqual([])

    const components: string[] = [...screens.map(({ component }) => component), 'TabletLotDetails']
    const inPanes = screens.flatMap(({ panes }) => Object.entries(panes ?? {}).flatMap(([part, name]) => (part === 'kind' ? [] : name)))
    expect(inPanes.filter((name) => !components.includes(name))).toEqual([])
  })
})
