import type { IncomingMessage } from 'node:http'
import { Refused } from './exchange'

const BODY_LIMIT = 20 * 1024 * 1024

/** What a request carries, parsed by its type; an empty record without a body. */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of request) {
    size += chunk.length
    if (size > BODY_LIMIT) throw new Refused(413, { errorId: 'TOO_LARGE' })
    chunks.push(chunk)
  }
  const type = request.headers['content-type'] ?? ''
  const text = Buffer.concat(chunks).toString(type.includes('multipart') ? 'latin1' : 'utf8')
  if (type.includes('multipart')) return readParts(text)
  if (type.includes('urlencoded')) return Object.fromEntries(new URLSearchParams(text))
  if (!text) return {}
  try {
    return JSON.parse(text)
  } catch {
    throw new Refused(400, { errorId: 'NOT_JSON' })
  }
}

/** Parts of an upload by name: the JSON part parsed, of the file its size alone. */
function readParts(text: string): Record<string, unknown> {
  const parts: Record<string, unknown> = {}
  for (const [, name, file, content] of text.matchAll(/name="([^"]*)"(; filename="[^"]*")?[^]*?\r\n\r\n([^]*?)\r\n--/g)) {
    const value = Buffer.from(content!, 'latin1').toString('utf8')
    parts[name!] = file ? { size: content!.length } : value.startsWith('{') || value.startsWith('[') ? JSON.parse(value) : value
  }
  return parts
}
