/*
 * Warns a newcomer whose documents are incomplete and waits for his decision. findReminder picks
 * one warning at most, and remindOfDocuments shows it as an alert whose buttons settle the
 * promise; with nothing missing it answers 'goOn' at once. Site and language are read from the
 * store when a warning is due.
 */
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { showAlert, type AlertButton } from '../../platform/alert'
import type { DocumentUpload } from '../../services/backEnds/backEnd'
import { appStateStore } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { DOCUMENT_CATEGORIES } from './documentTypes'

interface Reminder {
  title: TextKey
  text: TextKey
  /** There is a page about the licences that businesses need. */
  hasGuide?: boolean
}

/** What a newcomer had better attach before going on; nothing when it is all there. */
export function findReminder(documents: readonly DocumentUpload[], isBusiness: boolean): Reminder | undefined {
  const has = (category: string) => documents.some(({ type }) => type?.documentCategoryCode === category)
  // The ID goes before the licence, so a business with neither gets warning2 and not warning3.
  if (!has(DOCUMENT_CATEGORIES.ID)) {
    return { title: 'documentUpload.warningHeader1', text: isBusiness ? 'documentUpload.warning2' : 'documentUpload.warning1' }
  }
  if (isBusiness && !has(DOCUMENT_CATEGORIES.LIC)) {
    return { title: 'documentUpload.warningHeader2', text: 'documentUpload.warning3', hasGuide: true }
  }
  return undefined
}

/** Tells what is missing, if anything is, and whether the newcomer goes on without it. */
export function remindOfDocuments(documents: readonly DocumentUpload[], isBusiness: boolean): Promise<'attach' | 'goOn'> {
  const reminder = findReminder(documents, isBusiness)
  if (!reminder) return Promise.resolve('goOn')
  const { siteConfig, settings } = appStateStore.getState()
  // en-US becomes en; without a language it stays undefined.
  const lang = settings.userLanguageCode?.split('-')[0]
  return new Promise((resolve) => {
    const answers: AlertButton[] = [
      { text: i18n.translate('global.ok'), onPress: () => resolve('attach') },
      { text: i18n.translate('global.SkipStep'), style: 'cancel', onPress: () => resolve('goOn') },
    ]
    // Both must hold: the warning is about a licence, and the site asks businesses for one.
    if (reminder.hasGuide && siteConfig.asksBusinessesForLicence) {
      answers.push({
        text: i18n.translate('global.licenseRequirementsLink'),
        style: 'cancel',
        // Opening the guide counts as 'attach', so the caller is not told to go on without the
        // licence.
        onPress() {
          openWebLink('licensingRequirements', { lang })
          resolve('attach')
        },
      })
    }
    showAlert(i18n.translate(reminder.title), i18n.translate(reminder.text), answers)
  })
}
