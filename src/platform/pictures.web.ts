import type { Picture, PictureSource } from './pictureTypes'

const LONGEST_SIDE = 2500
const QUALITY = 0.7

/** Asks for a file; a phone's browser offers its camera among the answers. */
const chooseFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = 'image/*'
    input.onchange = () => resolve(input.files?.[0])
    input.oncancel = () => resolve(undefined)
    input.click()
  })

export const pictures = {
  async choose(_source: PictureSource, onChosen?: () => void): Promise<Picture | undefined> {
    const file = await chooseFile()
    if (!file) return undefined
    onChosen?.()
    // Turned upright as the camera has noted it, which the new encoding no longer says.
    const picture = await createImageBitmap(file)
    const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height))
    const canvas = document.createElement('canvas')
    canvas.width = Math.round(picture.width * scale)
    canvas.height = Math.round(picture.height * scale)
    const paper = canvas.getContext('2d')
    if (!paper) throw new Error('The picture could not be drawn')
    // What is transparent would turn black, and a scan with it.
    paper.fillStyle = 'white'
    paper.fillRect(0, 0, canvas.width, canvas.height)
    paper.drawImage(picture, 0, 0, canvas.width, canvas.height)
    picture.close()
    const copy = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY))
    if (!copy) throw new Error('The picture could not be encoded')
    return { uri: URL.createObjectURL(copy), bytes: copy.size }
  },

  forget: (uri: string): void => URL.revokeObjectURL(uri),
}
