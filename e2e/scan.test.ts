/*
 * Gives the browser a film of a door label as its camera and checks that the scanner finds the
 * vehicle. The launchOptions fixture builds the film once for each worker, before its browser
 * starts.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { lotRows } from './steps'
import { expect, test as base } from './test'

/** Has a camera that looks at the label on the door of a vehicle. */
const test = base.extend<object, object>({
  launchOptions: [
    async ({ launchOptions, sandbox }, use) => {
      const label = await fetch(`${sandbox.address}/pictures/labels/door.png`)
      const paper = { width: 1280, height: 720, channels: 3 as const, background: '#fff' }
      const overlay = await sharp(Buffer.from(await label.arrayBuffer())).resize({ width: 1000 }).toBuffer()
      const frame = await sharp({ create: paper }).composite([{ input: overlay }]).jpeg().toBuffer()
      const folder = await mkdtemp(join(tmpdir(), 'camera-'))
      const film = join(folder, 'door.mjpeg')
      // An MJPEG file is a row of JPEG images, so two equal frames joined make a film that stands
      // still.
      await writeFile(film, Buffer.concat([frame, frame]))
      const camera = ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`]
      // The camera's switches come after the configured ones, which stay in force.
      await use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...camera] })
      // Reached when the worker is done; until then the browser may read the film.
      await rm(folder, { recursive: true })
    },
    { scope: 'worker' },
  ],
})

test('a vehicle is found by the bar code that the camera sees', async ({ page }) => {
  await page.goto('/')
  await page.getByTestId('CameraForBarcode').click()
  await expect(lotRows(page)).toHaveCount(1)
  await page.goBack()
  await expect(page.getByTestId('lastSearch')).toBeVisible()
})
