/*
 * Takes two small amounts, checks their form and sends them with the identity of the account
 * through `safeRequest`. The outcome becomes `end`, and `end` picks the view: the form while it is
 * undefined, an offer to try again after wrong amounts, or a closing sheet for the rest. Trying
 * again empties the form and clears `end`, which leads back to the start.
 */
import { useState } from 'react'
import { useFormState } from 'react-hook-form'
import { i18n } from '../../../i18n/i18n'
import type { FieldsOf } from '../../../services/fieldsOf'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { secureMds, type PennyTest, type PennyTestEnd } from '../../../services/secureMds'
import { describeFailure } from '../../../state/messages/errorActions'
import { safeRequest } from '../../../state/requests/safeRequest'
import { BrandButton } from '../../../ui/BrandButton'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import type { BankAccountState } from './bankAccountState'
import { BankPaymentDesk } from './BankPaymentDesk'

interface VerifyAmountsProps {
  account: MemberPaymentMethod
  /** The account can be paid from; others are still checked when their amounts were right. */
  isReady: boolean
  readAgain: () => Promise<BankAccountState>
  onClose: () => void
  /** After an answer that ends the matter for now. */
  onRefused: () => void
}

type Answers = Record<'pennyAmount1' | 'pennyAmount2', string>

/**
 * Amounts below one dollar, with a point: "0.07", ".07" and ".5" pass; "7", "1.05" and "0,07" do
 * not.
 */
const CENTS = /^0?\.\d{1,2}$/

/** Asks for the two small amounts that were sent to a new account: whoever knows them can read its statement. */
export function VerifyAmounts({ account, isReady, readAgain, onClose, onRefused }: VerifyAmountsProps) {
  const { translate } = i18n
  const [end, setEnd] = useState<PennyTestEnd>()
  const form = useFormAnswers<Answers>({ pennyAmount1: '', pennyAmount2: '' })
  const { isSubmitting } = useFormState({ control: form.control })

  // Yields a text for an objection and `false` for a good amount. Blank input is told apart from a
  // malformed one, and spaces around the amount do no harm to the check.
  const checkAmount = (typed: string) =>
    !typed.trim() ? translate('epay.amountReq') : !CENTS.test(typed.trim()) && translate('epay.invalidAmount')
  // A pad of decimals has no point where the phone is set to a comma.
  const input = { leading: <Text color="textMuted">$</Text>, placeholder: '0.00', maxLength: 30, keyboardType: 'numbers-and-punctuation' } as const
  const amount = { check: checkAmount, input }
  const fields: FormRow<Answers>[] = [
    { name: 'pennyAmount1', label: translate('epay.pennyAmount1'), ...amount },
    { name: 'pennyAmount2', label: translate('epay.pennyAmount2'), ...amount },
  ]

  // `proof` turns every clear end, even 'wrong', into `true`, because the service has then
  // evidently judged the amounts. For 'unclear' it gives `undefined`, which proves nothing.
  const onSubmit = (amounts: Answers) =>
    safeRequest({
      kind: 'bankAccount',
      subject: 'bankAccount:amounts',
      isStillWanted: 'onlyOnce',
      // Only the two fields that identify the account are taken from it; its names and numbers
      // stay out of the request.
      send: () => {
        const { memberPaymentMethodId, paymentAccountType } = account
        return secureMds.ePayPennyTest({ memberPaymentMethodId, paymentAccountType, ...(amounts satisfies FieldsOf<PennyTest, typeof amounts>) })
      },
      // A connection that breaks can send the amounts twice; to the second ones the service says nothing.
      proof: ({ end }) => end !== 'unclear' || undefined,
      // A refusal stays on the form as its error. An unknown result is shown like an 'unclear'
      // answer, and an answer that carries no end counts as 'passed'.
      tell(outcome) {
        if (outcome.result === 'refused') return form.setError('root', { message: describeFailure(outcome.answer) })
        setEnd(outcome.result === 'unknown' ? 'unclear' : (outcome.data?.end ?? 'passed'))
      },
      // After an unknown result the state of the account can stand in for the lost answer:
      // 'checking' or 'active' lies beyond this step, so the amounts must have been accepted. With
      // 'enterAmounts' the question stays open and `undefined` is returned.
      async readAgain({ result }) {
        const state = await readAgain()
        return result === 'unknown' && (state === 'checking' || state === 'active') ? 'done' : undefined
      },
    })
  // The last hook; it has to stay above the returns that depend on `end`, or React would meet
  // fewer hooks once the amounts are judged.
  const submit = useSubmit({ form, fields, onSubmit })

  if (end === 'wrong' || end === 'wrongWithOneLeft') {
    const tryAgain = () => {
      // Both amounts are emptied, so the next attempt cannot repeat the wrong ones by a mere press
      // of the button.
      form.reset()
      setEnd(undefined)
    }
    return (
      <Sheet
        label={translate('epay.verifyYourAccount')}
        onClose={onClose}
        foot={<BrandButton commits text={translate('epay.tryAgain')} onSubmit={tryAgain} testId="tryAmountsAgain" />}
      >
        <Outcome
          kind="refused"
          title={translate('epay.tryAgainQuestion')}
          text={translate(end === 'wrong' ? 'epay.2triesRemain' : 'epay.lastAttemptText')}
        />
      </Sheet>
    )
  }
  // Three ends are left here. Running out of tries leaves through `onRefused`, the others simply
  // close. For 'passed' the text depends on `isReady`, a prop that the parent renews, so it can
  // change while this sheet is open once the account turns active.
  if (end) {
    const close = end === 'noTriesLeft' ? onRefused : onClose
    return (
      <Sheet label={translate('epay.verifyYourAccount')} onClose={close} foot={<BrandButton commits text={translate('global.ok')} onSubmit={close} />}>
        {end === 'passed' && <Outcome kind="done" title={translate('epay.accountActivated')} text={translate(isReady ? 'epay.availableToUse' : 'epay.successText')} />}
        {end === 'unclear' && <Outcome kind="unknown" title={translate('epay.notKnownTitle')} text={translate('epay.amountsNotKnown')} />}
        {end === 'noTriesLeft' && (
          <Outcome kind="refused" title={`${translate('epay.sorryText')}...`} text={translate('epay.attempsExceeded')}>
            <Text center>{translate('epay.contactMemServices')}</Text>
            <BankPaymentDesk />
          </Outcome>
        )}
      </Sheet>
    )
  }
  // As long as the amounts are on their way, no `onClose` is handed over, so the member stays to
  // learn the outcome; each attempt may use up one of a few tries.
  return (
    <Sheet
      title={translate('epay.verifyYourAccount')}
      onClose={isSubmitting ? undefined : onClose}
      foot={<BrandButton text={translate('epay.verifyAccount')} busy={isSubmitting} onSubmit={submit} testId="verifyAmounts" />}
      testId="amountsSheet"
    >
      <FormRows form={form} fields={fields} submit={submit} />
      <Text variant="note" color="textMuted">
        {translate('epay.microDepositHelpText')}
      </Text>
    </Sheet>
  )
}
