/*
 * Takes four sandbox members through the documents screen: one who uploads, one with papers on
 * file, one with something to confirm and one who has to register first. openDocuments starts from
 * home, so it works from whatever screen the last step left, while attach expects the upload form
 * to be open already. Failures set with t.fail stay until t.heal, which is why healing comes
 * before the next sign-in.
 */
import { join } from 'node:path'
import type { Tour, Walk } from '../Tour'

const PICTURE = join(import.meta.dirname, '../../../icons/QXVLUS.png')
/**
 * This source file stands in for a file that is no picture. The name has to follow if the file is
 * renamed.
 */
const NO_PICTURE = join(import.meta.dirname, 'documents.ts')

async function openDocuments(t: Tour) {
  await t.home()
  await t.tap('drawer')
  await t.settle()
  await t.tap('global.myDocuments')
}

async function attach(t: Tour, file: string) {
  await t.tap('type')
  // In Finland the first is a number, which needs no file.
  await t.page.getByRole('radio').nth(t.profile.site === 'QXVLFI' ? 1 : 0).click()
  await t.control('number').fill('131052-308T')
  // Not all forms ask for this name, so it is filled only where the field is there.
  if (await t.isThere('vatName')) await t.control('vatName').fill('Ann Becker')
  // Listening starts before the tap and is awaited after it; a chooser that opened before anybody
  // listened would be missed and the wait would time out.
  const dialog = t.page.waitForEvent('filechooser')
  await t.tap('attachDocument')
  await (await dialog).setFiles(file)
}

/** The member's papers: none, chosen, on their way, failed, on file. */
export const walk: Walk = {
  async go(t) {
    // This site takes no papers by the application.
    if (t.profile.site === 'QXVLMEA') return
    await t.signIn('licence')
    await t.step('none', () => openDocuments(t))
    await t.step('upload', () => t.tap('addDocument'))
    await t.step('upload-mistakes', async () => {
      await t.tap('submitDocuments')
      await t.tap('attachDocument')
    })
    await t.step('upload-chosen', () => attach(t, PICTURE))
    await t.step('upload-unreadable', () => attach(t, NO_PICTURE))
    await t.step('upload-failed', async () => {
      await t.fail({ path: '/', method: 'POST', status: 413 })
      await t.tap('submitDocuments')
    })
    await t.heal()
    await t.signIn('licence')
    // Two files are sent with one refusal, limited by times to a single request, and a delay of
    // 3000 on the others. The step ends 800 after the progress bar shows, and settling is off
    // because this state passes by itself.
    await t.step('upload-sending', async () => {
      await openDocuments(t)
      await t.tap('addDocument')
      for (const file of [PICTURE, PICTURE]) await attach(t, file)
      await t.fail({ path: '/', method: 'POST', status: 413, times: 1 })
      await t.fail({ path: '/', method: 'POST', delay: 3000 })
      await t.tap('submitDocuments')
      await t.page.getByRole('progressbar').waitFor()
      await t.wait(800)
    }, { settle: false })
    await t.heal()
    await t.signIn('papers')
    await t.step('on-file', () => openDocuments(t))
    await t.signIn('ssn')
    await t.step('to-confirm', () => openDocuments(t))
    await t.signIn('unfinished')
    await t.step('registration-first', () => openDocuments(t))
  },
}
