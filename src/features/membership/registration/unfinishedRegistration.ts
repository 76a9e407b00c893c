import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { sessionSecrets } from '../../../platform/sessionSecrets'
import { appStateStore } from '../../../state/appStateStore'
import type { BegunTransfer } from '../../payments/membership/MembershipPaymentStore'
import type { MembershipNote } from '../../payments/membership/membershipTruth'
import type { RegistrationStep } from './firstStep'
import type { Applicant } from './RegistrationStore'

const KEY = 'openRegistration'
const HOUR = 3_600_000

const siteCodeNow = () => appStateStore.getState().siteConfig.siteCode

/** Where a registration stands whose account has no password yet; nothing of what was typed. */
export interface UnfinishedRegistration {
  applicant: Applicant
  step: RegistrationStep
  productCode: string
  isTransfer: boolean
  /** Is begun; its newcomer may not have gone on yet. */
  transfer?: BegunTransfer
  /** A payment whose end is not known. */
  sent?: MembershipNote
  /** As the payment has named it. */
  memberId?: number | string
}

/**
 * Outlives a reload, and a phone that ends the application. Whoever knows the applicant's reference can choose the password:
 * it is kept where secrets are, for an hour at most, and goes when somebody signs in.
 */
export const unfinishedRegistration = {
  /** Until the next start: a newcomer who has paid has no other way to a password. */
  isPutOff: false,
  async askToGoOn(): Promise<boolean> {
    const goesOn = await new Promise<boolean>((resolve) =>
      showAlert(i18n.translate('registration.notification'), i18n.translate('registration.goOn'), [
        { text: i18n.translate('global.no'), style: 'cancel', onPress: () => resolve(false) },
        { text: i18n.translate('global.yes'), onPress: () => resolve(true) },
      ], { isForAll: true }),
    )
    unfinishedRegistration.isPutOff = !goesOn
    return goesOn
  },
  /** An account belongs to one site, with its prices: another one leaves it for whoever comes back. */
  async read(): Promise<UnfinishedRegistration | undefined> {
    const text = await sessionSecrets.getItem(KEY).catch(() => null)
    const { since, siteCode, ...registration } = JSON.parse(text ?? '{}')
    if (since > Date.now() - HOUR) return siteCode === siteCodeNow() ? registration : undefined
    if (text) await unfinishedRegistration.forget()
  },
  keep: (registration: UnfinishedRegistration): Promise<void> =>
    sessionSecrets.setItem(KEY, JSON.stringify({ ...registration, siteCode: siteCodeNow(), since: Date.now() })).catch(() => {}),
  forget: (): Promise<void> => sessionSecrets.removeItem(KEY).catch(() => {}),
}
