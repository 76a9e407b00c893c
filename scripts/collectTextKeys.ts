import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

export interface TextKeyUse {
  /** A key, or the pattern of a composed one: `bidStatus.${letter}` holds any text in place of the letter. */
  key: string
  file: string
}

const COMMENTS = /\/\*[^]*?\*\/|(?<=^|\s)\/\/.*$/gm
const CALLS_WITH_FALLBACK = /\btranslate\(\s*(['"`])[^]*?\1\s*,/g
const TRANSLATED = /\btranslate\(\s*'([^']+)'\s*\)/g
const LITERALS = /'([^'\n]*)'|`([^`\n]*)`/g
const KEY = /^(\w+)\.[^.\s][^\n]*$/

/**
 * Finds the text keys that the application's code asks for. Keys stand in calls of the translator and in tables of
 * data, so every text counts whose first part is a namespace of the string tables. A call with a fallback needs no key.
 * The device's own modules know no texts; what looks like a key there is a file's name.
 */
export function collectTextKeys(folder: string, namespaces: Set<string>): TextKeyUse[] {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(
    name => /\.tsx?$/.test(name) && !/\.test\.tsx?$/.test(name) && !name.startsWith('platform'),
  )
  return files.flatMap(file => {
    const code = readFileSync(join(folder, file), 'utf8').replace(COMMENTS, '').replace(CALLS_WITH_FALLBACK, '')
    const texts = [...code.matchAll(LITERALS)].map(([, text, template]) => text ?? template)
    const keys = texts.filter(text => namespaces.has(KEY.exec(text)?.[1] ?? ''))
    const plainKeys = [...code.matchAll(TRANSLATED)].map(([, key]) => key)
    return [...new Set([...keys, ...plainKeys])].map(key => ({ key, file }))
  })
}
