import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { accountActions } from '../../../state/member/accountActions'
import { putOffPrompts } from '../../../state/member/putOffPrompts'
import { errorActions } from '../../../state/messages/errorActions'
import { Text } from '../../../ui/Text'
import { PromptDialog } from '../PromptDialog'
import { openAction } from './openAction'

/** "www.example.com" of an address. */
const hostOf = (address: string) => address.replace(/^[a-z]+:\/\//i, '').split('/')[0]

/** Asks for the consent to the terms of electronic bank payment; it stays until the service has taken an answer. */
export function EpayTncModal() {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const links = useAppState((state) => state.settings.externalLinks)
  const actions = useAppState((state) => state.auth.user?.details?.accountAlert?.ePayTnc?.accountAlerts)
  const [busy, setBusy] = useState(false)

  async function accept() {
    setBusy(true)
    const userActionId = openAction(actions, 'EPAY_TNC')?.userActionId
    try {
      const update = { userActionId, actionStatus: 'COMPLETED' }
      const answer = await dispatch(accountActions.updateAccountAlert(update, i18n.translate('epay.termsAccepted')))
      if (answer) dispatch(putOffPrompts.putOff('bankTerms'))
      else dispatch(errorActions.handleError({ status: 200 }))
    } catch (error) {
      dispatch(errorActions.handleError(error))
    }
    setBusy(false)
  }

  const text = (number: 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8) => i18n.translate(`epay.tncText${number}`)
  const link = (words: string, address: string | undefined) => (
    <Text variant="bodyStrong" color="link" role="link" onPress={() => address && void openLink(address)}>
      {words}
    </Text>
  )
  return (
    <PromptDialog
      icon="document"
      title={i18n.translate('epay.tncHeader')}
      answers={[
        { text: i18n.translate('global.remindMeLater'), onPress: () => dispatch(putOffPrompts.putOff('bankTerms')), disabled: busy },
        { text: i18n.translate('global.accept'), onPress: () => void accept(), busy },
      ]}
      testId="bankTermsPrompt"
    >
      <Text color="textMuted">
        {text(1)} {text(2)} {text(3)} {link(hostOf(site.defaultBaseURL ?? ''), site.defaultBaseURL)} {text(4)}. {text(5)}{' '}
        {link(text(6), links?.websiteTermsOfService)}. {text(7)} {link(i18n.translate('settings.privacyPolicy'), links?.privacyPolicy)}.
      </Text>
      <Text color="textMuted">{text(8)}</Text>
    </PromptDialog>
  )
}
