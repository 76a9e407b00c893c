import { Share } from 'react-native'
import BlobUtil from 'react-native-blob-util'
import { device } from './device'

/** The system's own viewer saves and prints by itself; on iPhones its menu does, which opens over a modal screen too. */
async function open(address: string): Promise<void> {
  if (device.platformName === 'ios') await Share.share({ url: address })
  else await BlobUtil.android.actionViewIntent(address.replace('file://', ''), 'application/pdf')
}

/** Takes a copy of a document out of the application. */
export const documentViewer = {
  /** Whether pages can be drawn, and printed. */
  canShow: (): boolean => true,
  download: (address: string, _name: string): Promise<void> => open(address),
  print: open,
}
