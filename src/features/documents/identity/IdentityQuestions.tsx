/*
 * Shows the service's questions as lists to choose from and hands the chosen answers to onAnswer
 * in the order of the questions. Each question becomes a field under the name at its place in
 * NAMES, and one form holds the answers. The same component serves the first round and the single
 * last question, which differ in title and text.
 */
import type { ComponentType, ReactNode } from 'react'
import { i18n } from '../../../i18n/i18n'
import { useAppState } from '../../../state/appStateStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormRows } from '../../../ui/form/FormRows'
import { useFormAnswers } from '../../../ui/form/useFormAnswers'
import { useSubmit } from '../../../ui/form/useSubmit'
import { Text } from '../../../ui/Text'
import type { IdentityFrameProps } from './IdentityFrame'
import type { IdentityStep } from './IdentityStore'

interface IdentityQuestionsProps {
  step: Extract<IdentityStep, { is: 'questions' }>
  onAnswer: (answers: readonly string[]) => Promise<void>
  Frame: ComponentType<IdentityFrameProps>
  wayOut: ReactNode
}

interface Answers {
  first: string
  second: string
}

/**
 * A question takes its field name by position, so two are the most this form can hold;
 * IdentityStore cuts its list to two.
 */
const NAMES = ['first', 'second'] as const

/** Questions to which only the member knows the answers. */
export function IdentityQuestions({ step: { questions, isLast }, onAnswer, Frame, wayOut }: IdentityQuestionsProps) {
  const language = useAppState((state) => state.settings.userLanguageCode ?? '')
  const form = useFormAnswers<Answers>({ first: '', second: '' })
  // Questions and answers pass through trServiceData for display only. The key of an option stays
  // the service's own answer, so that is what goes back, whatever the language.
  const fields = questions.map(({ question, allAnswers }, index) => ({
    name: NAMES[index],
    kind: 'list' as const,
    label: i18n.trServiceData(question),
    placeholder: i18n.translate('registration.selectAnswer'),
    options: allAnswers.map((answer) => ({ key: answer, text: i18n.trServiceData(answer) })),
    check: (answer: string) => !answer && i18n.translate('registration.idSelectAnswersError'),
  }))
  // With a single question, second keeps its initial value; IdentityStore.answer goes by its
  // questions and ignores the surplus entry.
  const submit = useSubmit({ form, fields, onSubmit: ({ first, second }) => onAnswer([first, second]) })
  return (
    <Frame
      title={i18n.translate(isLast ? 'registration.idVerHeaderTryAgain' : 'registration.idVerHeaderVerify')}
      foot={
        <>
          <BrandButton
            commits
            text={i18n.translate('registration.idVerButtonText')}
            busy={form.formState.isSubmitting}
            onSubmit={() => void submit()}
            testId="identityVerify"
          />
          {wayOut}
        </>
      }
    >
      <Text color="textMuted">
        {i18n.translate(isLast ? 'registration.idVerificationPendingText' : 'registration.idVerPrivacyText')}
      </Text>
      <Card>
        <FormRows form={form} fields={fields} submit={() => void submit()} />
      </Card>
      <Text color="link" role="link" onPress={() => openWebLink('identityVerification', { lang: language.split('-')[0] })}>
        {i18n.translate('registration.idVerQuestion')}
      </Text>
    </Frame>
  )
}
