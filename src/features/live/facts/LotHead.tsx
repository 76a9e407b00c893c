/*
 * Shows the name of the lot with a line of numbers and terms of sale beneath, then signs and any
 * children beside it. The sale type is turned into two things: a text to show, and a status from
 * which an explanation is looked up for the site. Whether there is an explanation decides if the
 * terms are plain text or a word to press. The parts of the line each begin with a dot, and the
 * styles hide the dot wherever a part begins a row.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { RunLights } from '../../../lots/RunLights'
import { SaleHighlightBadges } from '../../../lots/SaleHighlightBadges'
import { calledLotText } from '../../../lots/lotNumberText'
import { saleStatusExplanation } from '../../../lots/saleStatusExplanation'
import { showAlert } from '../../../platform/alert'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { MarkedWord } from '../../../ui/MarkedWord'
import { Text } from '../../../ui/Text'
import type { TypeName } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { SALE_TYPE_TEXTS } from '../dock/chooseNews'
import type { SaleType } from '../sale/saleState'
import { useLotReader } from './useLotReader'

/** The lots service's words for how a lot is sold. */
const STATUSES: Record<SaleType, string> = { onApproval: 'ONAPPROVAL', pureSale: 'PURESALE', onReserve: 'MINIMUMBID' }

/** Below a name of this size. */
const GAPS = { bodyStrong: 0, heading: 2, title: 4 } as const satisfies Partial<Record<TypeName, number>>

interface LotHeadProps {
  lot: LiveLotRecord
  saleType?: SaleType
  /**
   * Only the sizes in GAPS are allowed, so a new size needs its gap there first.
   */
  variant: keyof typeof GAPS
  /** Round signs beside the name say what is special about the lot. */
  hasSigns?: boolean
  /** Behind the signs. */
  children?: ReactNode
}

/** What the lot on the block is called, and on what terms it is sold. */
export function LotHead({ lot, saleType, variant, hasSigns = true, children }: LotHeadProps) {
  const { site, saleHighLights } = useLotReader()
  const { lotNumber, itemNumber, description } = lot
  // Without an item number the second entry stays falsy, and the list goes to dotted like that.
  const numbers = [calledLotText(lotNumber), itemNumber && `${i18n.translate('global.item')} ${itemNumber}`]
  const terms = saleType && i18n.translate(SALE_TYPE_TEXTS[saleType])
  // Terms appear once: in the muted text if there is no explanation, else as a marked word that
  // opens an alert. For onReserve the text is gsSaleStatus.2, while the explanation is looked up
  // with MINIMUMBID.
  const explanation = saleType && saleStatusExplanation(STATUSES[saleType], site.siteCode)
  // Run lights take the place of the highlight badges where the site has them switched on; empty
  // entries are filtered out before they are drawn.
  return (
    <View style={styles.head}>
      <View style={[styles.words, { gap: GAPS[variant] }]}>
        <Text variant={variant} heading={2} numberOfLines={3} {...getTestProperty('LiveAuction_lotDescription')}>
          {ordinaryLetters.vehicle(description)}
        </Text>
        <View style={styles.clip}>
          <View style={styles.line}>
            <Dotted>
              <Text variant="small" color="textMuted" {...getTestProperty('LiveAuction_lotNumber')}>
                {dotted([...numbers, !explanation && terms])}
              </Text>
            </Dotted>
            {terms && explanation && (
              <Dotted>
                <MarkedWord text={terms} mark="info" variant="small" color="textMuted" onPress={() => showAlert(terms, i18n.translate(explanation))} />
              </Dotted>
            )}
          </View>
        </View>
      </View>
      {hasSigns && (site.lotdetails?.staticLotTopview?.runLights ? (
        <RunLights explains data={{ runLights: lot.runLights.filter(Boolean) }} />
      ) : (
        <SaleHighlightBadges saleIcons={lot.highlights} saleHighLights={saleHighLights} siteConfig={site} />
      ))}
      {children}
    </View>
  )
}

/** Begins with a dot, which a line that it begins leaves outside. */
const Dotted = ({ children }: { children: ReactNode }) => (
  <View style={styles.dotted}>
    <Text variant="small" color="textMuted" center style={styles.dot} aria-hidden>·</Text>
    {children}
  </View>
)

/**
 * Both the width of a dot and the distance the line is pulled to the left. They must stay equal: a
 * part at the start of a row has its dot from -12 to 0, where clip cuts it off, and its text
 * starts at 0, flush with the name. After wrapping this holds for each new row too.
 */
const DOT = 12

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1 },
  clip: { overflow: 'hidden' },
  dotted: { flexDirection: 'row', flexShrink: 1 },
  dot: { width: DOT },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginLeft: -DOT },
})
