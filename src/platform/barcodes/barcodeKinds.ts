import type { BarcodeType } from 'expo-camera'

/** Vehicle numbers and lot numbers come as these. */
export const barcodeKinds: BarcodeType[] = ['code39', 'code128', 'datamatrix', 'qr']
