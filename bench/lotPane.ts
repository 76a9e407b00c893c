import { openHomeScreen, pressUntilDrawn, searchFord, type Measurement } from './measurement'

const RUNS = 9
/** Phones ask one service for a lot, tablets three at once. */
const PATHS = ['/lots-api/v1/lot-details', '/solrlotdetails/', '/solrlotimages/', '/cad-api/v1/lot/details']

export async function run(): Promise<Measurement[]> {
  const phone = await openHomeScreen()
  const tablet = await openHomeScreen({ width: 1024, height: 768 })
  const [onPhone, beside] = [await searchFord(phone.page), await searchFord(tablet.page)]
  for (const device of [phone, tablet]) for (const path of PATHS) await device.slowDown(path)

  const pages: number[] = []
  const panes: number[] = []
  for (let turn = 0; turn < RUNS; turn += 1) {
    pages.push(await phone.page.evaluate(pressUntilDrawn, `lot_${onPhone[turn % 3]}`))
    await phone.page.goBack()
    await phone.page.getByTestId(`lot_${onPhone[0]}`).waitFor()
    await phone.page.waitForTimeout(600)
    // The first lot stands there from the start.
    panes.push(await tablet.page.evaluate(pressUntilDrawn, `lot_${beside[1 + (turn % 3)]}`))
    await tablet.page.waitForTimeout(600)
  }
  await Promise.all([phone.close(), tablet.close()])
  // The fastest turn of each: what others take longer is the work of the machine, not of the application.
  return [{ name: 'from the press on a row to the lot beside the list, to the same on a phone', ratio: Math.min(...panes) / Math.min(...pages), bound: 1.2 }]
}
