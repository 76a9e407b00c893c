import type { BarcodeType } from 'expo-camera'
import { StyleSheet } from 'react-native'
import { laterPart } from '../laterPart'
import { prepareReader } from './prepareReader'
import { sharpenSight } from './sharpenSight'

/** Vehicle numbers and lot numbers come as these. */
const barcodeTypes: BarcodeType[] = ['code39', 'code128', 'datamatrix', 'qr']

const CameraView = laterPart(async () => {
  await prepareReader()
  return (await import('expo-camera')).CameraView
})

interface BarcodeCameraProps {
  /** Called again and again while a code is in sight. */
  onRead: (code: string) => void
  /** There is no camera, or it does not start. */
  onFail: () => void
}

/** What the camera sees, as large as its place. Suspends until it is there. */
export const BarcodeCamera = ({ onRead, onFail }: BarcodeCameraProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={{ barcodeTypes }}
    onBarcodeScanned={({ data }) => onRead(data)}
    onCameraReady={sharpenSight}
    onMountError={onFail}
    style={StyleSheet.absoluteFill}
  />
)

/** The first bar code in a picture. */
export async function readBarcode(uri: string): Promise<string | undefined> {
  await prepareReader()
  const { scanFromURLAsync } = await import('expo-camera')
  const [code] = await scanFromURLAsync(uri, barcodeTypes)
  return code?.data
}
