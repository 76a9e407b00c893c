import { Asset } from 'expo-asset'
import readerFile from 'zxing-wasm/reader/zxing_reader.wasm'

/** Browsers without a reader of their own get one; unless told otherwise it would fetch its other half from a foreign address. */
export async function prepareReader(): Promise<void> {
  const { prepareZXingModule } = await import('barcode-detector')
  prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(readerFile).uri } })
}
