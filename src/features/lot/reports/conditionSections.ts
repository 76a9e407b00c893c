/*
 * Turns either form of the yes/no condition report into sections of questions and answers. A flag
 * on the report decides which form it is: the first is a record of named parts whose questions are
 * worded by translation keys, the second a list that brings its own texts. Both skip the same
 * question and reduce their answers to yes, no or not applicable.
 */
import { i18n } from '../../../i18n/i18n'
import type { FirstReport, MoreInformationReport, Question, SecondReport } from '../../../services/lotReports'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { FactSection } from './FactSections'

type AnswerKey = 'Y' | 'N' | 'N/A'

const isSecond = (report: MoreInformationReport): report is SecondReport => report.condtionReportV2 === true

/**
 * The two forms name a question by different fields, so both are compared.
 */
const isShown = ({ key, qid }: Question) => key !== 'isBuiltInSatNav' && qid !== 'isBuiltInSatNav'

const answer = (key: AnswerKey) => i18n.translate(`lotdetails.lotInfo.${key}`)

const notes = (text: string) => [{ facts: [{ value: text }] }]

function firstSections(report: FirstReport, isBritish: boolean): FactSection[] {
  // British sites try the key with ".uk" first and fall back to the common wording where there is
  // none.
  const labelOf = (question: Question) => {
    const key = (question.key ?? '').trim().toLowerCase()
    return (isBritish && i18n.translateIfKnown(`${key}.uk`)) || i18n.translateIfKnown(key)
  }
  return Object.entries(report).flatMap(([name, content]) => {
    // A part that is null or an empty string gets no section.
    if (!content) return []
    const title = i18n.translateIfKnown(`lotdetails.lotInfo.${name.trim().toUpperCase()}`) || name
    if (typeof content === 'string') return [{ title, blocks: notes(content) }]
    // Only an exact "Y" or "N" counts as an answer; "U", for example, is shown as not applicable.
    const facts = Object.values(content)
      .filter(isShown)
      .map((question) => ({
        label: labelOf(question),
        value: answer(question.value === 'Y' || question.value === 'N' ? question.value : 'N/A'),
      }))
    return [{ title, blocks: [{ facts }] }]
  })
}

function secondSections({ body }: SecondReport): FactSection[] {
  const { report, additionalNotes } = body ?? {}
  const notesTitle = i18n.translate('lotdetails.lotInfo.ADDITIONALNOTES')
  // Null must be told apart from false before the truth test: false means no, null means that
  // there is no answer.
  const answerTo = ({ value }: Question) => answer(value === undefined || value === null ? 'N/A' : value ? 'Y' : 'N')
  const sections = (report ?? []).map(({ text, questions }) => ({
    title: text ? i18n.trServiceData(text) : notesTitle,
    blocks: [{ facts: (questions ?? []).filter(isShown).map((question) => ({ label: question.text && i18n.trServiceData(question.text), value: answerTo(question) })) }],
  }))
  // The notes come last, and a report with neither list nor notes gives no sections at all.
  return additionalNotes ? [...sections, { title: notesTitle, blocks: notes(i18n.trServiceData(additionalNotes)) }] : sections
}

/** The yes/no condition report in sections. */
export const conditionSections = (report: MoreInformationReport, site: SiteDefinition = {}): FactSection[] =>
  isSecond(report) ? secondSections(report) : firstSections(report, Boolean(site.hasBritishReports))
