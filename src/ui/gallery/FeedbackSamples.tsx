/*
 * Shows the notices and the waiting, empty and failed states in one card, with fixed sample texts.
 * Two buttons call up what lies over the screen, a dialog and a busy overlay; the rest is drawn in
 * place. The actions of the empty and the error state do nothing here.
 */
import { StyleSheet, View } from 'react-native'
import { showAlert } from '../../platform/alert'
import { BrandButton } from '../BrandButton'
import { showBusy } from '../busyOverlay'
import { Card } from '../Card'
import { EmptyState } from '../EmptyState'
import { ErrorState } from '../ErrorState'
import { LoadingSpinner } from '../LoadingSpinner'
import { Notice } from '../Notice'
import { SkeletonRow } from '../Skeleton'
import { theme } from '../theme'

const { radii, spacing } = theme

/**
 * Neither answer has a handler, so pressing one sets off nothing in this code.
 */
function askBeforeBid() {
  showAlert('Place your bid?', 'Your bid of $6,275 cannot be taken back.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Place bid' },
  ])
}

/**
 * What showBusy gives back ends the wait, so it goes straight to the timer, which calls it after
 * 1500 milliseconds. Every press gets a `done` of its own.
 */
function workForAMoment() {
  const done = showBusy('Placing your bid')
  setTimeout(done, 1500)
}

export function FeedbackSamples() {
  return (
    <Card title="Feedback">
      <Notice tone="success" title="Your bid counts" text="You are the highest bidder at $6,250." />
      <Notice tone="warning" text="This sale starts in 12 minutes." />
      <Notice tone="danger" text="The payment was declined. Nothing was charged." />
      <View style={styles.row}>
        <BrandButton text="Dialog" kind="outlined" small onSubmit={askBeforeBid} testId="openAlert" />
        <BrandButton text="Busy overlay" kind="outlined" small onSubmit={workForAMoment} testId="openBusy" />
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
      <ErrorState
        title="The lots could not be loaded"
        text="Check your connection, then try again."
        onRetry={() => undefined}
      />
    </Card>
  )
}

/**
 * The negative margin lets the skeleton row reach spacing.md further out on both sides. The
 * spinner's box has a fixed height and cuts off what would pass its rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  spinner: { height: 180, borderRadius: radii.md, overflow: 'hidden' },
  wide: { marginHorizontal: -spacing.md },
})
