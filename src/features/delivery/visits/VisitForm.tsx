/*
 * Loads the states, yards and reasons to choose from, then shows a form whose answers become one
 * walk-in request. VisitForm settles loading and failure first, so LoadedForm can work out its
 * default answers from choices that are there. The answers live in the form; state and yard steer
 * each other through their change handlers, and the rows are built anew from the watched state at
 * each render. On submit the answers go through the one Reservation, and the way that ends decides
 * between a banner, a message and leaving for the summary.
 */
import { useState } from 'react'
import { useFormState } from 'react-hook-form'
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { HttpFailure } from '../../../services/httpClient'
import { queryClient } from '../../../services/queryClient'
import type { ScreenProps } from '../../../shell/screenProperties'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { describeFailure, errorActions } from '../../../state/messages/errorActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { ErrorState } from '../../../ui/ErrorState'
import { FormPage } from '../../../ui/form/FormPage'
import { FormRows } from '../../../ui/form/FormRows'
import type { FormRow } from '../../../ui/form/formFields'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { PlanField } from './PlanField'
import { Reservation } from './Reservation'
import { useVisitChoices, useVisitorEmail, useVisitQuery } from './useVisits'
import { virtualqValidations } from './virtualqValidations'
import { visitPlan } from './visitPlan'
import { visitYards } from './visitYards'
import { walkInRequest, type VisitAnswers } from './walkInRequest'

const { translate } = i18n

/**
 * Follows whatever useVisitChoices returns, less the undefined of a query that has no data yet.
 */
type Choices = NonNullable<ReturnType<typeof useVisitChoices>['data']>

/** Reserves a place in the queue of a yard. */
export function VisitForm({ navigator }: ScreenProps<'VIRTUALQ'>) {
  const choices = useVisitChoices()
  // Data is looked at before the error: when a later refetch fails, the query still has its former
  // data, and the form stays with what was typed.
  if (choices.data) return <LoadedForm navigator={navigator} choices={choices.data} />
  if (choices.isError) return <ErrorState failure={choices.error} onRetry={() => void choices.refetch()} />
  return (
    <FormPage>
      <Skeleton style={{ height: 320, borderRadius: theme.radii.card }} />
      <Skeleton style={{ height: 240, borderRadius: theme.radii.card }} />
    </FormPage>
  )
}

/**
 * The closed yard goes first, then the first message of the service, then the general description.
 * A body of { message: ['Full'] } gives 'Full'; one without data ends at describeFailure.
 */
function refusalText(answer: HttpFailure): string {
  const { errors, message } = (answer.data ?? {}) as { errors?: { yard_closed?: boolean }[]; message?: string[] }
  return errors?.[0]?.yard_closed ? translate('virtualQ.yardClosed') : (message?.[0] ?? describeFailure(answer))
}

/**
 * Must mount with the choices at hand, as the default state is looked up in them: 'TX ' on file is
 * trimmed and preset as 'TX' if the list has it. If the states could not be read, the list is
 * empty and the state starts as ''.
 */
function LoadedForm({ navigator, choices }: Pick<ScreenProps<'VIRTUALQ'>, 'navigator'> & { choices: Choices }) {
  const dispatch = useAppDispatch()
  const details = useAppState(({ auth }) => auth.user?.details) ?? {}
  const position = useAppState(({ settings }) => settings.userLocation)
  const email = useVisitorEmail()
  // The initializer runs once, so repeated attempts from this form go through the same object,
  // with the address that was known at the first render.
  const [reservation] = useState(() => new Reservation(email ?? ''))
  const [isUnknown, setUnknown] = useState(false)
  const visitQuery = useVisitQuery()

  const form = useFormAnswers<VisitAnswers>({
    fullName: [details.firstName, details.lastName].filter(Boolean).join(' '),
    phone: { phoneNumber: details.phone ?? '', twoCharCountryCode: details.isoTwoCharCntryCode },
    state: choices.states.find((code) => code === details.physicalState?.trim()) ?? '',
    yard: undefined,
    plan: visitPlan.empty,
    isTextAllowed: true,
  })
  // Watching renders the form again when the state changes, which is what makes the yards below
  // follow it.
  const state = form.watch('state')
  const yards = visitYards.toChoose(choices.yards, state)

  const fields: FormRow<VisitAnswers>[] = [
    {
      title: translate('virtualQ.personalInfo'),
      rows: [
        { name: 'fullName', label: translate('virtualQ.fullName'), required: true, input: { maxLength: 40, autoCapitalize: 'words', autoCompleteType: 'name' } },
        { name: 'phone', kind: 'phone', label: translate('accountInfo.mobileNumber'), check: virtualqValidations.phone },
        {
          name: 'state', kind: 'list', label: translate('global.state'), placeholder: translate('addressUpdate.selectState'),
          options: choices.states.map((code) => ({ key: code, text: code })),
          // A yard of the former state may no longer be on the list, so the choice is dropped and
          // the check asks for one again.
          onChange: () => form.setValue('yard', undefined),
        },
        {
          name: 'yard', kind: 'list', label: translate('virtualQ.qarvelLocation'), placeholder: translate('virtualQ.selectYard'),
          options: yards.map((yard) => ({ key: yard.yardNumber, text: visitYards.nameOf(yard) })),
          // A short list of yards is offered whatever the state, so the state is set to fit the
          // yard. A number that is not on the list leaves the state empty.
          onChange: (number) => form.setValue('state', yards.find(({ yardNumber }) => yardNumber === number)?.yardStateCode ?? ''),
          check: virtualqValidations.yard,
          hint: yards.length ? undefined : translate(state ? 'virtualQ.noYard' : 'addressUpdate.selectState'),
          readOnly: !yards.length,
        },
      ],
    },
    <PlanField key="plan" control={form.control} reasons={choices.reasons} />,
    { name: 'isTextAllowed', kind: 'tick', label: translate('virtualQ.textMessage'), hint: translate('virtualQ.textInfo') },
  ]

  // Only 'reserved' gets past the early return. An undefined end matches none of the cases: the
  // banner goes and nothing else happens.
  async function reserve(answers: VisitAnswers) {
    const end = await reservation.ask(walkInRequest(answers, { email, position }))
    // Set after each attempt, so that the banner of an earlier one does not outlast a clear
    // answer.
    setUnknown(end?.is === 'unknown')
    if (end?.is === 'refused') snackbarStore.showError(refusalText(end.answer))
    if (end?.is === 'notSent') dispatch(errorActions.handleError(end.error))
    if (end?.is !== 'reserved') return
    dispatch(trackingActions.trackReservePlaceVQ())
    snackbarStore.showSuccess(translate('virtualQ.addSuccess'))
    // Loads the summary into the cache before its screen opens. Both outcomes become a boolean,
    // since a summary that cannot be read must not look like a failed reservation.
    const isReadable = await queryClient.fetchQuery(visitQuery(end.uid)).then(() => true, () => false)
    // The member may have gone elsewhere during the loading; pop would then take away a screen
    // other than this form.
    if (!(await navigator.screenIsCurrentlyVisible())) return
    // The summary takes the form's place; the history below it shows the request too.
    navigator.pop(true)
    // Without a readable summary the member just returns to where he came from, with the success
    // message already shown.
    if (isReadable) navigator.push('REQUEST_SUMMARY', { uid: end.uid }, { immediate: true })
  }

  const submit = useSubmit({ form, fields, onSubmit: reserve })
  const { isSubmitting } = useFormState({ control: form.control })
  return (
    <FormPage
      testId="visitForm"
      foot={
        <>
          {isUnknown && <Banner text={translate('virtualQ.notKnown')} testId="visitUnknown" />}
          <BrandButton commits text={translate('virtualQ.reserveButton')} busy={isSubmitting} onSubmit={() => void submit()} testId="reservePlace" />
        </>
      }
    >
      <View>
        <Text variant="title" heading={2}>
          {translate('virtualQ.welcome')}
        </Text>
        <Text color="textMuted">{translate('virtualQ.fillInfo')}</Text>
      </View>
      <FormRows form={form} fields={fields} submit={() => void submit()} />
    </FormPage>
  )
}
