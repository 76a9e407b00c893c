import { barcodeKinds } from './barcodeKinds'
import { prepareReader } from './prepareReader'

/** The first bar code in a picture. Phones of one platform find only square ones here. */
export async function readBarcode(uri: string): Promise<string | undefined> {
  await prepareReader()
  const { scanFromURLAsync } = await import('expo-camera')
  const [code] = await scanFromURLAsync(uri, barcodeKinds)
  return code?.data
}
