import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { ScenePage } from '../../ui/ScenePage'
import { Sentence } from '../../ui/Sentence'

/** In place of the documents, until the registration is through: its last step asks for them. */
export function RegisterFirst({ navigator }: { navigator: Navigator }) {
  const { completeRegistration, isGlobalStack } = useAppState((state) => state.siteConfig)
  const { translate } = i18n

  // Where members register on the web site, the application leads there or nowhere.
  const text = completeRegistration
    ? `${translate('payment.completeRegistrationText1FI')}#{goOn}`
    : translate(isGlobalStack ? 'payment.completeRegistrationText1' : 'payment.completeRegistrationText2')
  const gaps = {
    goOn: {
      text: translate('payment.completeRegistrationOnPressTextFI'),
      onPress: completeRegistration && (() => openWebLink(completeRegistration)),
    },
    clickHere: {
      text: translate('clickHere'),
      onPress: () => navigator.push('REGISTRATION_NEW', { fromMyDocuments: true }),
      isStrong: true,
      testId: 'goOnRegistering',
    },
  }
  return (
    <ScenePage scene="empty" title={translate('sidebar.completeRegistration')} testId="unfinishedRegistration">
      <Sentence variant="small" color="textMuted" center text={text} gaps={gaps} />
    </ScenePage>
  )
}
