import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs'
import { dirname, extname, join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

const PAGE = 'index.html'
const WORDY = ['.js', '.css', '.json', '.svg', '.ttf', '.geojson']
/** For so many builds does a page that stays open find the code of its own. */
const BUILDS_KEPT = 5

/** Once at the build, so that the best that the methods have costs no reader any time. */
const methods = {
  '.br': (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_SIZE_HINT]: content.length } }),
  '.gz': (content) => promisify(gzip)(content, { level: constants.Z_BEST_COMPRESSION }),
}

const filesIn = (folder) =>
  readdirSync(folder, { recursive: true }).filter((name) => statSync(join(folder, name)).isFile())

async function compress(file) {
  const content = readFileSync(file)
  await Promise.all(Object.entries(methods).map(async ([suffix, method]) => writeFileSync(file + suffix, await method(content))))
}

/**
 * Lays a finished build over the last one. File names tell their content, so the new ones stand beside the old ones, for
 * which pages that are open still ask; the page itself, which leads to them, comes last.
 */
export async function publishBuild(build, output, { compressed }) {
  if (compressed) await Promise.all(filesIn(build).filter((name) => WORDY.includes(extname(name))).map((name) => compress(join(build, name))))
  const now = new Date()
  for (const name of filesIn(build).filter((each) => each !== PAGE)) {
    mkdirSync(dirname(join(output, name)), { recursive: true })
    utimesSync(join(build, name), now, now)
    renameSync(join(build, name), join(output, name))
  }
  renameSync(join(build, PAGE), join(output, PAGE))

  const others = filesIn(output).filter((name) => name !== PAGE)
  const builtAt = (name) => statSync(join(output, name)).mtimeMs
  const kept = [...new Set(others.map(builtAt))].sort((one, other) => other - one).slice(0, BUILDS_KEPT)
  for (const name of others.filter((each) => builtAt(each) < kept.at(-1))) rmSync(join(output, name))
}
