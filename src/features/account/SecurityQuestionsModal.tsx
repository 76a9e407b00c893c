/*
 * Makes the member choose three questions and answer them, or sign out. The three entries live in
 * local state and are edited through `change`; `submit` checks them, sends them and marks the
 * request as failed if the dialog is still there afterwards. The questions on offer come from the
 * store, and their codes are what is sent back.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import { showAlert } from '../../platform/alert'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { DropdownField } from '../../ui/DropdownField'
import { Banner } from '../../ui/Banner'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { useSecrecy } from '../../ui/useSecrecy'
import { PromptDialog } from './PromptDialog'

interface Entry {
  questionCode?: string
  answer: string
}

/**
 * One object fills all three slots. That works because `change` copies an entry and does not alter
 * it in place.
 */
const NOT_ANSWERED: Entry = { answer: '' }

/** The service knows a member who has forgotten the password by the answers to three questions. */
export function SecurityQuestionsModal() {
  useSecrecy('secret')
  const dispatch = useAppDispatch()
  // Until the store holds questions, the dropdowns have no options.
  const offered = useAppState((state) => state.auth.securityQuestions) ?? []
  // The code stays as sent, since it identifies the question; only the wording is translated.
  const questions = offered.map(({ code, desc }) => ({ code, text: i18n.trServiceData(desc) }))
  const [entries, setEntries] = useState([NOT_ANSWERED, NOT_ANSWERED, NOT_ANSWERED])
  // Stays true after the first submit, so from then on the error under an answer comes and goes
  // with the typing.
  const [isChecked, setChecked] = useState(false)
  const [request, setRequest] = useState<'running' | 'failed'>()

  // Merges into one slot: change(1, { answer: "x" }) keeps the question chosen in slot 1 and
  // leaves slots 0 and 2 alone.
  const change = (index: number, entry: Partial<Entry>) =>
    setEntries((all) => all.map((old, position) => (position === index ? { ...old, ...entry } : old)))

  async function submit() {
    setChecked(true)
    // Spaces alone count as no answer. The fields show this error themselves, so nothing else is
    // reported here.
    if (entries.some(({ answer }) => !answer.trim())) return
    // The dropdowns are given no error text, so a missing question is told by an alert, and only
    // once all answers are filled in.
    if (entries.some(({ questionCode }) => !questionCode)) {
      return showAlert(i18n.translate('security.selectQuestions'), undefined, [{ text: i18n.translate('global.ok') }])
    }
    // Also takes down the banner of an earlier failure and makes the submit button busy.
    setRequest('running')
    // Answers go out trimmed, " Rex " as "Rex", while the field keeps what was typed.
    const answers = entries.map(({ questionCode, answer }) => ({ securityQuestionId: questionCode, securityQuestionAnswer: answer.trim() }))
    // Once the answers are saved, nothing is due and this dialog is gone.
    await dispatch(AuthActions.PostSecurityQuestions(answers))
    // Set without looking at the result: a dialog that is still shown after the request means that
    // it failed.
    setRequest('failed')
  }

  return (
    <PromptDialog
      icon="shield"
      title={i18n.translate('security.securityHeader')}
      answers={[
        { text: i18n.translate('sidebar.signOut'), onPress: () => void dispatch(AuthActions.logout()) },
        { text: i18n.translate('security.Submit'), onPress: () => void submit(), busy: request === 'running' },
      ]}
      testId="securityQuestionsPrompt"
    >
      {request === 'failed' && <Banner tone="danger" text={i18n.translate('global.requestFailed')} />}
      {entries.map(({ questionCode, answer }, index) => (
        <View key={index} style={styles.question}>
          <DropdownField
            label={i18n.translateIfKnown(`security.Q${index + 1}`)}
            defaultText={i18n.translate('Security.QuestionPlaceHolder')}
            options={questions.map(({ code, text }) => ({ key: code, text }))}
            chosen={questionCode}
            onChoose={(chosen) => change(index, { questionCode: chosen })}
            testId={`securityQuestion${index + 1}`}
          />
          <TextInputField
            aria-label={labelled(i18n.translateIfKnown(`security.Q${index + 1}`), i18n.translate('security.answer'))}
            placeholder={i18n.translate('security.answer')}
            inputText={answer}
            onChange={(typed) => change(index, { answer: typed })}
            maxLength={Infinity}
            autoCorrect={false}
            error={isChecked && !answer.trim() ? fillText('forms.isRequired', { label: i18n.translate('security.answer') }) : undefined}
            testId={`securityAnswer${index + 1}`}
          />
        </View>
      ))}
    </PromptDialog>
  )
}

const styles = StyleSheet.create({ question: { gap: theme.spacing.sm } })
