import { lazy } from 'react'
import { StyleSheet } from 'react-native'
import { barcodeKinds } from './barcodeKinds'
import { prepareReader } from './prepareReader'
import { sharpenSight } from './sharpenSight'

const CameraView = lazy(async () => {
  await prepareReader()
  return { default: (await import('expo-camera')).CameraView }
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
    barcodeScannerSettings={{ barcodeTypes: barcodeKinds }}
    onBarcodeScanned={({ data }) => onRead(data)}
    onCameraReady={sharpenSight}
    onMountError={onFail}
    style={StyleSheet.absoluteFill}
  />
)
