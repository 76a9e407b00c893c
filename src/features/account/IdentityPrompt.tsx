import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { isTablet } from '../../site/buildSettings'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { Sheet } from '../../ui/Sheet'
import { IdentityCheck } from '../documents/identity/IdentityCheck'
import type { IdentityFrameProps } from '../documents/identity/IdentityFrame'
import { identityNeed } from '../documents/identity/identityNeed'
import type { IdentityResult } from '../documents/identity/IdentityStore'

const IdentitySheet = ({ title, children, foot }: IdentityFrameProps) => (
  <Sheet tall={!isTablet()} onGround title={title} foot={foot} testId="identityPrompt">
    {children}
  </Sheet>
)

const MESSAGES: Partial<Record<IdentityResult, TextKey>> = {
  passed: 'registration.idVerificationSuccessText',
  uploaded: 'global.licenseUploadSuccess',
}

/** Holds the home screen until the member has proved who he is, has uploaded his papers, or cannot be asked. */
export function IdentityPrompt() {
  const dispatch = useAppDispatch()
  // What the account says meanwhile must not change what the member is in the middle of.
  const [need] = useState(() => {
    const { auth, siteConfig } = appStateStore.getState()
    return identityNeed(auth.user?.details, siteConfig)
  })

  function close(result: IdentityResult) {
    const message = MESSAGES[result]
    if (message) dispatch(snackbarActions.showSuccess(i18n.translate(message)))
    dispatch(AuthActions.settleIdentity())
    void dispatch(AuthActions.getAccountAlerts())
  }
  return <IdentityCheck need={need} Frame={IdentitySheet} signOut={() => void dispatch(AuthActions.logout())} onDone={close} />
}
