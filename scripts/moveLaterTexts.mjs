import { createHash } from 'node:crypto'
import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { runInNewContext } from 'node:vm'

/** A text of the English table and its key, by which its module is found among the others: one a line. */
const MARK = /^__d\(.*"global\.cancel":"Cancel"/

/** "lights" and "lights.description" for "lights.description.red". */
const groupsOf = (key) => key.split('.').slice(0, -1).map((_, place, names) => names.slice(0, place + 1).join('.'))

/**
 * Which texts code may ask for: by their key, or by the group that it puts a name behind. Too many of them do no harm,
 * and those whose key is a word of the services have no group to be known by.
 */
function textsAskedFor(code) {
  const words = new Set(code.split(/["'`]/).map((word) => word.replace(/\$\{.*/s, '')))
  const isNamed = (group) => words.has(`${group}.`) || (group.includes('.') && words.has(group))
  return (key) => !key.includes('.') || words.has(key) || groupsOf(key).some(isNamed)
}

/**
 * English comes with the browser application, whose first screen says little of it. The other texts go to the end of the
 * shared code, for which every other screen waits. Gives its new name, which tells its content like all others.
 */
export function moveLaterTexts(build, firstCode, sharedCode) {
  const modules = readFileSync(join(build, firstCode), 'utf8').split('\n')
  const place = modules.findIndex((line) => MARK.test(line))
  if (place < 0) throw new Error('The English texts are not where they were in the bundle.')
  const { id, texts } = runInNewContext(modules[place], {
    __d(define, id) {
      const module = { exports: {} }
      define(null, null, null, null, module, module.exports)
      return { id, texts: module.exports }
    },
  })
  const isAskedFor = textsAskedFor(modules.toSpliced(place, 1).join('\n'))
  const textsOf = (isFirst) => JSON.stringify(Object.fromEntries(Object.entries(texts).filter(([key]) => isAskedFor(key) === isFirst)))
  writeFileSync(join(build, firstCode), modules.with(place, `__d(function(g,r,i,a,m){m.exports=${textsOf(true)}},${id},[]);`).join('\n'))

  const shared = `${readFileSync(join(build, sharedCode), 'utf8')}\nObject.assign(__r(${id}),${textsOf(false)});`
  const newName = sharedCode.replace(/\w+\.js$/, `${createHash('md5').update(shared).digest('hex')}.js`)
  writeFileSync(join(build, newName), shared)
  rmSync(join(build, sharedCode))
  return newName
}
