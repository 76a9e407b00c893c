import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { appInfo } from '../../../site/buildSettings'

interface Sender {
  memberId?: number
  userAgent: string
  /** Version that the site is served with. */
  appVersion?: string
}

/** Says who writes from which device, so that nobody has to ask. */
export function feedbackMail({ memberId, userAgent, appVersion }: Sender): { subject: string; body: string } {
  const version = appInfo.appVersion().split(' ')[0]
  const facts = `Model=${device.model}-SystemVersion=${device.systemVersion}-Version=${version}-AppVersion=${appVersion ?? ''}`
  return {
    subject: `${i18n.translate('contactus.memberId').trim()} ${memberId ?? i18n.translate('global.notApplicable')}`,
    body: [userAgent, facts, i18n.translate('contactus.provideIssueDetails')].join('\n\n'),
  }
}
