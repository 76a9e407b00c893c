import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { device } from '../../platform/device'
import { mayUseCamera } from '../../platform/devicePermission'
import { logFailure } from '../../platform/logFailure'
import { pictures } from '../../platform/pictures'
import type { Picture, PictureSource } from '../../platform/pictureTypes'
import { explainPermission } from '../../shell/explainPermission'

const askForSource = () =>
  new Promise<PictureSource | undefined>((resolve) => {
    showAlert(i18n.translate('documentUpload.attachFiles'), undefined, [
      { text: i18n.translate('documentUpload.takePicture'), onPress: () => resolve('camera') },
      { text: i18n.translate('documentUpload.choosePicture'), onPress: () => resolve('library') },
      { text: i18n.translate('global.cancel'), style: 'cancel', onPress: () => resolve(undefined) },
    ])
  })

/**
 * Asks for the picture of a document; nothing when the member leaves it. A browser offers its own ways. `setReading` hears
 * as long as a picture is chosen and not ready yet.
 */
export async function choosePicture(setReading: (isReading: boolean) => void): Promise<Picture | 'unreadable' | undefined> {
  const source = device.isWeb ? 'library' : await askForSource()
  if (!source) return undefined
  if (source === 'camera' && !(await mayUseCamera().catch(() => false))) return void explainPermission('camera')
  try {
    return await pictures.choose(source, () => setReading(true))
  } catch (error) {
    logFailure('A picture could not be read', error)
    return 'unreadable'
  } finally {
    setReading(false)
  }
}
