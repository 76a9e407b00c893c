import { endedSessions } from './endedSessions'
import { readFormFile } from './formFile'

/** The services tell a file by its content, so each goes under the same name. */
const FILE_NAME = 'sample.png'

export type FormPart = { name: string; text: string } | { name: string; fileUri: string | undefined }

/** The answer of any status; only a transfer that cannot complete rejects. */
export interface TransferAnswer {
  respInfo: { status: number }
  data: string
}

/** Files are rare: a browser fetches the library with the first of them. */
async function loadClient(address: string) {
  const { default: axios } = await import('axios')
  return axios.create({ withCredentials: !endedSessions.covers(address), validateStatus: () => true, transformResponse: (body) => body })
}

interface UploadOptions {
  headers?: Record<string, string>
  timeout?: number
  /** Told again and again how much has been sent, from 0 to 1. */
  onProgress?: (share: number) => void
}

export const fileTransfer = {
  async upload(address: string, parts: FormPart[], { headers, timeout, onProgress }: UploadOptions = {}): Promise<TransferAnswer> {
    const form = new FormData()
    for (const part of parts) {
      if ('text' in part) form.append(part.name, part.text)
      else form.append(part.name, part.fileUri ? await readFormFile(part.fileUri, FILE_NAME) : '')
    }
    const client = await loadClient(address)
    const answer = client.post(address, form, {
      headers,
      timeout,
      onUploadProgress: onProgress && (({ progress = 0 }) => onProgress(progress)),
    })
    // The library's failure carries the whole form, which nobody must write to a log.
    const { status, data } = await answer.catch(() => Promise.reject({}))
    return { respInfo: { status }, data }
  },

  async download(address: string): Promise<Uint8Array> {
    const client = await loadClient(address)
    const { data } = await client.get<ArrayBuffer>(address, {
      responseType: 'arraybuffer',
      validateStatus: (status) => status === 200,
    })
    return new Uint8Array(data)
  },
}
