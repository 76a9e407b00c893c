import { observer } from 'mobx-react-lite'
import { useEffect, useState, type ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { appStateStore, useAppDispatch, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { withinSession } from '../../../state/member/memberSession'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { BrandButton } from '../../../ui/BrandButton'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'
import { Text } from '../../../ui/Text'
import type { DocumentHome } from '../AttachDocument'
import type { IdentityFrameProps } from './IdentityFrame'
import { identityNeed, type IdentityNeed } from './identityNeed'
import { IdentityPapers } from './IdentityPapers'
import { IdentityQuestions } from './IdentityQuestions'
import { IdentityStore, type IdentityResult } from './IdentityStore'

interface IdentityCheckProps {
  need?: IdentityNeed
  /** Of whoever registers and has no account to sign in to yet. */
  referenceId?: string
  /** The same for papers, which name the member too. */
  papersReference?: string
  /** Where that newcomer lives. */
  home?: DocumentHome
  /** What it stands in: a sheet over the home screen, or a screen of its own. */
  Frame: ComponentType<IdentityFrameProps>
  /** The way out for a member who has to prove who he is; a newcomer may skip the papers. */
  signOut?: () => void
  /** A part of the registration, which goes on without it. */
  isOptional?: boolean
  onDone: (result: IdentityResult) => void
}

/** Asks a member who he is: questions, one more, then papers. */
export const IdentityCheck = observer(function IdentityCheck(props: IdentityCheckProps) {
  const { need = { is: 'questions' }, referenceId, papersReference, home, Frame, signOut, isOptional, onDone } = props
  const dispatch = useAppDispatch()
  const hasAccount = useAppState((state) => !!state.auth.user?.isAuthenticated)
  const [store] = useState(() => {
    async function askAccount() {
      await withinSession(dispatch(AuthActions.readAccountAlerts()))
      const { auth, siteConfig } = appStateStore.getState()
      return identityNeed(auth.user?.details, siteConfig)
    }
    return new IdentityStore(need, { referenceId, askAccount: hasAccount ? askAccount : undefined })
  })
  const { step } = store
  const isOver = isOptional && (step.is === 'nothingToAsk' || step.is === 'undecided')
  const end = step.is === 'passed' ? 'passed' : isOver ? 'later' : undefined
  useEffect(() => {
    if (!end) return
    if (step.is === 'undecided') snackbarStore.showError(i18n.translate('registration.idVerificationUndecided'))
    onDone(end)
    // Told once, whoever listens by then.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [end])

  const wayOut = signOut && <BrandButton kind="plain" text={i18n.translate('sidebar.signOut')} onSubmit={signOut} testId="identitySignOut" />
  switch (step.is) {
    case 'questions':
      return <IdentityQuestions key={step.questions[0].question} step={step} onAnswer={store.answer} Frame={Frame} wayOut={wayOut} />
    case 'papers':
      return <IdentityPapers step={step} referenceId={papersReference} home={home} Frame={Frame} wayOut={wayOut} onDone={onDone} />
    case 'waiting':
      return (
        <Frame
          title={i18n.translate('registration.idVerHeaderFail')}
          foot={<BrandButton text={i18n.translate('global.continue')} onSubmit={() => onDone('waiting')} testId="identityContinue" />}
        >
          <Text>{i18n.translate('registration.idVerificationFailedDocText')}</Text>
        </Frame>
      )
    case 'nothingToAsk':
    case 'undecided':
    case 'unavailable':
      if (isOver) return null
      return (
        <Frame
          title={i18n.translate('registration.idVerHeaderVerify')}
          foot={<BrandButton kind="quiet" text={i18n.translate(isOptional ? 'global.SkipStep' : 'global.close')} onSubmit={() => onDone('later')} testId="identityLater" />}
        >
          <ErrorState onRetry={() => void store.askQuestions()} />
        </Frame>
      )
    default:
      return (
        <Frame title={i18n.translate('registration.idVerHeaderVerify')}>
          <BusyWheel style={styles.busy} />
        </Frame>
      )
  }
})

const styles = StyleSheet.create({
  busy: { minHeight: 200 },
})
