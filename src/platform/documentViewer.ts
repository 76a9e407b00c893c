import { Share } from 'react-native'
import BlobUtil from 'react-native-blob-util'
import { device } from './device'

/** The system's own viewer saves and prints by itself; on iPhones its menu does, which opens over a modal screen too. */
async function open(address: string): Promise<boolean> {
  if (device.platformName === 'ios') {
    await Share.share({ url: address })
    return true
  }
  return BlobUtil.android.actionViewIntent(address.replace('file://', ''), 'application/pdf').then(
    () => true,
    (failure: { code?: string }) => {
      if (failure.code === 'ENOAPP') return false
      throw failure
    },
  )
}

/** Takes a copy of a document out of the application; gives false where nothing on the device opens it. */
export const documentViewer = {
  /** Whether pages can be drawn, and printed. */
  canShow: (): boolean => true,
  download: (address: string, _name: string): Promise<boolean> => open(address),
  print: open,
}
