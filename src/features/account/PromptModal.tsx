import type { ComponentType } from 'react'
import type { PromptProps } from './AccountPrompts'
import { BiometricSignInModal } from './BiometricSignInModal'
import type { AccountPrompt } from './choosePrompt'
import { CommunicationModal } from './CommunicationModal'
import { IdentityPrompt } from './IdentityPrompt'
import { MemberTermsModal } from './MemberTermsModal'
import { MoneyTransferModal } from './MoneyTransferModal'
import { SecurityQuestionsModal } from './SecurityQuestionsModal'
import { UpdateBidderEmailModal } from './UpdateBidderEmailModal'
import { UpdatePasswordModal } from './UpdatePasswordModal'

const MODALS: Record<AccountPrompt, ComponentType<PromptProps>> = {
  expiredPassword: UpdatePasswordModal,
  memberTerms: MemberTermsModal,
  missingEmail: UpdateBidderEmailModal,
  securityQuestions: SecurityQuestionsModal,
  biometricSignIn: BiometricSignInModal,
  identity: IdentityPrompt,
  textMessages: CommunicationModal,
  moneyTransfer: MoneyTransferModal,
}

export function PromptModal({ prompt, leave }: PromptProps & { prompt: AccountPrompt }) {
  const Modal = MODALS[prompt]
  return <Modal leave={leave} />
}
