/*
 * Shows one visit and lets the member refresh it or give up the place. The query for `uid` feeds
 * both the progress and the plan. Leaving runs from the confirmation through `safeRequest` to a
 * message, and then back to the screen before. The request and the busy state of its button share
 * one subject, so they have to name it alike.
 */
import { useQuery } from '@tanstack/react-query'
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { countText } from '../../../i18n/countText'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { queryClient } from '../../../services/queryClient'
import { ycsService, type RequestSummary as Summary } from '../../../services/ycsService'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppDispatch } from '../../../state/appStateStore'
import { errorActions } from '../../../state/messages/errorActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { safeRequest } from '../../../state/requests/safeRequest'
import { isRequestOut, type Subject } from '../../../state/requests/subjectsOut'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { ErrorState } from '../../../ui/ErrorState'
import { FactLines } from '../../../ui/FactLines'
import { FormPage } from '../../../ui/form/FormPage'
import { Skeleton } from '../../../ui/Skeleton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useVisitChoices, useVisitQuery } from './useVisits'
import { visitStatus } from './visitStatus'
import { visitYards } from './visitYards'

/**
 * Registers what this screen must be given, so that a push of REQUEST_SUMMARY without a `uid` does
 * not compile.
 */
declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    REQUEST_SUMMARY: { uid: string }
  }
}

const { translate } = i18n

/**
 * Compared with `userTypeCd`; a match puts the banner above the progress.
 */
const PREMIER = 'PMRMBR'

/** One place in the queue: how far it has come, who comes, where and what for. */
export const RequestSummary = observer(function RequestSummary({ navigator, uid }: ScreenProps<'REQUEST_SUMMARY'>) {
  const dispatch = useAppDispatch()
  const visit = useQuery(useVisitQuery()(uid))
  const subject: Subject = `visit:${uid}`

  /** The earlier position stays in sight, and is not to be taken for the new one. */
  async function refresh() {
    // A refetch does not reject when it fails but resolves with the error, so a catch would hear
    // nothing.
    const { error } = await visit.refetch()
    if (error) dispatch(errorActions.handleError(error))
  }

  async function leave() {
    // The result may come from the answer itself or from `readAgain`, which looks whether the
    // place is gone.
    const outcome = await safeRequest({
      kind: 'leaveQueue',
      subject,
      isStillWanted: 'harmless',
      send: () => ycsService.removeFromQueue(uid),
      async readAgain({ result }) {
        // Done whatever the result was, since the list may be out of date even after a lost
        // answer; nobody waits for it.
        void queryClient.invalidateQueries({ queryKey: ['visits'] })
        if (result === 'done') return
        const { data } = await visit.refetch()
        // If the answer was lost but the visit now reads 'Cancelled', the removal did work and
        // counts as done. Any other status proves nothing.
        return data?.requestStatus === 'Cancelled' ? 'done' : undefined
      },
    })
    // Without an outcome there is nothing to tell: neither success nor failure is announced.
    if (!outcome) return
    if (outcome.result !== 'done') return snackbarStore.showError(translate('virtualQ.notRemoved'))
    snackbarStore.showSuccess(translate('virtualQ.removeSuccess'))
    // The member may have moved on while the request was out; popping then would close a different
    // screen.
    if (await navigator.screenIsCurrentlyVisible()) navigator.pop()
  }

  const confirmLeaving = () =>
    showAlert(translate('global.confirm'), translate('virtualQ.leaveQueue'), [
      { text: translate('global.no'), style: 'cancel' },
      { text: translate('global.yes'), style: 'destructive', onPress: () => void leave() },
    ])

  if (visit.isPending) return <FormPage><Skeleton style={styles.skeleton} /></FormPage>
  // A failed refresh keeps the data of the earlier one, and then the page stays. The error takes
  // its place only when there is nothing to show. Past this line `visit.data` is present, which
  // the code below relies on.
  if (visit.isError && !visit.data) return <ErrorState failure={visit.error} onRetry={() => void visit.refetch()} />
  // Only an open visit can be left; for any other status the foot stays empty.
  const isOpen = visit.data.requestStatus === 'Open'
  return (
    <FormPage
      testId="requestSummary"
      foot={
        isOpen && (
          <BrandButton text={translate('virtualQ.removeButton')} kind="quiet" busy={isRequestOut(subject)} onSubmit={confirmLeaving} testId="leaveQueue" />
        )
      }
    >
      {visit.data.userTypeCd === PREMIER && (
        <Banner tone="success" icon="star" title={translate('virtualQ.premierThanks')} text={translate('virtualQ.priorityMessage')} />
      )}
      <Progress visit={visit.data} isBusy={visit.isFetching} onRefresh={() => void refresh()} />
      <Plan visit={visit.data} />
    </FormPage>
  )
})

interface ProgressProps {
  visit: Summary
  isBusy: boolean
  onRefresh: () => void
}

/** Where the visitor stands; the service does not count everywhere. */
function Progress({ visit, isBusy, onRefresh }: ProgressProps) {
  const { stage, standing } = visitStatus(visit.requestStatus)
  const isWaiting = stage === 'waiting'
  // Waiting alone is not enough: `showPosition` must allow it too, or the number and its
  // introduction are both left out.
  const hasPosition = isWaiting && visit.showPosition
  // Both tables have an entry for each stage, and an empty one drops its line. Waiting without a
  // position gives no introduction but still the thanks for patience; a visit that is over gives
  // the introduction and no thanks. `as const` keeps the keys literal for `translate`.
  const intro = ({ waiting: hasPosition && 'virtualQ.position', processing: 'virtualQ.position', completed: 'virtualQ.requestStatus', over: 'virtualQ.requestStatus' } as const)[stage]
  const thanks = ({ waiting: 'virtualQ.patience', processing: 'virtualQ.patience', completed: 'virtualQ.visitThanks', over: undefined } as const)[stage]
  return (
    <Card style={styles.progress} testId="visitProgress">
      {thanks && (
        <Text variant="heading" heading={2} center>
          {translate(thanks)}
        </Text>
      )}
      {intro && (
        <Text color="textMuted" center>
          {translate(intro)}
        </Text>
      )}
      {hasPosition && (
        <Text figures center style={styles.position}>
          {visit.position}
        </Text>
      )}
      {!isWaiting && (
        <Text variant="title" tone={standing.tone} center>
          {standing.text}
        </Text>
      )}
      {isWaiting && visit.showWaitTime && (
        <Text center>
          {translate('virtualQ.waitTime')} {countText('virtualQ.minutes', Number(visit.waitTime))}
        </Text>
      )}
      {isWaiting && <BrandButton text={translate('virtualQ.refresh')} kind="plain" icon="refresh" small busy={isBusy} onSubmit={onRefresh} testId="refreshPosition" />}
    </Card>
  )
}

/** "14695550101" as +1(469) 555-0101; what comes before the area code is the country's. */
function phoneText(phoneNumber: string | number = '') {
  // The groups fill from the end: four digits for the line, three for the exchange, three for the
  // area, and the rest is the country. So 14695550101 splits into 1, 469, 555 and 0101.
  const [, country = '', area = '', exchange = '', line = ''] = /^(.*?)(.{0,3}?)(.{0,3}?)(.{0,4})$/.exec(String(phoneNumber)) ?? []
  // An empty number leaves `line` empty and comes back as empty text, without brackets or dashes.
  return line && `+${country}(${area}) ${exchange}-${line}`
}

function Plan({ visit }: { visit: Summary }) {
  // Both lists are empty until the choices are loaded; the page shows without waiting for them.
  const { yards = [], reasons = [] } = useVisitChoices().data ?? {}
  // An entry numbered 0, as number or text, names no lot and gets no lines of its own.
  const named = visit.requestDetails?.filter((lot) => Number(lot.lot_number) !== 0) ?? []
  // Gives undefined for an unknown code, which is filtered out below: of two reasons with one
  // known, only that one is listed.
  const textOf = (code: string) => reasons.find((reason) => reason.code === code)?.desc
  return (
    <>
      <Text variant="subheading" heading={2}>
        {translate('virtualQ.summary')}
      </Text>
      <FactLines
        facts={[
          { name: translate('virtualQ.fullName'), value: [visit.firstName?.trim(), visit.lastName].filter(Boolean).join(' ') },
          { name: translate('accountInfo.mobileNumber'), value: phoneText(visit.phoneNumber) },
          { name: translate('sortOptions.Location'), value: visitYards.nameByNumber(yards, visit.facilityId) },
        ]}
      />
      {named.map((lot, index) => (
        <FactLines
          key={index}
          facts={[
            { name: translate('virtualQ.lotNumber'), value: String(lot.lot_number) },
            { name: translate('virtualQ.reasons'), value: lot.reasons?.map(textOf).filter(Boolean).join('\n') },
          ]}
        />
      ))}
    </>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  skeleton: { height: 220, borderRadius: theme.radii.card },
  progress: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
  position: { fontSize: 72, lineHeight: 80, fontWeight: '700' },
})
