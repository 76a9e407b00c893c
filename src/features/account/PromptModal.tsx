/*
 * Turns the name of an account prompt into the component that asks it, and draws that component
 * with the navigator and `leave` it was given.
 */
import { useEffect, type ComponentType } from 'react'
import { EpaySetupModal } from './bankpayment/EpaySetupModal'
import { EpayTncModal } from './bankpayment/EpayTncModal'
import { BiometricSignInModal } from './BiometricSignInModal'
import type { AccountPrompt } from './choosePrompt'
import { CommunicationModal } from './CommunicationModal'
import { IdentityPrompt } from './IdentityPrompt'
import { MemberTermsModal } from './MemberTermsModal'
import { MoneyTransferModal } from './MoneyTransferModal'
import type { PromptProps } from './PromptDialog'
import { SecurityQuestionsModal } from './SecurityQuestionsModal'
import { UpdateBidderEmailModal } from './UpdateBidderEmailModal'
import { UpdatePasswordModal } from './UpdatePasswordModal'

/** The question about advertisements has more to read than a dialog holds. */
function MarketingPrompt({ navigator }: PromptProps) {
  // Opens a full screen as a side effect and draws nothing itself; it runs again only if the
  // navigator changes.
  useEffect(() => navigator.showModal('SUBSCRIPTIONS'), [navigator])
  return null
}

/**
 * Record demands an entry for each AccountPrompt, so a new prompt without a component fails type
 * checking.
 */
const MODALS: Record<AccountPrompt, ComponentType<PromptProps>> = {
  expiredPassword: UpdatePasswordModal,
  memberTerms: MemberTermsModal,
  missingEmail: UpdateBidderEmailModal,
  securityQuestions: SecurityQuestionsModal,
  biometricSignIn: BiometricSignInModal,
  identity: IdentityPrompt,
  textMessages: CommunicationModal,
  marketing: MarketingPrompt,
  bankSetup: EpaySetupModal,
  bankTerms: EpayTncModal,
  moneyTransfer: MoneyTransferModal,
}

export function PromptModal({ prompt, ...props }: PromptProps & { prompt: AccountPrompt }) {
  // The capital letter matters: JSX would take a lower-case name for a built-in element.
  const Modal = MODALS[prompt]
  return <Modal {...props} />
}
