/*
 * Checks the sections of both kinds of report by the words a reader sees, with the real
 * translations. Results are flattened to titles, labels and values, so a change in wording, order
 * or omission fails a test while the grouping into blocks stays free.
 */
import { expect, test } from 'vitest'
import { buildSheetSections } from './buildSheetSections'
import { siteRegistry } from '../../../site/siteRegistry'
import { conditionSections } from './conditionSections'

// The sheet mixes filled parts with null ones: Safety and engines must leave no trace, and styleId
// and the categories of the radio must not show. Of the 17 characters of the vehicle number the
// first seven stay.
test('a build sheet shows what it holds, with a masked vehicle number', () => {
  const sections = buildSheetSections({
    vin: 'WBA3A5C55DF123456',
    equipment: {
      genericEquipment: null,
      standard: { Safety: null, Audio: [{ description: 'Radio', installed: true, categories: [{ categoryName: 'Sound' }, { categoryName: 'Comfort' }] }] },
    },
    styles: [{ styleId: 7, trim: 'SE SPORT', transmission: 'AUTOMATIC' }],
    engines: null,
    factoryOptions: [{ headerName: 'SEATS', primaryDesc: 'HEATED FRONT SEATS', secondaryDesc: 'With memory', installed: false }],
  })
  expect(sections.map(({ title, blocks }) => [title, blocks.flatMap(({ facts }) => facts.map(({ label, value }) => [label, value]))])).toEqual([
    ['Vehicle Information', [['VIN', 'WBA3A5C**********']]],
    ['Standard Equipment', [['Radio', 'Yes']]],
    ['Styles', [['Trim', 'SE Sport'], ['Transmission', 'Automatic']]],
    ['Factory Options', [['Seats · Heated front seats · With memory', 'No']]],
  ])
})

/**
 * Three cases in one report: an answer that is neither "Y" nor "N", a question that is hidden
 * whatever its answer, and a part without content.
 */
const tyres = { interior: [{ key: 'isTireDepthLessThan50', value: 'U' }, { key: 'isBuiltInSatNav', value: 'Y' }], Photos: null }

// The first two rows differ only in the site, which proves that the site alone changes the
// wording.
test.each([
  ['British words', tyres, siteRegistry.siteCodes.UK, [['Interior', 'Tyres Legal:', 'N/A']]],
  ['the other sites’ words', tyres, siteRegistry.siteCodes.US, [['Interior', 'Tire Tread Depth Less than 50%:', 'N/A']]],
  ['the second form, without a list', { condtionReportV2: true as const, body: { report: null } }, undefined, []],
  [
    'the second form',
    {
      condtionReportV2: true as const,
      body: { report: [{ text: 'Body', questions: [{ text: 'Rust?', value: false }, { text: 'Dents?', value: null }] }], additionalNotes: 'Clean.' },
    },
    undefined,
    [['Body', 'Rust?', 'No'], ['Body', 'Dents?', 'N/A'], ['Additional Notes', undefined, 'Clean.']],
  ],
])('a condition report in %s', (_, report, site, rows) => {
  // Each fact becomes one row with its section's title in front; a note has undefined where its
  // label would be.
  const shown = conditionSections(report, site).flatMap(({ title, blocks }) =>
    blocks.flatMap(({ facts }) => facts.map(({ label, value }) => [title, label, value])),
  )
  expect(shown).toEqual(rows)
})
