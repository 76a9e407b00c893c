/*
 * Draws a warning banner in place of the documents, with text and action chosen by the site's
 * settings. An address in completeRegistration comes first and opens as a web link. Without one,
 * isGlobalStack decides: where it is set the banner gets no action, otherwise a press opens the
 * registration screen.
 */
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { Navigator } from '../../shell/Navigator'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Banner } from '../../ui/Banner'
import { theme } from '../../ui/theme'

/** In place of the documents, until the registration is through: its last step asks for them. */
export function UnfinishedRegistration({ navigator }: { navigator: Navigator }) {
  const { completeRegistration, isGlobalStack } = useAppState((state) => state.siteConfig)
  // Only the web address has two sentences, the second being the words that lead on; the other
  // cases have one.
  const sentences: TextKey[] = completeRegistration
    ? ['payment.completeRegistrationText1FI', 'payment.completeRegistrationOnPressTextFI']
    : isGlobalStack
      ? ['payment.completeRegistrationText1']
      : ['payment.completeRegistrationText2']

  // Where members register on the web site, the application leads there or nowhere.
  const goOn = completeRegistration
    ? () => openWebLink(completeRegistration)
    : isGlobalStack
      ? undefined
      : () => navigator.push('REGISTRATION_NEW', { fromMyDocuments: true })
  // The sentences are joined with nothing between them, so any space has to come from the texts.
  // The whole banner takes the press, so clickHere is filled in as plain words.
  return (
    <View style={styles.page}>
      <Banner
        tone="warning"
        title={i18n.translate('sidebar.completeRegistration')}
        text={sentences.map((key) => fillText(key, { clickHere: i18n.translate('clickHere') })).join('')}
        onPress={goOn}
        testId="unfinishedRegistration"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: theme.spacing.md, backgroundColor: theme.colors.background },
})
