/*
 * Asks for consent to the terms of bank payment and reports it to the service. Accepting marks the
 * member's open 'EPAY_TNC' action as completed, and the prompt is put off only after an answer has
 * come. "Remind me later" puts it off straight away, without a request. The text is one translated
 * sentence whose gaps are filled with links from the settings.
 */
import { useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { watchSession } from '../../../state/member/memberSession'
import { putOffPrompts } from '../../../state/member/putOffPrompts'
import { errorActions } from '../../../state/messages/errorActions'
import { Sentence } from '../../../ui/Sentence'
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
    // Taken before the request, so that the lines after the `await` can tell whether the same
    // member is still signed in.
    const isSameSession = watchSession()
    setBusy(true)
    const userActionId = openAction(actions, 'EPAY_TNC')?.userActionId
    try {
      const update = { userActionId, actionStatus: 'COMPLETED' }
      const answer = await dispatch(AuthActions.updateAccountAlert(update, i18n.translate('epay.termsAccepted')))
      // Resolving is not enough: an empty answer is treated as an error, though nothing was
      // thrown, and the prompt is not put off.
      if (answer) dispatch(putOffPrompts.putOff('bankTerms'))
      else if (isSameSession()) dispatch(errorActions.handleError({ status: 200 }))
    } catch (error) {
      // An error that arrives after the session has changed is dropped; it would otherwise be
      // shown to somebody it does not concern.
      if (isSameSession()) dispatch(errorActions.handleError(error))
    }
    // Reached after success and failure alike, since the catch swallows the error. Without it a
    // failed attempt would leave both answers locked in a prompt that is still open.
    setBusy(false)
  }

  // The text appears even when the address is missing from the settings; pressing it then does
  // nothing.
  const link = (text: string, address: string | undefined) => ({ text, onPress: () => address && void openLink(address) })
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
      <Sentence
        color="textMuted"
        text={i18n.translate('epay.tncText')}
        gaps={{
          site: link(hostOf(site.defaultBaseURL ?? ''), site.defaultBaseURL),
          terms: link(i18n.translate('epay.termsOfUse'), links?.websiteTermsOfService),
          privacyPolicy: link(i18n.translate('settings.privacyPolicy'), links?.privacyPolicy),
        }}
      />
      <Text color="textMuted">{i18n.translate('epay.tncText8')}</Text>
    </PromptDialog>
  )
}
