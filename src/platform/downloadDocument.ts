import { documentCache } from './documentCache'
import { fileTransfer } from './fileTransfer'

/** A document may begin after some bytes of its own. */
const isPdf = (content: Uint8Array) => String.fromCharCode(...content.subarray(0, 1024)).includes('%PDF-')

/** Gives the address of a copy on the device. Anything else than a document, such as a web page, is never shown in its place. */
export async function downloadDocument(address: string): Promise<string> {
  const content = await fileTransfer.download(address)
  if (!isPdf(content)) throw new Error('What came is no document')
  return documentCache.keep('document.pdf', content)
}
