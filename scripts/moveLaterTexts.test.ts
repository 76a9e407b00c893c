import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createContext, runInContext } from 'node:vm'
import { expect, test } from 'vitest'
import { moveLaterTexts } from './moveLaterTexts.mjs'

const TEXTS = {
  'global.cancel': 'Cancel', 'home.title': 'Home', 'home.banner.1': 'Welcome', 'home.banner.2': 'Have a look', 'lights.red': 'Red', 'bid.title': 'Your bid',
  'bid.placed': 'Your bid is placed', TWOTONE: 'Two colours',
}

test('the first screen has what its code may ask for, and everything is there with the shared code', () => {
  const build = mkdtempSync(join(tmpdir(), 'texts-'))
  const code = "translate('home.title'), translate(`${'home.banner'}.1`), translate(`lights.${color}`), 'bid'"
  writeFileSync(join(build, 'index-1.js'), `__d(function(){return [${code}]},1,[2]);\n__d(function(g,r,i,a,m,e,d){m.exports=${JSON.stringify(TEXTS)}},2,[]);`)
  writeFileSync(join(build, '__common-1.js'), '')
  const shared = moveLaterTexts(build, 'index-1.js', '__common-1.js')

  const modules: Record<number, { exports: object }> = {}
  const page = createContext({
    __d(define: (...facts: unknown[]) => void, id: number) {
      if (id === 2) define(null, null, null, null, (modules[id] = { exports: {} }))
    },
    __r: (id: number) => modules[id].exports,
  })
  const run = (file: string) => runInContext(readFileSync(join(build, file), 'utf8'), page)
  run('index-1.js')
  expect(Object.keys(modules[2].exports)).toEqual(['home.title', 'home.banner.1', 'home.banner.2', 'lights.red', 'TWOTONE'])
  run(shared)
  expect(modules[2].exports).toEqual(TEXTS)
  expect(readdirSync(build).toSorted()).toEqual([shared, 'index-1.js'].toSorted())
  rmSync(build, { recursive: true })
})
