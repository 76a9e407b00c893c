import { readFile, stat } from 'node:fs/promises'
import { extname, join, normalize, sep } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { BuildSettingValues } from '../../src/site/buildSettings'
import { html, Refused, Reply } from './exchange'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8', '.js': 'text/javascript; charset=utf-8', '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8', '.map': 'application/json', '.png': 'image/png', '.jpg': 'image/jpeg',
  '.gif': 'image/gif', '.svg': 'image/svg+xml', '.ico': 'image/x-icon', '.ttf': 'font/ttf', '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg', '.wasm': 'application/wasm',
}

/** The form of a file that a browser reads and that the build has made, the smallest first. */
async function smallestForm(file: string, encodings: string) {
  for (const [encoding, suffix] of [['br', '.br'], ['gzip', '.gz']]) {
    const content = encodings.includes(encoding) && (await readFile(file + suffix).catch(() => undefined))
    if (content) return { content, headers: { 'Content-Encoding': encoding } }
  }
}

interface WebRequest {
  path: string
  /** Encodings that the browser reads. */
  encodings: string
}

/** Serves the browser build; its page gets the settings before the first script runs. */
export async function webFile(folder: string | undefined, { path, encodings }: WebRequest, settings: BuildSettingValues): Promise<Reply> {
  if (path === '/favicon.ico') return new Reply(200, await readFile(join(__dirname, `../../icons/${settings.brandForApp}.png`)), TYPES['.png'])
  if (!folder) return html('<h1>The sandbox is running</h1><p>It was started without a browser build (--web FOLDER).</p>')
  const file = normalize(join(folder, path === '/' ? 'index.html' : decodeURIComponent(path)))
  if (!file.startsWith(normalize(folder + sep))) throw new Refused(400, { errorId: 'BAD_PATH' })
  const found = await stat(file).then((entry) => entry.isFile(), () => false)
  // Addresses of screens lead to the one page; a missing file stays missing.
  if (!found && extname(path)) throw new Refused(404, { errorId: 'NOT_FOUND' })
  const name = found ? file : join(folder, 'index.html')
  if (!name.endsWith('.html')) {
    const { content, headers } = (await smallestForm(name, encodings)) ?? { content: await readFile(name), headers: undefined }
    return new Reply(200, content, TYPES[extname(name)] ?? 'application/octet-stream', {
      // The names of these tell their content.
      'Cache-Control': /^\/(_expo|assets)\//.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      Vary: 'Accept-Encoding',
      ...headers,
    })
  }
  const content = await readFile(name).catch(() => {
    throw new Refused(404, { errorId: 'NO_BROWSER_BUILD' })
  })
  // "<" in a value must not end the script.
  const script = `<script>window.__BUILD_SETTINGS__ = ${JSON.stringify(settings).replace(/</g, '\\u003c')}</script>`
  const page = content.toString('utf8')
  const at = page.indexOf('<script')
  const whole = at < 0 ? script + page : page.slice(0, at) + script + page.slice(at)
  const isPacked = encodings.includes('gzip')
  return new Reply(200, isPacked ? gzipSync(whole) : whole, TYPES['.html'], {
    'Cache-Control': 'no-cache',
    // The page on which a payment returns stands in a frame of our own; nobody else's may hold a bid button.
    'Content-Security-Policy': "frame-ancestors 'self'",
    Vary: 'Accept-Encoding',
    ...(isPacked && { 'Content-Encoding': 'gzip' }),
  })
}
