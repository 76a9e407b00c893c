// Makes the names and flags of the places where bidders are at home. Run it after an update of their packages:
//
//     npm install --prefix scripts/data && node scripts/data/makePlaces.mjs
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import countries from 'i18n-iso-countries'
import sharp from 'sharp'

const folder = 'src/features/live/places'
const flags = `${folder}/flags`
/** Shown round, at most 44 points wide. */
const SIZE = 96
/** Flags are wide: squeezed a little, so that less is cut off at their sides. */
const SQUEEZED_WIDTH = 116

/** Countries whose bidders are told by their region, at least to their neighbours. */
const WITH_REGIONS = ['USA', 'CAN', 'IND', 'ESP', 'DEU']

/** Short names without accents, where the common list has longer ones. */
const SHORT_NAMES = {
  BIH: 'Bosnia and Herzegovina', BLM: 'Saint Barthelemy', CIV: 'Ivory Coast', COD: 'Democratic Republic of the Congo', COG: 'Republic of the Congo',
  CPV: 'Cape Verde', CZE: 'Czech Republic', HKG: 'Hong Kong', MAC: 'Macao', MKD: 'Macedonia', MMR: 'Myanmar', PSE: 'Palestinian Territory',
  STP: 'Sao Tome and Principe', SWZ: 'Swaziland', VAT: 'Vatican', VGB: 'British Virgin Islands', VIR: 'U.S. Virgin Islands',
}

/** Americans write them as states; among countries they have names and flags of their own. */
const AMERICAN_TERRITORIES = { ASUSA: 'ASM', GUUSA: 'GUM', MPUSA: 'MNP', PRUSA: 'PRI', VIUSA: 'VIR' }

const plain = (name) => name.normalize('NFD').replace(/[\u0300-\u036f]/g, '').replaceAll('&', 'and').replaceAll('’', "'")

const require = createRequire(import.meta.url)
const subdivisionFile = require.resolve('cldr-subdivisions-full/package.json').replace('package.json', 'subdivisions/en/en.json')
const findNames = (record) =>
  'ustx' in record ? record : Object.values(record).filter((value) => value && typeof value === 'object').map(findNames).find(Boolean)
const subdivisions = findNames(JSON.parse(readFileSync(subdivisionFile, 'utf8')))
const commonNames = JSON.parse(readFileSync('src/ui/countryNames.json', 'utf8'))
const codes = { ...countries.getAlpha2Codes(), XK: 'XKX' }

const countryNames = Object.fromEntries(Object.entries(codes).map(([short, code]) =>
  [code, SHORT_NAMES[code] ?? plain(commonNames[short] ?? countries.getName(short, 'en') ?? short)]))
const territoryNames = Object.fromEntries(Object.entries(AMERICAN_TERRITORIES).map(([key, country]) => [key, countryNames[country]]))
const regionNames = { ...territoryNames, ...Object.fromEntries(WITH_REGIONS.flatMap((code) => {
  const short = countries.alpha3ToAlpha2(code).toLowerCase()
  return Object.entries(subdivisions).filter(([key]) => key.startsWith(short))
    .map(([key, name]) => [key.slice(2).toUpperCase() + code, plain(name)])
})) }
const write = (name, record) => writeFileSync(`${folder}/${name}.json`, `${JSON.stringify(record, null, 2)}\n`)
write('countryNames', countryNames)
write('regionNames', regionNames)

rmSync(flags, { recursive: true, force: true })
mkdirSync(flags, { recursive: true })
const drawn = []
async function drawFlag(key, source) {
  const file = require.resolve('region-flags/package.json').replace('package.json', `png/${source}.png`)
  const flag = await sharp(file).resize(SQUEEZED_WIDTH, SIZE, { fit: 'fill' }).toBuffer().catch(() => null)
  if (!flag) return
  const left = Math.round((SQUEEZED_WIDTH - SIZE) / 2)
  await sharp(flag).extract({ left, top: 0, width: SIZE, height: SIZE }).webp({ quality: 72 }).toFile(`${flags}/${key}.webp`)
  drawn.push(key)
}
for (const [short, code] of Object.entries(codes)) await drawFlag(code, short)
for (const key of Object.keys(regionNames)) {
  if (/USA|CAN/.test(key)) await drawFlag(key, `${key.endsWith('USA') ? 'US' : 'CA'}-${key.slice(0, -3)}`)
}
writeFileSync(`${folder}/flagPictures.ts`, `// Written by scripts/data/makePlaces.mjs.
/** By the code of a country, or of a region and its country. */
const FLAG_PICTURES: Readonly<Record<string, number | undefined>> = {
${Object.entries({ ...Object.fromEntries(drawn.map((key) => [key, key])), ...AMERICAN_TERRITORIES }).sort()
  .map(([key, file]) => `  ${key}: require('./flags/${file}.webp'),`).join('\n')}
}
`)
console.log(`${drawn.length} flags, ${Object.keys(countryNames).length} countries, ${Object.keys(regionNames).length} regions`)
