import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import { barcodeKinds } from './barcodeKinds'

interface BarcodeCameraProps {
  /** Called again and again while a code is in sight. */
  onRead: (code: string) => void
  /** There is no camera, or it does not start. */
  onFail: () => void
}

/** What the camera sees, as large as its place. */
export const BarcodeCamera = ({ onRead, onFail }: BarcodeCameraProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: barcodeKinds }}
    onBarcodeScanned={({ data }) => onRead(data)}
    onMountError={onFail}
    style={StyleSheet.absoluteFill}
  />
)
