import { expect, test } from 'vitest'
import { stringUtils } from './stringUtils'

test.each([
  ['lot_year asc', 0, 'lot_year'],
  ['  lot_year asc', 1, 'asc'],
  ['lot_year asc', 2, undefined],
  [undefined, 0, undefined],
])('word of %j at %i', (text, position, word) => {
  expect(stringUtils.getNthWord(text, position)).toBe(word)
})

test.each([
  ['make:("FORD" OR "GMC (TRUCKS)")', '"FORD" OR "GMC (TRUCKS)"'],
  ['make:()', undefined],
  [')make(', undefined],
  ['make', undefined],
])('text in the brackets of %s', (text, inside) => {
  expect(stringUtils.getTextInsideFirstSetBrackets(text)).toBe(inside)
})

test.each([
  ['<b>Flood</b> damage &quot;A&quot;', 'Flood damage &quot;A&quot;'],
  ['under < 5 years', 'under < 5 years'],
])('markup of %s', (text, plain) => {
  expect(stringUtils.replaceHtmlTags(text)).toBe(plain)
})

test.each([
  ['https://WWW.Example.test/a', ['other.test', 'example.test'], true],
  ['https://www.example.test/a+b', ['a+b'], true],
  ['https://www.example.test', ['other.test'], false],
  ['anything', [], true],
  [undefined, ['a'], false],
])('%s contains one of %j', (text, words, found) => {
  expect(stringUtils.isTextContains(text, words)).toBe(found)
})

test.each([
  ['status', 'https://a.test/?statusCode=1', undefined],
  ['status', 'https://a.test/?status&id=1', ''],
  ['status', 'https://a.test/?id=1&status=', ''],
  ['status', 'https://a.test/?id=1&status=all+good%21#end', 'all good!'],
  ['ids[]', 'https://a.test/?ids[]=7', '7'],
  ['status', 'https://a.test/?status=100%', '100%'],
  ['status', undefined, undefined],
])('parameter %s of %s', (name, address, value) => {
  expect(stringUtils.getParameterByNameInUrlString(name, address)).toBe(value)
})
