/*
 * Lays out the brand buttons, icon buttons and an external link on one card, so that their kinds,
 * sizes and states can be seen side by side. It keeps no state and passes no press handlers; what
 * differs from sample to sample is set by fixed props alone.
 */
import { StyleSheet, View } from 'react-native'
import { BrandButton } from '../../src/ui/BrandButton'
import { Card } from '../../src/ui/Card'
import { ExternalLink } from '../../src/ui/ExternalLink'
import { IconButton } from '../../src/ui/IconButton'
import { theme } from '../../src/ui/theme'

const { colors, spacing } = theme

/**
 * Disabled and busy stand next to each other, as do accept and delete, so that states which could
 * be confused are compared directly. The first button carries a test id by which a test can find
 * it.
 */
export function ButtonSamples() {
  return (
    <Card title="Buttons">
      <BrandButton text="Place bid" icon="gavel" testId="filledButton" />
      <View style={styles.row}>
        <BrandButton text="Make an offer" kind="quiet" customContainerStyles={styles.grows} />
        <BrandButton text="Watch" kind="quiet" icon="star-outline" customContainerStyles={styles.grows} />
      </View>
      <View style={styles.row}>
        <BrandButton text="Disabled" disabled customContainerStyles={styles.grows} />
        <BrandButton text="Saving" busy customContainerStyles={styles.grows} />
      </View>
      <View style={styles.row}>
        <BrandButton text="Accept Offer" kind="accept" customContainerStyles={styles.grows} />
        <BrandButton text="Delete" kind="delete" customContainerStyles={styles.grows} />
      </View>
      <View style={styles.row}>
        <BrandButton text="Buy now" kind="accept" small />
        <BrandButton text="Remove card" kind="delete" small icon="delete" />
        <BrandButton text="See all" kind="plain" small />
        <BrandButton text="Request pictures" isScalable small customContainerStyles={styles.narrow} />
      </View>
      <View style={styles.row}>
        <IconButton icon="star-outline" label="Watch" />
        <IconButton icon="star" label="Stop watching" chosen color={colors.link} ground="soft" />
        <IconButton icon="bell" label="Messages" count={3} />
        <IconButton icon="share" label="Share" ground="raised" />
        <IconButton icon="close" label="Close" disabled />
      </View>
      <ExternalLink displayText="Terms of the sale" url="https://example.com/terms" />
    </Card>
  )
}

/**
 * Rows wrap when the card is too narrow for them. Samples with grows share the space left in their
 * row, while narrow holds the scalable button to 112, so that its text has to cope with little
 * room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  narrow: { width: 112 },
  grows: { flexGrow: 1 },
})
