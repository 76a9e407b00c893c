import { File } from 'expo-file-system'
import type { Picture, PictureSource } from './pictureTypes'

const LONGEST_SIDE = 2500
const QUALITY = 0.7

/** Pictures of papers, from the camera or the device's own. */
export const pictures = {
  /**
   * Nothing when the member has changed his mind; rejects for a file that is no picture. What comes back is a new
   * encoding, upright, which says neither where nor with what the picture was taken. That takes a moment after the
   * choice, which `onChosen` tells.
   */
  async choose(source: PictureSource, onChosen?: () => void): Promise<Picture | undefined> {
    const { launchCameraAsync, launchImageLibraryAsync } = await import('expo-image-picker')
    const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync
    const [taken] = (await launch({ mediaTypes: ['images'] })).assets ?? []
    if (!taken) return undefined
    onChosen?.()

    const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
    const work = ImageManipulator.manipulate(taken.uri)
    const { width, height } = taken
    if (Math.max(width, height) > LONGEST_SIDE) work.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE })
    const { uri } = await (await work.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: QUALITY })
    pictures.forget(taken.uri)
    return { uri, bytes: new File(uri).size }
  },

  /** Deletes the copy; the picture that it was made from stays where it is. */
  forget(uri: string): void {
    const file = new File(uri)
    if (file.exists) file.delete()
  },
}
