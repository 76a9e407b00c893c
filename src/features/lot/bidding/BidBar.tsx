import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { BrandButton } from '../../../ui/BrandButton'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { BidFoot } from './BidFoot'
import { BidPrice } from './BidPrice'
import { BidStrip, newsOf } from './BidStrip'
import type { BidBar as BidBarContent, BidBarAction } from './chooseBidPanel'

export interface BidBarProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  /** Left out for a lot that offers nothing any more: the bar then only says so. */
  bar?: BidBarContent
  follow: (action: BidBarAction) => void
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
}

/** How the member stands on the lot, how long it lasts, what it costs now, and the one thing to do next: said here alone. */
export function BidBar({ bar, follow, busy, ...facts }: BidBarProps) {
  const { lot, site, isSignedIn } = facts
  if (!bar && !newsOf(lot, site, isSignedIn)) return null
  return (
    <BidFoot>
      <BidStrip {...facts} lined />
      {bar && (
        <View style={styles.foot} {...getTestProperty('bidBar')}>
          <BidPrice {...facts} bar={bar} />
          {bar.button && (
            <BrandButton
              kind={lot.bidStatus === 'WINNING' && bar.button.action === 'openPanel' ? 'quiet' : 'main'}
              text={i18n.translate(bar.button.text)}
              onSubmit={() => follow(bar.button!.action)}
              busy={busy}
              customContainerStyles={styles.button}
              testId="bidBarButton"
            />
          )}
        </View>
      )}
    </BidFoot>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  // A button that finds no room beside the amounts takes a line of its own.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.ms,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.ms,
  },
  button: { flexShrink: 1 },
})
