export interface ExteriorImage {
  /** Address of the first frame; its name ends in the frame's number. */
  url?: string
  frameCount?: number
}

/** Address of the page that turns a vehicle, out of the frames taken around it; none without frames. */
export function exteriorSpin({ url, frameCount }: ExteriorImage = {}, host: string): string | undefined {
  if (!url || !frameCount) return undefined
  const pieces = url.split('_')
  const frames = [...pieces.slice(0, -1), pieces.at(-1)!.replace('0', '{index}')].join('_')
  const folder = frames.slice(0, frames.lastIndexOf('/') + 1)
  const file = frames.slice(folder.length)
  if (!folder || !file) return undefined
  // The page takes file and folder as they stand.
  return `${host}/getpanoramicimage?dataFile=${file}&dataFolder=${folder}&count=${frameCount}`
}
