/*
 * Drives the vehicle finder from the start page to the list of results, and checks both the rows
 * shown and the search that was sent. The helpers open the finder and fill its fields, while the
 * sandbox's record of requests shows which make, order and distance were asked for. Some tests
 * change, hold or fail an answer to reach cases that ordinary data does not give. The last block
 * repeats one search for two other sites, with a model taken from the lots open there.
 */
import type { APIRequestContext, Page } from '@playwright/test'
import { ordinaryLetters } from '../src/i18n/ordinaryLetters'
import { answerTo, button, failNext, holdRequests, inSight, lotRows, requestsTo, searchFor, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * The newest recorded search stands last. With no search recorded this gives undefined, so call it
 * after results are visible.
 */
const lastSearch = async (request: APIRequestContext) => (await requestsTo(request, '/srch/')).at(-1)

async function openFinder(page: Page) {
  await page.goto('/')
  await page.getByTestId('noAuthDashboard_Vehicle Finder').click()
  await expect(page.getByTestId('searchSubmitButton')).toBeVisible()
}

/**
 * The exact name keeps an option from matching a longer one that contains it. Waiting for the
 * field to show the option means the next step starts from the finished choice.
 */
async function choose(page: Page, field: string, option: string) {
  await page.getByTestId(`finder_${field}`).click()
  await page.getByRole('radio', { name: option, exact: true }).click()
  await expect(page.getByTestId(`finder_${field}`)).toHaveText(option)
}

/**
 * The list is narrowed by typing the year before the radio is pressed. Unlike choose, this ends at
 * the click and does not wait for the field's text.
 */
async function chooseYear(page: Page, field: string, year: string) {
  await page.getByTestId(`finder_${field}`).click()
  await page.getByTestId('optionSearch').fill(year)
  await page.getByRole('radio', { name: year }).click()
}

test('make, model, years and a place: the nearest comes first', async ({ page, request }) => {
  const errors = watchErrors(page)
  await openFinder(page)
  await expect(page.getByTestId('finder_models')).toBeDisabled()
  await choose(page, 'makes', 'Ford')
  await choose(page, 'models', 'F150')
  await choose(page, 'makes', 'Toyota')
  // A model belongs to its make: after F150 is chosen under Ford, the change to Toyota must put
  // the model back to ANY.
  await expect(page.getByTestId('finder_models')).toHaveText('ANY')

  // To year is set alone first, to get the refusal. Afterwards 2012 and 2024 form a valid range,
  // which the row pattern below spells out: 1[2-9] covers 2012 to 2019 and 2[0-4] covers 2020 to
  // 2024.
  await chooseYear(page, 'yearTo', '2012')
  await page.getByTestId('searchSubmitButton').click()
  await expect(page.getByRole('alert')).toHaveText('From year cannot be after To year')
  await chooseYear(page, 'yearFrom', '2012')
  await chooseYear(page, 'yearTo', '2024')

  // Apply is pressed three times: with no code, with one that has no coordinates, and with one
  // that is found. The first two must leave the chooser open with a message, or the next fill
  // would have no field.
  await page.getByTestId('finder_facilities').click()
  await page.getByRole('tab', { name: 'ZIP code' }).click()
  await button(page, 'Apply').click()
  await expect(page.getByText('Please enter your ZIP code')).toBeVisible()
  await page.getByTestId('zipCode').fill('00000')
  await button(page, 'Apply').click()
  await expect(page.getByText('No coordinates found for this ZIP code.')).toBeVisible()
  await page.getByTestId('zipCode').fill('75001')
  await button(page, '500').click()
  await button(page, 'Apply').click()
  await expect(page.getByTestId('finder_facilities')).toHaveText('ZIP code 75001')

  await page.getByTestId('searchSubmitButton').click()
  await expect(title(page, /^\d+\sVehicles$/)).toBeVisible()
  // The s flag lets the dots run across line breaks, since the make and the yard may stand on
  // different lines of the row.
  await expect(lotRows(page).first()).toHaveText(/20(1[2-9]|2[0-4]) Toyota.*TX - Dallas/s)
  // The rows alone cannot prove the order or the radius, so the request is read too: sorted by
  // rising distance, and the 500 pressed above must arrive as d=500.
  const { MISC, sort } = await lastSearch(request)
  expect(sort).toEqual(['geodist() asc'])
  expect(MISC).toContainEqual(expect.stringMatching(/^{!geofilt pt=.* d=500}$/))

  // The finder keeps its place when the member comes back. Picking a yard then replaces the ZIP
  // code, so the next search must carry no distance filter.
  await page.goBack()
  await page.getByTestId('finder_facilities').click()
  await expect(page.getByTestId('zipCode')).toHaveValue('75001')
  await page.getByRole('tab', { name: 'Facility' }).click()
  await page.getByTestId('listFilter').fill('houst')
  await button(page, 'Houston').click()
  await page.getByTestId('searchSubmitButton').click()
  await expect(lotRows(page).first()).toHaveText(/Toyota.*TX - Houston/s)
  expect((await lastSearch(request)).MISC).not.toContainEqual(expect.stringContaining('geofilt'))
  expect(errors).toEqual([])
})

test('of two makes with one name either can be chosen', async ({ page, request }) => {
  // The real answer is fetched and only the maker's name is altered, so two entries read Ford
  // while their codes still differ.
  await page.route('**/sprocs/MBRWB*', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll('"MAKER":"TOYOTA"', '"MAKER":"FORD"') })
  })
  await openFinder(page)
  // Both radios bear the same name, so they are told apart by position: 0 must send FORD and 1
  // must send TOYT. A choice kept by name would send the same code twice.
  for (const [index, make] of ['FORD', 'TOYT'].entries()) {
    await page.getByTestId('finder_makes').click()
    await page.getByRole('radio', { name: 'Ford', exact: true }).nth(index).click()
    await page.getByTestId('searchSubmitButton').click()
    await expect(lotRows(page).first()).toBeVisible()
    expect(JSON.stringify(await lastSearch(request))).toContain(make)
    await page.goBack()
  }
})

test('the list of the make chosen last wins', async ({ page }) => {
  await openFinder(page)
  const { isOut, letThrough } = await holdRequests(page, '/sprocs/MBRWBMKMDLSQL', 1)
  const lateAnswer = answerTo(page, '/sprocs/MBRWBMKMDLSQL')
  await choose(page, 'makes', 'Ford')
  await expect(page.getByTestId('finder_models')).toBeDisabled()
  // Ford's request must have left before Toyota is chosen; otherwise there would be no older
  // answer to come in late.
  await isOut
  await choose(page, 'makes', 'Toyota')
  await page.getByTestId('finder_models').click()
  await expect(page.getByRole('radio', { name: 'Camry' })).toBeVisible()
  letThrough()
  await lateAnswer
  // Looked at again once the held request is released: Toyota's models must stay, and Ford's must
  // not take their place.
  await expect(page.getByRole('radio', { name: 'Camry' })).toBeVisible()
  await expect(page.getByRole('radio', { name: 'F150' })).toBeHidden()
})

test('quick picks can be narrowed, and say when they cannot be had', async ({ page, request }) => {
  await openFinder(page)
  // Ordered before the list is opened, and for one request only, so the first load shows the
  // failure and Try Again succeeds.
  await failNext(request, { path: '/srchfilters/', status: 500 })
  await button(page, 'Quick Picks').click()
  await button(page, 'Try Again').click()
  await page.getByTestId('listFilter').fill('zzz')
  await expect(page.getByText('No Matching Records Found')).toBeVisible()
  await page.getByTestId('listFilter').fill('hail')
  const pick = button(page, /^Hail Damage Cars: \d+$/)
  // The count is cut from the label: "Hail Damage Cars: 12" splits at the colon and space, leaving
  // "12", and the results must then be titled "12 Vehicles".
  const count = (await pick.getAttribute('aria-label'))!.split(': ')[1]
  await pick.click()
  await expect(title(page, `${count} Vehicles`)).toBeVisible()
  await expect(inSight(page, 'searchbarDefaultText')).toHaveText('Hail Damage Cars')
  await page.goBack()
  await expect(title(page, 'Quick Picks')).toBeVisible()
  await button(page, 'Finder').click()
  await expect(page.getByTestId('searchSubmitButton')).toBeVisible()
})

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 }, hasTouch: true })

  test('the quick picks stand beside the finder; the next search does not bear their names, nor after a reload', async ({ page }) => {
    await openFinder(page)
    await button(page, /^SUVs: \d+$/).click()
    await expect(inSight(page, 'searchbarDefaultText')).toHaveText('SUVs')
    await expect(title(page, /^1 of \d+-SUVs$/)).toBeVisible()
    // An empty search follows the pick, so a name left over from SUVs would show up in the title
    // or in the search bar.
    await searchFor(page, '')
    // The reload ends each round, so the second round checks the page as it came back. The round's
    // name is passed to expect and appears in a failure.
    for (const visit of ['first', 'after a reload']) {
      await expect(title(page, /^1 of [\d,]+$/), visit).toBeVisible()
      await expect(inSight(page, 'searchbarDefaultText'), visit).toHaveText('Search')
      await page.reload()
    }
  })
})

// The make is taken out and the rest is kept as site, so test.use receives just the two codes.
for (const { make, ...site } of [
  { siteCode: 'QXVLMEA', languageCode: 'en-MEA', make: 'Toyota' },
  { siteCode: 'QXVLDE', languageCode: 'de-de', make: 'Volkswagen' },
]) {
  test.describe(site.siteCode, () => {
    test.use({ site })

    test('finds by make and model, and offers yards but no postcodes', async ({ page, sandbox }) => {
      const world = sandbox.world()
      const open = world.lots.filter((lot) => lot.site.code === site.siteCode && world.stateOf(lot) === 'open')
      // The model comes from a lot that is open on this site, so the search has something to find.
      // Makes are in capitals in the data, hence Toyota is compared as TOYOTA.
      const { model } = open.find((lot) => lot.model.make === make.toUpperCase())!.model
      await openFinder(page)
      await choose(page, 'makes', make)
      // The list shows models in ordinary letters, so the raw name is converted before it is
      // looked up. The row check below ignores case instead.
      await choose(page, 'models', ordinaryLetters.vehicle(model))
      await page.getByTestId('finder_facilities').click()
      await expect(page.getByTestId('listFilter')).toBeVisible()
      // Checked after the filter field is visible; on a chooser not yet open, a count of 0 would
      // pass without proving anything.
      await expect(page.getByRole('tab')).toHaveCount(0)
      await page.goBack()
      await page.getByTestId('searchSubmitButton').click()
      await expect(lotRows(page).first()).toHaveText(new RegExp(`${make} ${model}`, 'i'))
    })
  })
}
