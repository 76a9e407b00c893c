import axios from 'axios'
import { readFormFile } from './formFile'

/** The services tell a file by its content, so each goes under the same name. */
const FILE_NAME = 'sample.png'

export type FormPart = { name: string; text: string } | { name: string; fileUri: string | undefined }

/** The answer of any status; only a transfer that cannot complete rejects. */
interface TransferAnswer {
  respInfo: { status: number }
  data: string
}

const client = axios.create({
  withCredentials: true,
  validateStatus: () => true,
  transformResponse: (body) => body,
})

export const fileTransfer = {
  async upload(
    address: string, parts: FormPart[], { headers, timeout }: { headers?: Record<string, string>; timeout?: number } = {},
  ): Promise<TransferAnswer> {
    const form = new FormData()
    for (const part of parts) {
      if ('text' in part) form.append(part.name, part.text)
      else form.append(part.name, part.fileUri ? await readFormFile(part.fileUri, FILE_NAME) : '')
    }
    const { status, data } = await client.post(address, form, { headers, timeout })
    return { respInfo: { status }, data }
  },

  async download(address: string): Promise<Uint8Array> {
    const { data } = await client.get<ArrayBuffer>(address, {
      responseType: 'arraybuffer',
      validateStatus: (status) => status === 200,
    })
    return new Uint8Array(data)
  },
}
