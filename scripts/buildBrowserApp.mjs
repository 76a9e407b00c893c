import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { appendFileSync, existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'
import { runInNewContext } from 'node:vm'
import { moveLaterTexts } from './moveLaterTexts.mjs'
import { publishBuild } from './publishBuild.mjs'

const SHARED_SOURCES = ['package-lock.json', 'scripts', 'src']

/** What tools leave beside the sources begins with a dot. */
const isSource = (name) => !name.startsWith('.') && !name.endsWith('.test.ts')

const filesIn = (path) =>
  statSync(path).isDirectory() ? readdirSync(path).filter(isSource).toSorted().flatMap((name) => filesIn(join(path, name))) : [path]

/** Tells contents, not dates: those change with each copy of the project, and with each branch. */
function sumOf(sources) {
  const sum = createHash('sha1')
  for (const file of sources.flatMap(filesIn)) sum.update(file).update(readFileSync(file))
  return sum.digest('hex')
}

/** The configuration is that of a phone build, its keys and its words for permissions included: no page needs it. */
const FOR_BROWSER = { APP_MANIFEST: '{}' }

/** Leaves out of a browser build what nothing imports. */
const ONLY_WHAT_IS_USED = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' }

/** Runs the bundler quietly; its words are shown only when it fails. */
export function expoExport(output, platforms, { project = '.', env = {} } = {}) {
  const platformFlags = platforms.flatMap((platform) => ['--platform', platform])
  const bundler = spawn('npx', ['expo', 'export', ...platformFlags, '--output-dir', resolve(output)], {
    cwd: project,
    env: { ...process.env, ...env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  let words = ''
  bundler.stdout.on('data', (text) => (words += text))
  bundler.stderr.on('data', (text) => (words += text))
  return new Promise((done, fail) => {
    bundler.on('close', (code) => (code === 0 ? done() : fail(new Error(`The bundler failed.\n${words}`))))
  })
}

const read = (file) => JSON.parse(readFileSync(file, 'utf8'))

/** Whether the modules of a file import nothing, as the texts of a language do. */
function standsAlone(file) {
  let imports = 0
  const define = (_factory, _id, imported) => (imports += Object.keys(imported ?? {}).length)
  runInNewContext(readFileSync(file, 'utf8'), { __d: define })
  return imports === 0
}

/** The bundler shortens names module by module. Given once for the whole file they repeat, which compresses better. */
async function shortenNames(file) {
  // A fresh copy of the project starts before its packages are there.
  const { minify } = await import('terser')
  const { code } = await minify(readFileSync(file, 'utf8'), { compress: false })
  writeFileSync(file, code)
}

/**
 * The page names its brand before the first line of code is there; which one it is, the server knows. Its typeface comes
 * with the code: words that change theirs move what stands beside them. What several screens share does not hold up the
 * first one: `src/platform/lazyImport.ts` asks for it.
 */
async function finishPage(build, page, isSmall) {
  const [names, colors] = ['src/ui/brandNames.json', 'src/ui/brandColors.json'].map(read)
  const brands = Object.fromEntries(Object.entries(names).map(([code, name]) => [code, { name, color: colors[code] }]))
  const written = readFileSync(page, 'utf8').replace('%BRANDS%', JSON.stringify(brands))
  const own = [...written.matchAll(/<script src="([^"]+)" defer>/g)].map(([, file]) => file)
  const [firstCode, sharedCode] = [own.at(-1), own.find((file) => file.includes('__common'))]
  const folder = dirname(firstCode)
  const others = readdirSync(join(build, folder)).map((name) => `${folder}/${name}`).filter((file) => file.endsWith('.js') && !own.includes(file))
  const alone = others.filter((file) => standsAlone(join(build, file)))
  const shared = moveLaterTexts(build, firstCode, sharedCode)
  if (isSmall) await shortenNames(join(build, firstCode))
  const typeface = readdirSync(join(build, 'assets'), { recursive: true }).find((name) => name.includes('inter-latin-wght-normal'))
  writeFileSync(page, written.replace(
    `<script src="${sharedCode}" defer></script>`,
    `<link rel="preload" as="font" type="font/woff2" href="/assets/${typeface}" crossorigin>
<link id="sharedCode" rel="prefetch" as="script" href="${shared}" data-file="${shared}" data-alone="${alone.join(' ')}">`,
  ))
}

/**
 * Builds a browser application, unless it is there already. What only makes it smaller takes a minute in place of
 * seconds: that is for a host and for measurements.
 */
async function buildWhenChanged(output, { project = '.', ownSources = [project], isSmall = false }) {
  const page = join(output, 'index.html')
  const sum = sumOf([...SHARED_SOURCES, ...ownSources])
  const marks = { small: `<!-- small ${sum} -->`, quick: `<!-- quick ${sum} -->` }
  const last = existsSync(page) ? readFileSync(page, 'utf8') : ''
  if (last.includes(marks.small) || (!isSmall && last.includes(marks.quick))) return
  mkdirSync('dist', { recursive: true })
  // Beside the last build: whoever is served from there goes on undisturbed.
  const build = mkdtempSync('dist/build-')
  try {
    await expoExport(build, ['web'], { project, env: { ...FOR_BROWSER, ...(isSmall && ONLY_WHAT_IS_USED) } })
    const newPage = join(build, 'index.html')
    if (project === '.') await finishPage(build, newPage, isSmall)
    appendFileSync(newPage, isSmall ? marks.small : marks.quick)
    await publishBuild(build, output, { compressed: isSmall })
  } finally {
    rmSync(build, { recursive: true, force: true })
  }
}

export const buildBrowserApp = ({ isSmall } = {}) =>
  buildWhenChanged('dist/web', { ownSources: ['index.ts', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'public'], isSmall })

/** The page on which all controls stand side by side; it is no part of the application. */
export const buildGallery = () => buildWhenChanged('dist/gallery', { project: 'e2e/gallery' })

/** An application without content on the same libraries: the yardstick of the start. */
export const buildEmptyApp = () => buildWhenChanged('dist/emptyApp', { project: 'bench/emptyApp', isSmall: true })

/** Nothing but a long list of lots. */
export const buildLongList = () => buildWhenChanged('dist/longList', { project: 'bench/longList', ownSources: ['bench/longList', 'e2e/gallery'], isSmall: true })
