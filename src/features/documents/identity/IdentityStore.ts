import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { secureMds, type IdentityVerdict, type WalletQuestion } from '../../../services/secureMds'
import { safeRequest } from '../../../state/requests/safeRequest'
import type { IdentityNeed, IdentityPaper } from './identityNeed'

export type IdentityStep =
  | { is: 'loading' }
  /** `isLast`: one more, after the first ones were not all answered well. */
  | { is: 'questions'; questions: readonly WalletQuestion[]; isLast: boolean }
  | { is: 'papers'; missing: readonly IdentityPaper[]; hasFailed: boolean }
  /** All papers are on file, and somebody has to look at them. */
  | { is: 'waiting' }
  | { is: 'passed' }
  /** The service has nothing to ask. */
  | { is: 'nothingToAsk' }
  /** The service has looked at the answers and says nothing that could be used. */
  | { is: 'undecided' }
  /** The questions did not come, or the answers did not arrive. */
  | { is: 'unavailable' }

/** `later`: whoever could not be asked, or puts it off. */
export type IdentityResult = 'passed' | 'uploaded' | 'waiting' | 'later'

/** Where the service's verdict on the answers leads. */
export function stepAfter({ idVerificationStatus, walletQuestion, uploadedDocumentCategories = [] }: IdentityVerdict): IdentityStep {
  if (idVerificationStatus === 'CLEARED') return { is: 'passed' }
  if (idVerificationStatus === 'PENDING' && walletQuestion?.allAnswers.length) {
    return { is: 'questions', questions: [walletQuestion], isLast: true }
  }
  if (idVerificationStatus !== 'FAILED') return { is: 'undecided' }
  const missing = (['ID', 'POR'] as const).filter((paper) => !uploadedDocumentCategories.includes(paper))
  return missing.length ? { is: 'papers', missing, hasFailed: true } : { is: 'waiting' }
}

interface Surroundings {
  /** Of whoever registers and has no account to sign in to yet. */
  referenceId?: string
  /** Reads the account anew, where there is one: what is still to be proved. */
  askAccount?: () => Promise<IdentityNeed | undefined>
}

/** A member on the way to prove who he is. */
export class IdentityStore {
  step: IdentityStep = { is: 'loading' }

  constructor(need: IdentityNeed, private readonly around: Surroundings) {
    makeAutoObservable<this, 'around'>(this, { step: observableRef, around: false }, { autoBind: true })
    if (need.is === 'papers') this.step = { ...need, hasFailed: false }
    else void this.askQuestions()
  }

  async askQuestions(): Promise<void> {
    const { referenceId } = this.around
    this.step = { is: 'loading' }
    const questions = await secureMds.getWalletQuestions(referenceId ? { referenceId } : {}).then(({ data }) => data, () => undefined)
    runInAction(() => {
      this.step = !questions ? { is: 'unavailable' }
        : questions.length ? { is: 'questions', questions: questions.slice(0, 2), isLast: false }
        : { is: 'nothingToAsk' }
    })
  }

  /** Takes an answer to each question, in their order. */
  async answer(answers: readonly string[]): Promise<void> {
    if (this.step.is !== 'questions') return
    const { referenceId } = this.around
    const walletQuestions = this.step.questions.map(({ question }, index) => ({ question, selectedAnswer: answers[index] ?? '' }))
    const outcome = await safeRequest({
      kind: 'identityAnswers',
      subject: 'member:identity',
      isStillWanted: 'onlyOnce',
      send: () => secureMds.validateWalletQuestions({ walletQuestions, ...(referenceId && { referenceId }) }),
    })
    if (!outcome) return
    const verdict = outcome.result === 'done' ? outcome.data : undefined
    const next = verdict ? stepAfter(verdict) : await this.lookUp()
    runInAction(() => (this.step = next))
  }

  /** After a lost answer the account tells what came of it. */
  private async lookUp(): Promise<IdentityStep> {
    try {
      if (!this.around.askAccount) return { is: 'unavailable' }
      const need = await this.around.askAccount()
      if (!need) return { is: 'passed' }
      return need.is === 'papers' ? { ...need, hasFailed: true } : { is: 'unavailable' }
    } catch {
      return { is: 'unavailable' }
    }
  }
}
