/*
 * Times how long the map of a search takes to show 40 yards, against none. Each opening gets a
 * fresh home screen, replaces the yards in the search answer, opens the results and then the map.
 * A script in the page notes the press and looks at each frame until land and markers are there.
 * Empty and full openings take turns, and their medians are compared.
 */
import type { Page, Route } from '@playwright/test'
import { median, openHomeScreen, type Measurement } from './measurement'

const YARDS = 40
const OPENINGS = 3

/** As many yards as the service would tell, spread over the country. */
const yards = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    physical_yard_number: index + 1,
    count: 3 + ((index * 7) % 90),
    latitude: 29 + (index % 5) * 4,
    longitude: -120 + Math.floor(index / 5) * 6,
  }))

async function answerWith(route: Route, count: number) {
  // Searches that do not ask for yards go on untouched; the others keep their real answer but for
  // the yards.
  if (!route.request().postDataJSON()?.latlngFacets) return route.continue()
  const response = await route.fetch()
  const answer = await response.json()
  answer.facet_counts.latlngFacets = yards(count)
  return route.fulfill({ response, json: answer })
}

/** From the press until land and markers are drawn. Water is a single rectangle, of six corners. */
async function timeMap(page: Page, count: number) {
  await page.evaluate((markers) => {
    const { drawElements } = WebGL2RenderingContext.prototype
    const state = { hasLand: false, began: 0 }
    WebGL2RenderingContext.prototype.drawElements = function (...call) {
      // The second argument is the number of indices: a rectangle takes two triangles, so 6, and a
      // call with more counts as land.
      state.hasLand ||= call[1] > 6
      return drawElements.apply(this, call)
    }
    const drawn = new Promise<number>((tell) => {
      const look = () => {
        const isDrawn = state.hasLand && document.querySelectorAll('.maplibregl-marker button').length === markers
        if (isDrawn) tell(performance.now() - state.began)
        else requestAnimationFrame(look)
      }
      // Listens in the capture phase, so the clock starts before the button's own handler runs.
      addEventListener('click', () => {
        state.began = performance.now()
        look()
      }, { once: true, capture: true })
    })
    // Left on the global object and not returned, since evaluate would wait for the promise and
    // the click would never come.
    Object.assign(globalThis, { drawn })
  }, count)
  await page.getByTestId('toggleMap').click()
  return page.evaluate(() => (globalThis as unknown as { drawn: Promise<number> }).drawn)
}

async function measureOpening(count: number) {
  const { page, close } = await openHomeScreen()
  await page.route('**/srch/', (route) => answerWith(route, count))
  await page.getByTestId('dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').press('Enter')
  await page.getByTestId(/^lot_/).first().waitFor()
  const time = await timeMap(page, count)
  await close()
  return time
}

export async function run(): Promise<Measurement[]> {
  const times: Record<'empty' | 'full', number[]> = { empty: [], full: [] }
  for (let opening = 0; opening < OPENINGS; opening += 1) {
    times.empty.push(await measureOpening(0))
    times.full.push(await measureOpening(YARDS))
  }
  return [{ name: `map with ${YARDS} yards and their counts, to an empty one`, ratio: median(times.full) / median(times.empty), bound: 1.5 }]
}
