/*
 * Drives the built component gallery in a real browser and checks how its controls answer to
 * keyboard, mouse and accessibility rules. Requests to a made-up host are answered from
 * dist/gallery, so no server runs, but the gallery must have been built first. Each test begins
 * with openGallery on a page of its own and then finds controls by role, name or test id. Where
 * something passes by itself, such as a message or the busy overlay, the test stops the page's
 * clock before raising it and resumes it afterwards.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test, type Page } from '@playwright/test'
import type { AxeResults } from 'axe-core'
import { stopClock } from './steps'

const root = join(__dirname, '..')
const built = join(root, 'dist/gallery')
const BRANDS = ['QXVLUS', 'WRKHUS', 'DEZUVI']

/**
 * Resolves once the gallery has drawn its first heading, so callers may use locators that do not
 * wait. The route has to be in place before the visit, because nothing else answers for this host.
 */
async function openGallery(page: Page, brand = 'QXVLUS') {
  await page.route('http://gallery.test/**', (route) => {
    // Taking the pathname drops the query: /?brand=WRKHUS becomes / and is answered with
    // index.html, while a script keeps its own path below the build folder.
    const { pathname } = new URL(route.request().url())
    const path = join(built, pathname === '/' ? 'index.html' : pathname)
    // A file that is not in the build gets a plain 404, since fulfilling from a missing path would
    // throw inside the handler.
    return existsSync(path) ? route.fulfill({ path }) : route.fulfill({ status: 404 })
  })
  await page.goto(`http://gallery.test/?brand=${brand}`)
  await expect(page.getByRole('heading', { name: 'Buttons' })).toBeVisible()
}

// Each brand becomes a test of its own, so a fault in one is reported under its name and the
// others still run.
for (const brand of BRANDS) {
  test(`${brand}: every control has a role, a name, enough contrast and room for a finger`, async ({ page }) => {
    await openGallery(page, brand)
    await page.addScriptTag({ path: join(root, 'node_modules/axe-core/axe.min.js') })
    // The expression is passed as a string because axe exists as a global in the page only, after
    // the script tag above. evaluate waits for the promise that axe.run returns.
    const { violations } = await page.evaluate<AxeResults>(
      "axe.run({ runOnly: ['wcag2a', 'wcag2aa', 'wcag21aa', 'wcag22aa'] })",
    )
    // Each violation is spread over the elements it concerns, as "rule: markup". Comparing the
    // list with an empty one prints all offenders at once, where a count would name none.
    expect(violations.flatMap(({ id, nodes }) => nodes.map((node) => `${id}: ${node.html}`))).toEqual([])

    const controls = page.locator('button, [role=checkbox], [role=radio], [role=switch], [role=tab], div[role=link], input')
    // The callback runs inside the page and can use nothing from this file. It returns a line for
    // each control that is too low, and evaluateAll does not wait for elements to appear, so it
    // relies on openGallery having done so.
    const small = await controls.evaluateAll((all) =>
      (all as HTMLElement[]).flatMap((control) => {
        const { height } = control.getBoundingClientRect()
        // An unseen plane around a roomy one takes the finger.
        const least = control.dataset.testid === 'panelGrip' ? 24 : 'roomy' in control.dataset ? 36 : 44
        // A control 40 pixels high is reported against the usual 44, but passes with data-roomy,
        // where 36 is enough. The grip of a panel needs 24.
        return height < least ? [`${height}: ${control.innerText}`] : []
      }),
    )
    expect(small).toEqual([])
  })
}

test('the keyboard alone changes every kind of choice', async ({ page }) => {
  await openGallery(page)
  const choices = [
    page.getByRole('checkbox', { name: 'I agree to the auction terms' }),
    page.getByRole('radio', { name: 'Bank transfer' }),
    page.getByRole('switch', { name: /Outbid alerts/ }),
  ]
  // The state is read first and only a change is asked for, so it does not matter which of the
  // choices start out ticked.
  for (const choice of choices) {
    const before = await choice.getAttribute('aria-checked')
    // press moves the focus to the element before it sends the key, so no click is involved.
    await choice.press('Space')
    await expect(choice).not.toHaveAttribute('aria-checked', before ?? '')
  }
  await page.getByRole('tab', { name: 'Live' }).press('Space')
  await expect(page.getByRole('tab', { name: 'Live' })).toHaveAttribute('aria-selected', 'true')
  await page.getByRole('link', { name: 'the rules' }).press('Enter')
  const rules = page.getByRole('alertdialog', { name: 'Rules of the sale' })
  await expect(rules).toBeVisible()
  // Where there is nothing to choose, going back is the answer.
  await page.keyboard.press('Escape')
  await expect(rules).toBeHidden()
  await page.getByRole('button', { name: /^Sale Tomorrow/ }).press('Enter')
  await expect(page.getByText('Lane A, run 214')).toBeVisible()
})

test('the tab key goes through a list from top to bottom, and Escape leaves it from a text field too', async ({ page }) => {
  // The order matters: walkTo expects each Tab to land on the next of these names, so they must
  // stand as the list shows them, without a gap.
  const states = 'Alabama Alaska Arizona Arkansas California Colorado Connecticut Delaware Florida Georgia Hawaii Idaho Illinois Indiana'.split(' ')
  await openGallery(page)
  const field = page.getByRole('button', { name: /^State/ })
  await field.press('Enter')
  const list = page.getByRole('dialog', { name: 'State' })
  // Starts at the search field and tabs down to the given option. Connecticut is the seventh name,
  // so it takes seven Tabs, and Indiana takes fourteen.
  const walkTo = async (last: string) => {
    await list.getByTestId('optionSearch').focus()
    for (const name of states.slice(0, states.indexOf(last) + 1)) {
      await page.keyboard.press('Tab')
      // Waiting for the focus after each Tab keeps the next key from being sent before the list
      // has caught up. The exact name is needed because names otherwise match by substring.
      await expect(list.getByRole('radio', { name, exact: true })).toBeFocused()
    }
    // The list would cut off a ring around its row.
    await expect(list.getByRole('radio', { name: last, exact: true })).toHaveCSS('outline-offset', '-2px')
  }
  await walkTo('Connecticut')
  await page.keyboard.press('Enter')
  await expect(field).toHaveText('Connecticut')
  // The list now opens in its middle.
  await field.press('Enter')
  // Starting again from the search field, Tab must reach Alabama first, although the list has
  // opened around the option chosen before.
  await walkTo('Indiana')
  // Escape is pressed inside the text field on purpose: it has to close the list from there and
  // hand the focus back to the button that opened it.
  await list.getByTestId('optionSearch').press('Escape')
  await expect(list).toBeHidden()
  await expect(field).toBeFocused()
})

test('a list under its field ticks several options, far down too, and closes', async ({ page }) => {
  await openGallery(page)
  const field = page.getByRole('button', { name: /^Yards/ })
  await field.click()
  const list = page.getByTestId('multiSelectList')
  const alaska = list.getByRole('checkbox', { name: 'Alaska' })
  await alaska.click()
  await expect(alaska).toBeChecked()
  // The wheel turns whatever lies under the mouse, so the pointer is put over a row first.
  // Otherwise the page might scroll in place of the list.
  await list.getByRole('checkbox', { name: 'Florida' }).hover()
  await page.mouse.wheel(0, 1000)
  await list.getByRole('checkbox', { name: 'Indiana' }).press('Space')
  // Both ticks must have survived the scrolling, the one at the top and the one far down.
  await expect(field).toHaveText('Alaska, Indiana')
  await list.getByRole('button', { name: 'Close' }).click()
  await expect(list).toBeHidden()
})

test('a dialog keeps the keyboard until it is answered', async ({ page }) => {
  await openGallery(page)
  await page.getByTestId('openAlert').click()
  const dialog = page.getByRole('alertdialog', { name: 'Place your bid?' })
  // The focus starts on Cancel and wraps around after the last button. The third Tab, after the
  // last check, leaves it on "Place bid", which is the button that Enter presses below.
  for (const answer of ['Cancel', 'Place bid', 'Cancel']) {
    await expect(dialog.getByRole('button', { name: answer })).toBeFocused()
    await page.keyboard.press('Tab')
  }
  // Escape is no answer here, unlike in the dialog with the rules, which offers no choice.
  await page.keyboard.press('Escape')
  await expect(dialog).toBeVisible()
  // A button that commits takes no press before there was time to look at it.
  await expect(async () => {
    await page.keyboard.press('Enter')
    // The short timeout ends an attempt whose key came too early, and toPass then presses Enter
    // again.
    await expect(dialog).toBeHidden({ timeout: 500 })
  }).toPass()
})

test('messages and alerts lie above the prompt that raised them, and a key closes what is in front', async ({ page }) => {
  await openGallery(page)
  await page.getByTestId('openPrompt').click()
  const prompt = page.getByRole('dialog', { name: 'Counter offer' })
  // The message would soon go by itself.
  await stopClock(page)
  await prompt.getByRole('button', { name: 'Remind me' }).click()
  const message = page.getByRole('alert').filter({ hasText: 'We will remind you' })
  await message.getByRole('button', { name: 'Close' }).click()
  await expect(message).toBeHidden()
  // The clock is halted only while the message is looked at and closed by hand.
  await page.clock.resume()
  await prompt.getByRole('button', { name: 'Bid again' }).click()
  // The prompt has the role dialog, so alertdialog can only mean the alert in front of it.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click()
  // Each layer returns the focus to what opened it: the alert to "Bid again", then the prompt to
  // its own button. Escape after the alert is gone must therefore reach the prompt.
  await expect(prompt.getByRole('button', { name: 'Bid again' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(prompt).toBeHidden()
  await expect(page.getByTestId('openPrompt')).toBeFocused()
})

test('a sheet leads to its field, keeps what was typed from step to step, and closes by a key', async ({ page }) => {
  await openGallery(page)
  await page.getByTestId('openSheet').click()
  const field = page.getByTestId('sheetAmount')
  await expect(field).toBeFocused()
  await field.fill('900')
  await page.getByRole('dialog', { name: 'Increase Bid' }).getByRole('button', { name: 'Bid Now' }).click()
  const confirm = page.getByRole('dialog', { name: 'Confirm Your Bid' })
  await expect(confirm.getByText('$900 USD')).toBeVisible()
  // The first Escape goes back one step, from the confirmation to the amount with 900 still in it.
  // The second one closes the sheet.
  await page.keyboard.press('Escape')
  await expect(field).toHaveValue('900')
  await expect(field).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(field).toBeHidden()
  await expect(page.getByTestId('openSheet')).toBeFocused()
})

test('the busy overlay covers the page until the work is done', async ({ page }) => {
  await openGallery(page)
  // Stopped before the click, or the work could be done before the overlay has been seen.
  await stopClock(page)
  await page.getByTestId('openBusy').click()
  await expect(page.getByText('Placing your bid')).toBeVisible()
  await page.clock.resume()
  await expect(page.getByText('Placing your bid')).toBeHidden()
})

test('a form shows its first mistake whatever kind of field it is in, and hands a password on as it was typed', async ({ page }) => {
  await openGallery(page)
  const answer = page.getByTestId('formAnswer')
  // Submits the form and expects the focus in the first faulty field, with its message scrolled
  // into view. Callers go down the form and mend one field at a time, so each submission brings up
  // the next mistake.
  const showsMistake = async (testId: string, words: string) => {
    await page.getByTestId('formSubmit').click()
    await expect(page.getByTestId(testId)).toBeFocused()
    await expect(page.getByText(words)).toBeInViewport()
  }
  await showsMistake('formUser', 'E-mail is required')
  await expect(page.getByTestId('formUser')).toHaveAccessibleDescription('E-mail is required')
  // The space typed before the @ must be gone from the address in the answer. The rest arrives in
  // one piece without key presses, as a paste would.
  await page.getByTestId('formUser').pressSequentially('anna @')
  await page.keyboard.insertText('salvage-and-spare-parts-of-the-north.example.com')
  await page.getByTestId('formPassword').fill(' two words ')
  await page.getByRole('button', { name: 'Show Password' }).first().click()
  // The blanks at both ends belong to the password and have to survive being shown.
  await expect(page.getByTestId('formPassword')).toHaveValue(' two words ')
  await showsMistake('formCountry', 'Country is required')
  // The keys from here on go to whichever field showsMistake has left focused: Enter opens the
  // list of countries, the digits fill the date, and Space ticks the terms.
  await page.keyboard.press('Enter')
  await page.getByRole('radio', { name: 'Germany' }).click()
  await showsMistake('formBorn', 'Born is required')
  await page.keyboard.type('01151990')
  await showsMistake('formTerms', 'Please Accept Terms and Conditions')
  await page.keyboard.press('Space')
  await page.getByTestId('formSubmit').click()
  await expect(answer).toHaveText('Welcome, anna@salvage-and-spare-parts-of-the-north.example.com')
})

test('a phone number belongs to the country chosen from the list', async ({ page }) => {
  await openGallery(page)
  await page.getByTestId('phoneNumberCountry').click()
  // The search finds a word inside a name and does not mind small letters.
  await page.getByTestId('optionSearch').fill('kingdom')
  await page.getByRole('radio', { name: /United Kingdom/ }).click()
  // Typed in the national form, with its leading 0. The space in the result shows that the number
  // is formatted for the chosen country.
  await page.getByTestId('phoneNumber').pressSequentially('07911123456')
  await expect(page.getByTestId('phoneNumber')).toHaveValue('07911 123456')
  await expect(page.getByText('Phone Number is not valid')).toBeHidden()
})

test('a date is typed or chosen, and only a day on offer counts', async ({ page }) => {
  await openGallery(page)
  const field = page.getByTestId('date')
  // The slashes are put in while typing. The thirtieth of February stays in the field as typed,
  // but is reported as no valid date.
  await field.pressSequentially('02301990')
  await expect(field).toHaveValue('02/30/1990')
  await expect(page.getByText('Please enter a valid date.')).toBeVisible()
  await page.getByRole('button', { name: 'Date of birth' }).click()
  await page.getByTestId('calendarMonth').click()
  await page.getByRole('button', { name: '2007' }).click()
  // From a month that begins on a Thursday to one that begins on a Sunday.
  for (const month of ['February', 'March', 'April']) {
    await page.getByRole('button', { name: 'Next', exact: true }).click()
    await expect(page.getByText(`${month} 2007`)).toBeVisible()
  }
  // Gives the left edge of a day in the calendar. April 7 and 14, 2007 are both Saturdays, so they
  // must share a column, though April fills its first week and March does not.
  const place = async (day: string) => (await page.getByRole('button', { name: day }).boundingBox())!.x
  expect(await place('April 7, 2007')).toBe(await place('April 14, 2007'))
  await page.getByRole('button', { name: 'April 15, 2007' }).click()
  await expect(field).toHaveValue('04/15/2007')
  await expect(page.getByText('Please enter a valid date.')).toBeHidden()
})

test('a list says that it failed, and loads again', async ({ page }) => {
  await openGallery(page)
  await page.getByRole('tab', { name: 'FAILED' }).click()
  await expect(page.getByText('The yards could not be loaded.')).toBeVisible()
  await page.getByRole('button', { name: 'Try Again' }).first().click()
  await expect(page.getByText('Austin')).toBeVisible()
})

test('a list keeps its place while another screen covers it', async ({ page }) => {
  await openGallery(page)
  const row = page.getByRole('button', { name: 'Phoenix' })
  // The pointer must be over the list for the wheel to scroll it.
  await page.getByText('Austin').hover()
  await page.mouse.wheel(0, 300)
  await expect(row).toBeInViewport()
  const before = await row.boundingBox()
  const show = (display: string) => page.evaluate((value) => (document.getElementById('root')!.style.display = value), display)
  // Counts how often the page begins to observe an element's size, and passes each call on so that
  // the list works as before. The counter lives in the page and is read later through the handle.
  const looks = await page.evaluateHandle(() => {
    const { observe } = ResizeObserver.prototype
    const counter = { count: 0 }
    ResizeObserver.prototype.observe = function (...target) {
      counter.count += 1
      observe.apply(this, target)
    }
    return counter
  })
  await show('none')
  // Long enough for the list to measure itself, which it must not do now.
  await page.waitForTimeout(300)
  // A hidden element measures zero. One or two new observations are tolerated, but a list that
  // keeps measuring itself while hidden goes beyond that.
  expect(await looks.evaluate(({ count }) => count)).toBeLessThan(3)
  await show('flex')
  await expect(row).toBeInViewport()
  // The whole box is compared, so even a small shift of the scroll position fails the test.
  expect(await row.boundingBox()).toEqual(before)
})
