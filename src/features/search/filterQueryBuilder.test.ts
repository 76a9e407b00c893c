/*
 * Ticks values through select, joins them into query parts and parses those back, so writing and
 * reading are held to one format.
 */
import { expect, test } from 'vitest'
import { filterQueryBuilder } from './filterQueryBuilder'

const { select, getSelectedFiltersQuery, parse, isSame } = filterQueryBuilder

const tick = (groupCode: string, filter_code: string, more: { tag?: string; isFilterQuery?: boolean } = {}) =>
  select(
    { name: '', groupCode, sortIncludeTag: more.tag, facetItems: [] },
    { filter_name: '', filter_count: 1, filter_code, isFilterQuery: more.isFilterQuery },
  )

test('ticked values become one part for each group, and come back from it', () => {
  // A part takes the first tag of its group, trimmed: " mk " gives "MAKE.mk". An item with
  // isFilterQuery loses its tag, hence "BODY. ", and the empty NONE value yields no part.
  const parts = getSelectedFiltersQuery([
    tick('MAKE', 'make:FORD', { tag: ' mk ' }),
    tick('BODY', 'body:PICKUP TRUCK'),
    tick('MAKE', 'make:LAND ROVER', { tag: 'mk' }),
    tick('ODM', 'odometer:[0 TO 50000]'),
    tick('FETI', 'feature:KEYS'),
    tick('FETI', 'feature:VIDEO'),
    tick('BODY', '(body:VAN OR body:BUS)', { isFilterQuery: true, tag: 'never' }),
    tick('LOCN', 'yard:"SAN (NORTH) OR SO"'),
    tick('NONE', ''),
  ])
  expect(parts).toEqual([
    'MAKE.mk (make:FORD OR make:"LAND ROVER")',
    'BODY. (body:"PICKUP TRUCK" OR (body:VAN OR body:BUS))',
    'ODM. (odometer:[0 TO 50000])',
    'FETI. (feature:KEYS AND feature:VIDEO)',
    'LOCN. (yard:"SAN (NORTH) OR SO")',
  ])
  expect(getSelectedFiltersQuery(parse(parts))).toEqual(parts)
})

// Without a blank after the dot the outer pair of brackets goes first, so FETI splits at its outer
// AND into two values; with the blank, the same pair stays part of one value.
test.each([
  ['FETI.((a:1 AND (b:2 AND c:3)))', ['a:1', '(b:2 AND c:3)']],
  ['MAKE.((make:FORD))', ['make:FORD']],
  ['MAKE. ((make:A OR make:B))', ['(make:A OR make:B)']],
  ['MAKE. ((make:A) OR (make:B))', ['(make:A)', '(make:B)']],
  ['ps_lot_number:41234567', []],
])('%s', (part, values) => {
  expect(parse([part]).map(({ value }) => value)).toEqual(values)
})

// The brackets of "(a) OR (b)" are two pairs, so neither is stripped.
test.each([
  ['make:"LAND ROVER"', 'make:LAND ROVER', true],
  ['(body:VAN OR body:BUS)', 'body:VAN OR body:BUS', true],
  ['(a) OR (b)', 'a) OR (b', false],
  ['make:تويوتا', 'make:فورد', false],
])('%s is %s: %s', (one, other, same) => {
  expect(isSame(one, other)).toBe(same)
})
