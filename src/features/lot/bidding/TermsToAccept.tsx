/*
 * Shows the terms with a button to accept them, and tells the caller once the acceptance has gone
 * through. The address of the terms and the busy state come from the app state, so the component
 * keeps no state of its own.
 */
import { i18n } from '../../../i18n/i18n'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { BrandButton } from '../../../ui/BrandButton'
import { ExternalLink } from '../../../ui/ExternalLink'
import { SheetFoot } from '../../../ui/SheetFoot'
import { Text } from '../../../ui/Text'

/** In place of an outcome: without the terms nothing was sent, and with them it still can be. */
export function TermsToAccept({ onAccepted }: { onAccepted: () => void }) {
  const dispatch = useAppDispatch()
  // Settings without an address leave out the link, while the button stays.
  const address = useAppState((state) => state.settings.externalLinks?.memberTermsAndCondition)
  const isBusy = useAppState((state) => Boolean(state.auth.user?.details?.isLoading))

  async function accept() {
    // A falsy result skips the callback, and the member can press again.
    if (await dispatch(AuthActions.acceptTermsAndConditions())) onAccepted()
  }
  return (
    <>
      <Text>{i18n.translate('registration.acceptTerms')}</Text>
      {address && <ExternalLink displayText={i18n.translate('settings.memberTermsAndCondition')} url={address} />}
      <SheetFoot>
        <BrandButton commits text={i18n.translate('global.accept')} busy={isBusy} onSubmit={() => void accept()} testId="acceptTerms" />
      </SheetFoot>
    </>
  )
}
