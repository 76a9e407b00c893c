/*
 * Shows a lot card with a drawn picture, then badges and standings, then steps and folding
 * sections. The picture is plain SVG, so the card needs no image from the network, and the watch
 * button and watermark are laid over it. The component keeps no state and passes fixed values
 * down. Buttons here have no handlers, since the look is what is on show.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { RunLights } from '../../src/lots/RunLights'
import { SaleHighlightBadges } from '../../src/lots/SaleHighlightBadges'
import { siteRegistry } from '../../src/site/siteRegistry'
import { Badge } from '../../src/ui/Badge'
import { BrandButton } from '../../src/ui/BrandButton'
import { BrandWatermark } from '../../src/ui/BrandWatermark'
import { Card } from '../../src/ui/Card'
import { CollapsibleSection } from '../../src/ui/CollapsibleSection'
import { IconButton } from '../../src/ui/IconButton'
import { iconPaths } from '../../src/ui/iconPaths'
import { Standing } from '../../src/ui/Standing'
import { StepIndicator } from '../../src/ui/StepIndicator'
import { Text } from '../../src/ui/Text'
import { theme } from '../../src/ui/theme'

const { colors, spacing } = theme

/**
 * The badges get the codes and the full entries as two props, both taken from this list, so a code
 * cannot be without its description.
 */
const highlights = [
  { code: 'FEATURED', description: 'Featured vehicle', notes: 'Chosen by our yard.' },
  { code: 'FAST', description: 'Fast pickup', notes: 'Ready on the day of the sale.' },
  { code: 'MUNT', description: 'Flood', notes: 'The vehicle stood in water.' },
]

export function SurfaceSamples() {
  // The drawing is 360 by 168 units; 'slice' fills the whole width at a fixed height and crops
  // what is left over. The ground strip starts at 126 and is 42 high, which ends exactly at 168.
  // The car is scaled first and then shifted, so the icon's point (10, 10) lands at (166, 78). The
  // gradient is found by its id, and on the web ids belong to the whole page, so another drawing
  // must not reuse it. Being decoration, the drawing is hidden from screen readers.
  return (
    <>
      <Card style={styles.lot}>
        <View>
          <Svg width="100%" height={168} viewBox="0 0 360 168" preserveAspectRatio="xMidYMid slice" aria-hidden>
            <Defs>
              <LinearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
                <Stop offset="0" stopColor="#9fb4c7" />
                <Stop offset="1" stopColor="#5d7183" />
              </LinearGradient>
            </Defs>
            <Rect width="360" height="168" fill="url(#sky)" />
            <Rect y="126" width="360" height="42" fill="#46535f" />
            <Path d={iconPaths.car} fill="#eef3f7" transform="translate(96 8) scale(7)" />
          </Svg>
          <IconButton icon="star-outline" label="Watch" ground="raised" style={styles.watch} />
          <View style={styles.mark}>
            <BrandWatermark islotIconCodesSite={['SITE-WH']} />
          </View>
        </View>
        <View style={styles.facts}>
          <View style={styles.line}>
            <Standing text="Winning" tone="success" note="6d 10h 29m" />
            <RunLights data={{ runLights: ['green', 'yellow'] }} explains />
          </View>
          <Text variant="subheading">2021 Compact hatchback 1.5</Text>
          <Text variant="small" color="textMuted">
            Lot 48 210 377 · Dallas South · 38,120 mi
          </Text>
          <View style={styles.line}>
            <View>
              <Text variant="caption" color="textMuted">
                Current bid
              </Text>
              <Text variant="title">$6,250</Text>
            </View>
            <BrandButton text="Bid now" small />
          </View>
        </View>
      </Card>
      <Card title="Badges and standings">
        <View style={styles.badges}>
          <Badge text="3" />
          <Badge text="1" tone="success" />
          <Badge text="2" tone="danger" />
        </View>
        <View>
          <Standing text="Winning" tone="success" note="6d 10h 29m" />
          <Standing text="Outbid" tone="danger" note="10d 11h 29m" />
          <Standing text="Payment Due" tone="warning" icon="wallet" />
          <Standing text="Awaiting Seller Response" tone="info" />
          <Standing text="Paid" />
        </View>
        <SaleHighlightBadges saleIcons={highlights.map(({ code }) => code)} saleHighLights={highlights} siteConfig={siteRegistry.siteCodes.US} />
      </Card>
      <Card title="Steps and sections">
        <StepIndicator steps={['Account', 'Address', 'Licence', 'Payment']} current={2} />
        <View style={styles.sections}>
          <CollapsibleSection title="Condition" icon="car" initiallyOpen>
            <Text color="textMuted">Front end damage, runs and drives, keys present.</Text>
          </CollapsibleSection>
          <CollapsibleSection title="Sale" icon="gavel" summary="Tomorrow 10:00">
            <Text>Lane A, run 214</Text>
          </CollapsibleSection>
        </View>
      </Card>
    </>
  )
}

/**
 * The lot card drops its own padding so that the picture reaches the edges, and clips what would
 * stick out; the facts below bring the padding back for the text. The button and the watermark are
 * placed against the view around the picture, not against the card, so they stay in its right-hand
 * corners however tall the facts grow. The negative margin of the sections widens them by one
 * spacing step on both sides, and their top line with them.
 */
const styles = StyleSheet.create({
  lot: { padding: 0, gap: 0, overflow: 'hidden' },
  watch: { position: 'absolute', top: 12, right: 12 },
  mark: { position: 'absolute', bottom: 12, right: 12 },
  facts: { padding: spacing.md, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  sections: { marginHorizontal: -spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
})
