import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import type { Lot } from '../data/lots'
import { html, Refused, Reply, type Exchange } from '../server/exchange'

/** What stands on vehicles and their papers: the lot's number with a check character, and the vehicle's own number in several hands. */
const LABELS: Record<string, readonly [format: string, text: (lot: Lot) => string]> = {
  lot: ['Code128', ({ number }) => `${number}7`],
  door: ['Code39', ({ vin }) => `I${vin}`],
  frame: ['DataMatrix', ({ vin }) => vin],
  papers: ['QRCode', ({ vin }) => vin],
}

async function draw(format: string, text: string): Promise<Buffer> {
  const { prepareZXingModule, writeBarcode } = await import('zxing-wasm/writer')
  const wasmBinary = await readFile(createRequire(__filename).resolve('zxing-wasm/writer/zxing_writer.wasm'))
  prepareZXingModule({ overrides: { wasmBinary: wasmBinary.buffer.slice(wasmBinary.byteOffset, wasmBinary.byteOffset + wasmBinary.length) as ArrayBuffer } })
  const { image, error } = await writeBarcode(text, { format: format as never, scale: 4, addQuietZones: true, addHRT: true })
  if (!image) throw new Error(error)
  return Buffer.from(await image.arrayBuffer())
}

/** "sheet" shows all labels of a lot, for a camera; each of them is a picture file too. */
export async function lotLabel({ world, site, parameters }: Exchange) {
  const lot = world.lotsOf(site).find((each) => world.stateOf(each) === 'open')!
  if (parameters.label === 'sheet') {
    return html(`<title>Labels</title>${Object.keys(LABELS).map((label) => `<figure><img src="${label}.png" alt=""><figcaption>${label}</figcaption></figure>`).join('')}`)
  }
  const label = LABELS[parameters.label!.replace('.png', '')]
  if (!label) throw new Refused(404, { errorId: 'NO_SUCH_LABEL' })
  return new Reply(200, await draw(label[0], label[1](lot)), 'image/png')
}
