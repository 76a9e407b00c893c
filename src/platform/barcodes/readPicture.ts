import { scanFromURLAsync } from 'expo-camera'
import { barcodeKinds } from './barcodeKinds'

/** The first bar code in a picture. Phones of one platform find only square ones here. */
export async function readPicture(uri: string): Promise<string | undefined> {
  const [code] = await scanFromURLAsync(uri, barcodeKinds)
  return code?.data
}
