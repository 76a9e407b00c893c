/*
 * Collects the numbers of a bank account, looks up the bank by its routing number and sends both
 * to the payment service through `safeRequest`. The lookup runs while the member types; its result
 * fills the read-only bank name, feeds the check of the routing number and is needed again on
 * submitting. The outcome of the request either puts an error on the form or sets `end`, which
 * replaces the form by a closing sheet.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { useFormState } from 'react-hook-form'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { billingService } from '../../../services/billingService'
import type { FieldsOf } from '../../../services/fieldsOf'
import { secureMds, type NewBankAccount } from '../../../services/secureMds'
import { useQueryScope } from '../../../shell/useQueryScope'
import { watchSession } from '../../../state/member/memberSession'
import { describeFailure } from '../../../state/messages/errorActions'
import { safeRequest } from '../../../state/requests/safeRequest'
import { BrandButton } from '../../../ui/BrandButton'
import { brandName } from '../../../ui/brandName'
import type { FormRow } from '../../../ui/form/formFields'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { useSecrecy } from '../../../ui/useSecrecy'
import type { BankAccountState } from './bankAccountState'
import { BankPaymentDesk } from './BankPaymentDesk'

interface AddBankAccountProps {
  readAgain: () => Promise<BankAccountState>
  onClose: () => void
  /** After an answer that ends the matter for now. */
  onRefused: () => void
}

/**
 * Numbers are kept as strings: a routing number such as "012345678" would lose its leading zero as
 * a number.
 */
interface Answers {
  routingNumber: string
  accountNumber: string
  confirmAccountNumber: string
  hasTerms: boolean
}

/**
 * Decides both when the bank is looked up and whether the field is valid, so a number still being
 * typed causes no request.
 */
const ROUTING_NUMBER = /^\d{9}$/

/** The bank behind a routing number; its key is the number, so that no late answer can name another one. */
const useBankName = (routingNo: string) =>
  useQuery({
    ...useQueryScope('bankName', routingNo),
    // `null` means that the service answered without a name, `undefined` that there is no answer
    // yet. The code below relies on this difference.
    queryFn: async () => (await billingService.validateEPayRoutingNumber({ routingNo })).data?.bankName ?? null,
    enabled: ROUTING_NUMBER.test(routingNo),
    staleTime: Infinity,
  })

const explain = (text: string, title = '') => showAlert(title, text, [{ text: i18n.translate('global.ok') }])

/** Links a checking account: its numbers, the consent to the terms, and how it ended. */
export function AddBankAccount({ readAgain, onClose, onRefused }: AddBankAccountProps) {
  const { translate } = i18n
  useSecrecy('secret')
  const [end, setEnd] = useState<'added' | 'ineligible' | 'unknown'>()
  const form = useFormAnswers<Answers>({ routingNumber: '', accountNumber: '', confirmAccountNumber: '', hasTerms: false })
  const { isSubmitting } = useFormState({ control: form.control })
  const bank = useBankName(form.watch('routingNumber'))
  const isUnknownBank = bank.data === null
  // The lookup answers after the typing, outside the form's own checks, so its verdict is put on
  // the field from here. Changing the number changes the key of the query: `data` is no longer
  // `null` until a new answer says so, and the error goes away.
  useEffect(() => {
    if (isUnknownBank) form.setError('routingNumber', { message: i18n.translate('epay.routingNumberInvalid') })
    else form.clearErrors('routingNumber')
  }, [isUnknownBank, form])

  const fields: FormRow<Answers>[] = [
    {
      name: 'routingNumber', kind: 'digits', label: translate('epay.routingNumber'), hint: translate('epay.routingNumberHelpText'),
      input: { placeholder: '111000401', maxLength: 9 },
      // A lookup that is still running or has failed passes this check, as `data` is then
      // `undefined`; `onSubmit` settles that case. "12345678" fails by its length, nine digits
      // without a known bank by the `null`.
      check: (number) => (!ROUTING_NUMBER.test(number) || bank.data === null) && translate('epay.routingNumberInvalid'),
    },
    <TextInputField
      key="bankName"
      label={translate('epay.bankName')}
      inputText={bank.data ?? ''}
      placeholder={bank.isFetching ? translate('global.loading') : undefined}
      editable={false}
      testId="bankName"
    />,
    {
      name: 'accountNumber', kind: 'digits', label: translate('epay.accountNumber'), hint: translate('epay.accountNumberSubText'),
      input: { maxLength: 17 }, check: (number) => !number && translate('epay.bankAccountRequired'),
    },
    {
      name: 'confirmAccountNumber', kind: 'digits', label: translate('epay.confirmAccountNumber'), input: { maxLength: 17 },
      // Compared as text, so "0012" and "12" do not match.
      check: (number, { accountNumber }) => number !== accountNumber && translate('epay.accountNumberMisMatch'),
    },
    { name: 'hasTerms', kind: 'tick', label: fillText('epay.termsAndCondtionsText1', { terms: translate('epay.termsAndCondtionsText2') }), required: true },
    <Text
      key="terms"
      variant="label"
      color="link"
      role="button"
      onPress={() => explain(translate('epay.termsAndCondtionsContent'), translate('epay.termsAndConditionsHeader'))}
    >
      {translate('epay.termsAndConditionsHeader')}
    </Text>,
  ]

  // Taking out the consent and the repeated number leaves `account` with just `routingNumber` and
  // `accountNumber`, the two that are sent.
  async function onSubmit({ hasTerms, confirmAccountNumber, ...account }: Answers) {
    // Has to be taken before the first `await`; taken later, it would watch the session of whoever
    // is signed in by then.
    const isSameSession = watchSession()
    // With a name at hand the query result itself is used and nothing is awaited. Otherwise the
    // lookup is made again, which also gives one that failed a second chance.
    const { data: bankName, error } = bank.data ? bank : await bank.refetch()
    // Somebody else may have signed in meanwhile.
    if (!isSameSession()) return
    // An `error` means that the lookup failed, so the failure is described; without one the
    // service knows no such bank and the number is at fault. In both cases the account is not
    // sent.
    if (!bankName) {
      return form.setError('routingNumber', { message: error ? describeFailure(error) : translate('epay.routingNumberInvalid') })
    }
    await safeRequest({
      kind: 'bankAccount',
      subject: 'bankAccount:setUp',
      isStillWanted: 'harmless',
      send: () => secureMds.ePayAddAccountSetup({ bankName, ...(account satisfies FieldsOf<NewBankAccount, typeof account>) }),
      // A refusal leaves the form open with its answers, so they can be corrected. The other
      // results end it. Only an explicit `isUsable: false` counts as ineligible; an answer without
      // that field counts as added.
      tell(outcome) {
        if (outcome.result === 'refused') return form.setError('root', { message: describeFailure(outcome.answer) })
        if (outcome.result === 'unknown') return setEnd('unknown')
        setEnd(outcome.data?.isUsable === false ? 'ineligible' : 'added')
      },
      // The account is read afresh whatever the result, which also updates the page below. After
      // an unknown result the new state can settle the matter: 'enterAmounts' shows that an
      // account now exists and gives 'done', while 'setUp' proves nothing and gives `undefined`.
      async readAgain({ result }) {
        const state = await readAgain()
        return result === 'unknown' && state !== 'setUp' && state !== 'notEligible' ? 'done' : undefined
      },
    })
  }
  // Keep every hook above the return that follows: once `end` is set, the component leaves early,
  // and React needs the same hooks in each render.
  const submit = useSubmit({ form, fields, onSubmit })

  if (end) {
    // Bound to the button as well as to closing the sheet, so an ineligible member takes the
    // `onRefused` way out by either.
    const close = end === 'ineligible' ? onRefused : onClose
    return (
      <Sheet label={translate('epay.addBankAccount')} onClose={close} foot={<BrandButton commits text={translate('global.ok')} onSubmit={close} />}>
        {end === 'added' && (
          <Outcome
            kind="done"
            title={translate('epay.accountAdded')}
            text={fillText('epay.setUpSucessText1', { merchant: brandName() })}
          />
        )}
        {end === 'unknown' && <Outcome kind="unknown" title={translate('epay.notKnownTitle')} text={translate('epay.setUpNotKnown')} />}
        {end === 'ineligible' && (
          <Outcome kind="refused" title={translate('epay.sorryText')} text={translate('epay.accIneligibleText1')}>
            <Text center>{translate('epay.accIneligibleText2')}</Text>
            <BankPaymentDesk />
          </Outcome>
        )}
      </Sheet>
    )
  }
  // While the request runs the sheet gets no `onClose`, so it cannot be closed through that
  // handler before the outcome is told.
  return (
    <Sheet
      title={translate('epay.addBankAccount')}
      onClose={isSubmitting ? undefined : onClose}
      foot={<BrandButton text={translate('epay.addAccount')} busy={isSubmitting} onSubmit={submit} testId="addBankAccount" />}
      testId="bankAccountSheet"
    >
      <FormRows form={form} fields={fields} submit={submit} />
      <Text variant="note" color="textMuted">
        {translate('epay.accInfoHelpText')}
      </Text>
    </Sheet>
  )
}
