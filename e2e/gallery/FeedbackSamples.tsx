/*
 * Shows the ways the app answers the member: banners, alerts, dialogs, snackbars, a busy overlay,
 * and the empty, error and loading states. Banners and states are drawn in place, while the row of
 * small buttons sets off those that appear over the page. The helpers above the card supply the
 * alert, the timed overlay and the prompt that these buttons open.
 */
import { StyleSheet, View } from 'react-native'
import { showAlert } from '../../src/platform/alert'
import { snackbarStore } from '../../src/state/messages/snackbarStore'
import { BrandButton } from '../../src/ui/BrandButton'
import { showBusy } from '../../src/ui/busyOverlay'
import { Card } from '../../src/ui/Card'
import { DialogCard } from '../../src/ui/DialogCard'
import { EmptyState } from '../../src/ui/EmptyState'
import { ErrorState } from '../../src/ui/ErrorState'
import { LoadingSpinner } from '../../src/ui/LoadingSpinner'
import { Banner } from '../../src/ui/Banner'
import { ScenePage } from '../../src/ui/ScenePage'
import { SkeletonRow } from '../../src/ui/Skeleton'
import { Text } from '../../src/ui/Text'
import { theme } from '../../src/ui/theme'
import { useCloseDialog, useDialog } from '../../src/ui/useDialog'

const { radii, spacing } = theme

/**
 * Used by both the Dialog button and the prompt, so the same alert can be seen over the page and
 * over another dialog. Neither choice has a handler, so no bid follows from it.
 */
function askBeforeBid() {
  showAlert('Place your bid?', 'Your bid of $6,275 cannot be taken back.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Place bid' },
  ])
}

function workForAMoment() {
  // showBusy hands back the function that ends the overlay. It has to be kept and called, here
  // after 1.5 seconds, since nothing else in this code takes the overlay away.
  const done = showBusy('Placing your bid')
  setTimeout(done, 1500)
}

/**
 * Takes its close function from a hook rather than a prop, so it has to be rendered through
 * openDialog. Only "Not now" calls it; the other two buttons put an alert or a message up without
 * closing the prompt themselves.
 */
function OfferPrompt() {
  const close = useCloseDialog()
  return (
    <DialogCard label="Counter offer" style={styles.prompt}>
      <Text variant="heading">The seller asks for $6,500</Text>
      <BrandButton text="Bid again" onSubmit={askBeforeBid} />
      <BrandButton text="Remind me" kind="quiet" onSubmit={() => snackbarStore.showSuccess('We will remind you an hour before the sale.')} />
      <BrandButton text="Not now" kind="plain" onSubmit={close} />
    </DialogCard>
  )
}

export function FeedbackSamples() {
  // The hook is called while rendering, and the function it returns is used later in the press
  // handler, where a hook could not be called.
  const openDialog = useDialog()
  return (
    <Card title="Feedback">
      <Banner tone="success" title="Your bid counts" text="You are the highest bidder at $6,250." />
      <Banner tone="warning" text="This sale starts in 12 minutes.">
        <Text variant="small">
          Nobody can bid for you: read{' '}
          <Text variant="label" color="link" role="link" onPress={() => showAlert('Rules of the sale', 'The highest bid buys the vehicle.')}>
            the rules
          </Text>{' '}
          before.
        </Text>
      </Banner>
      <Banner tone="danger" text="The payment was declined. Nothing was charged." />
      <View style={styles.row}>
        <BrandButton text="Dialog" kind="quiet" small onSubmit={askBeforeBid} testId="openAlert" />
        <BrandButton text="Busy overlay" kind="quiet" small onSubmit={workForAMoment} testId="openBusy" />
        <BrandButton text="Prompt" kind="quiet" small onSubmit={() => openDialog(<OfferPrompt />)} testId="openPrompt" />
        <BrandButton text="Message" kind="quiet" small onSubmit={() => snackbarStore.showError('Your bid was not placed.')} />
      </View>
      <View style={styles.spinner}>
        <LoadingSpinner displayMessage="Loading the sale" />
      </View>
      <View style={styles.wide}>
        <SkeletonRow />
      </View>
      <EmptyState
        icon="star-outline"
        title="Nothing on your watch list"
        text="Press the star of a lot, and it waits for you here."
        actionText="Find vehicles"
        onAction={() => undefined}
      />
      <ErrorState failure={{ status: 500, errorId: 'E7' }} onRetry={() => undefined} />
      <View style={[styles.wide, styles.scene]}>
        <ScenePage scene="empty" title="You currently have not bid on any lots." text="Search for a vehicle now and start bidding!" actionText="Search now" onAction={() => undefined} />
      </View>
    </Card>
  )
}

/**
 * The spinner and the scene get fixed heights, which give them a bounded area inside a card that
 * otherwise grows with its content. Clipping the spinner's box makes its rounded corners show, and
 * wide stretches samples past the content on both sides.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  prompt: { padding: spacing.lg, gap: spacing.md },
  spinner: { height: 180, borderRadius: radii.control, overflow: 'hidden' },
  wide: { marginHorizontal: -spacing.md },
  scene: { height: 400 },
})
