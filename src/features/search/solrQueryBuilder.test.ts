/*
 * Checks the query text that constructSolrQuery makes of a form's selection, and the word runs of
 * getNGrams. Conditions appear in the order of the selection's fields, so the expected texts
 * depend on how the objects here are written. The site matters only for the vehicle type and the
 * model, whose field names differ between the stacks.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { solrQueryBuilder, type SearchSelection } from './solrQueryBuilder'

const { US, GERMANY } = siteRegistry.siteCodes
const build = solrQueryBuilder.constructSolrQuery

/**
 * The fields with 0 add nothing. The end year and the distance write no condition of their own:
 * the start year and the point read them from the selection.
 */
const finderForm: SearchSelection = {
  typeCodeSelected: 'V', codeTypeSelected: 'VEHTYPE', makeCodeSelected: 'TOYT', modelCodeSelected: 'CAMRY',
  categoryCodeSelected: 0, conditionReportingCodeSelected: 0, locationCodeSelected: 0, yearToSelected: 2020, yearFromSelected: 2015,
  nearBySearch: true, zipLatLng: '32.7767,-96.797', zipDistance: 100, latlng: '32.7767,-96.797', sort: 'geodist() asc',
}

test('the vehicle finder’s form, on both stacks', () => {
  const rest =
    '&MISC=lot_year:[2015 TO 2020]&MISC={!geofilt pt=32.7767,-96.797 sfield=yard_location d=100}' +
    '&latlng=32.7767,-96.797&sort=geodist() asc'
  expect(build(finderForm, US)).toBe(
    `MISC=vehicle_type_code:VEHTYPE_V&MISC=lot_make_code:TOYT&MISC=lot_model_group:CAMRY OR lot_model_desc:CAMRY${rest}`,
  )
  expect(build(finderForm, GERMANY)).toBe(
    `MISC=vehicle_type_code:V&MISC=lot_make_code:TOYT&MISC=lot_model_code:CAMRY OR lot_model_desc:CAMRY${rest}`,
  )
})

// The number 0 chooses nothing, but the text "0" is truthy and becomes a condition. An end year
// without a start year gives none. The sale title type is the fourth character of the category
// code: "S" for "VEHS", empty for "VE".
test.each<[SearchSelection, string]>([
  [{ codeTypeSelected: 'VEHTYPE', yearToSelected: 2020, zipDistance: 50, nearBySearch: true, makeCodeSelected: 0 }, ''],
  [{ makeCodeSelected: '0' }, 'MISC=lot_make_code:0'],
  [{ typeCodeSelected: 'C', codeTypeSelected: 'VEHCAT' }, 'MISC=veh_cat_code:VEHCAT_C'],
  [{ modelCodeSelected: 'LAND CRUISER' }, 'MISC=lot_model_group:"LAND CRUISER" OR lot_model_desc:"LAND CRUISER"'],
  [{ modelCodeSelected: 'TOWN & C' }, 'MISC=lot_model_group:"TOWN %26 C" OR lot_model_desc:"TOWN %26 C"'],
  [{ categoryCodeSelected: 'VEHS' }, 'MISC=sale_title_type:S'],
  [{ categoryCodeSelected: 'VE' }, 'MISC=sale_title_type:'],
  [{ yearFromSelected: 2015 }, 'MISC=lot_year:[2015 TO *]'],
  [
    { auctionHostId: 12, auctionDateTime: '[2024-05-01T00:00:00Z TO 2024-05-01T23:59:59Z]', auctionLane: 'A', auctionDateType: 'F' },
    'MISC=auction_host_id:12&MISC=auction_date_utc:[2024-05-01T00:00:00Z TO 2024-05-01T23:59:59Z]&MISC=auction_lane:A&MISC=auction_date_type:F',
  ],
  [{ qp: 'lot_year:[1900 TO 1996]', sort: ['auction_date_type desc', 'auction_date_utc asc'] },
    'MISC=lot_year:[1900 TO 1996]&sort=auction_date_type desc,auction_date_utc asc'],
])('%j', (selection, text) => {
  expect(build(selection, US)).toBe(text)
})

// Runs are no longer than the text has words, so 5 acts as 2 for "a b". Two spaces make an empty
// word: "a  b" splits into "a", "" and "b", and trimming its runs of two leaves "a" and "b", which
// come again as single words.
test.each([
  [3, 'red pickup truck', ['red pickup truck', 'red pickup', 'pickup truck', 'red', 'pickup', 'truck']],
  [5, 'a b', ['a b', 'a', 'b']],
  [1, '', ['']],
  [0, 'a', []],
  [3, 'a  b', ['a  b', 'a', 'b', 'a', '', 'b']],
])('runs of up to %i words of "%s"', (length, text, runs) => {
  expect(solrQueryBuilder.getNGrams(length, text)).toEqual(runs)
})
