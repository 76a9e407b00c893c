import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '../../platform/alert'
import { BrandButton } from '../BrandButton'
import { showBusy } from '../busyOverlay'
import { Card } from '../Card'
import { DialogCard } from '../DialogCard'
import { EmptyState } from '../EmptyState'
import { ErrorState } from '../ErrorState'
import { LoadingSpinner } from '../LoadingSpinner'
import { ModalOverlay } from '../ModalOverlay'
import { Notice } from '../Notice'
import { SkeletonRow } from '../Skeleton'
import { Text } from '../Text'
import { theme } from '../theme'

const { radii, spacing } = theme

function askBeforeBid() {
  showAlert('Place your bid?', 'Your bid of $6,275 cannot be taken back.', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Place bid' },
  ])
}

function workForAMoment() {
  const done = showBusy('Placing your bid')
  setTimeout(done, 1500)
}

const OfferPrompt = ({ closeModal }: { closeModal: () => void }) => (
  <DialogCard label="Counter offer" style={styles.prompt}>
    <Text variant="heading">The seller asks for $6,500</Text>
    <BrandButton text="Bid again" onSubmit={askBeforeBid} />
    <BrandButton text="Not now" kind="plain" onSubmit={closeModal} />
  </DialogCard>
)

export function FeedbackSamples() {
  const [prompting, setPrompting] = useState(false)
  return (
    <Card title="Feedback">
      <Notice tone="success" title="Your bid counts" text="You are the highest bidder at $6,250." />
      <Notice tone="warning" text="This sale starts in 12 minutes." />
      <Notice tone="danger" text="The payment was declined. Nothing was charged." />
      <View style={styles.row}>
        <BrandButton text="Dialog" kind="outlined" small onSubmit={askBeforeBid} testId="openAlert" />
        <BrandButton text="Busy overlay" kind="outlined" small onSubmit={workForAMoment} testId="openBusy" />
        <BrandButton text="Prompt" kind="outlined" small onSubmit={() => setPrompting(true)} testId="openPrompt" />
      </View>
      <ModalOverlay showModal={prompting} closeModal={() => setPrompting(false)} InnerView={OfferPrompt} />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  prompt: { padding: spacing.lg, gap: spacing.md },
  spinner: { height: 180, borderRadius: radii.md, overflow: 'hidden' },
  wide: { marginHorizontal: -spacing.md },
})
