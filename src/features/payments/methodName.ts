import { i18n } from '../../i18n/i18n'
import type { TextName } from '../../i18n/textKey'
import type { SiteDefinition } from '../../site/siteDefinition'
import { appStateStore } from '../../state/appStateStore'

/** What the member's country calls money that is sent from a bank. */
export const transferName = ({ saysBankTransfer }: SiteDefinition = appStateStore.getState().siteConfig): string =>
  i18n.translate(saysBankTransfer ? 'settings.bankTransfer' : 'settings.wireTransfer')

/** A kind of payment method, by the code that the services give it. */
export const methodName = (code: string): string => i18n.translateIfKnown(`payments.method.${code}`)

/** The same for analytics, which compare the members of all languages. */
export const methodNameInEnglish = (code: string): string =>
  i18n.translateForLangCode(`payments.method.${code as TextName<'payments.method'>}`, 'en-us')
