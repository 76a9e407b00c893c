/*
 * Tells a member that the registration is still pending and offers the ways on. The member's
 * documents decide everything shown: if they are under review, the page informs and has a single
 * button to confirm; otherwise it warns and offers to upload or to cancel. Each button ends in the
 * same dispatch, `updateMemberStatusMDS`, and uploading opens the licenses screen first.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { licensesRoute } from '../../shell/licensesRoute'
import type { Navigator } from '../../shell/Navigator'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { BrandButton } from '../../ui/BrandButton'
import { EmptyState } from '../../ui/EmptyState'
import { theme } from '../../ui/theme'
import { areUnderReview } from '../documents/areUnderReview'
import { useMemberDocuments } from '../documents/useMemberDocuments'

/** In place of the home screen, until the member uploads the missing documents or puts it off. */
export function PendingRegistration({ navigator }: { navigator: Navigator }) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const { data: documents } = useMemberDocuments()
  // Tone, text and buttons all hang on this one value, so they cannot contradict each other when
  // the query brings new documents.
  const areSent = areUnderReview(documents)
  // Serves as the answer to both "ok" and "cancel"; putting it off is not recorded differently
  // here.
  const showHome = () => dispatch(AuthActions.updateMemberStatusMDS())

  function upload() {
    navigator.push(licensesRoute(site))
    showHome()
  }

  // Both the visible heading and the name of the region for screen readers.
  const title = i18n.translate('global.registrationPendingHeader')
  return (
    <ScrollView contentContainerStyle={styles.page} role="region" aria-label={title} testID="pendingRegistration">
      <EmptyState
        isPage
        icon="document"
        tone={areSent ? 'info' : 'warning'}
        title={title}
        text={
          areSent
            ? i18n.translate('payment.uploadedDocuments')
            : `${i18n.translate('buyerpickup.status')}\u00a0${i18n.translate('global.registrationPendingMessage')}`
        }
      />
      <View style={styles.answers}>
        {!areSent && <BrandButton text={i18n.translate('global.upload')} onSubmit={upload} testId="uploadDocuments" />}
        <BrandButton
          kind={areSent ? 'main' : 'quiet'}
          text={i18n.translate(areSent ? 'global.ok' : 'global.cancel')}
          onSubmit={showHome}
          testId="cancelUpload"
        />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: theme.spacing.lg, backgroundColor: theme.colors.surface },
  answers: { width: '100%', maxWidth: 400, gap: theme.spacing.ms },
})
