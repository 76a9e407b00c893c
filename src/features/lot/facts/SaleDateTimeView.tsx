/*
 * Draws the sale block of a lot in one of two layouts, chosen by what saleBox makes of the lot,
 * the site and the sign-in. Before there is an outcome, a head sets the date against the sale
 * status; afterwards labelled amounts stand on a tinted ground. The status element is built once
 * and placed in one spot of whichever layout applies. Parts that can be pressed explain themselves
 * in an alert, and the components keep no state of their own.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import { showAlert } from '../../../platform/alert'
import type { SiteCode, SiteDefinition } from '../../../site/siteDefinition'
import { Icon } from '../../../ui/Icon'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { saleBox, saleStatusExplanation, type SaleBox } from './saleBox'

interface SaleDateTimeViewProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
}

/** When the lot is sold and on what terms; after the sale what it comes to. The bar says the rest. */
export function SaleDateTimeView({ lot, site, isSignedIn }: SaleDateTimeViewProps) {
  const box = saleBox(lot, site, isSignedIn)
  // Besides choosing the layout, this constant narrows the type of box: tone and lines may be read
  // behind it, and SaleDate accepts the box behind its negation.
  const isOver = box.kind === 'outcome'
  const look = isOver && theme.tones[box.tone]
  const status = <SaleStatusView lot={lot} siteCode={site.siteCode} />
  // An outcome without lines shows the status alone; with two lines, only the one at position 0
  // carries it beside its label. Labels serve as keys, so they must differ. Boolean around
  // currentAmountDue matters, as a bare 0 would itself be rendered, and React Native refuses text
  // outside of a Text.
  return (
    <View style={[styles.box, look && { backgroundColor: look.soft, borderColor: look.border, borderTopWidth: 1, borderBottomWidth: 1 }]}>
      {!isOver && (
        <View style={styles.head}>
          <View style={styles.date}>
            <SaleDate box={box} />
          </View>
          <View style={styles.marks}>
            {status}
          </View>
        </View>
      )}
      {isOver && box.lines.length === 0 && status}
      {isOver && box.lines.map(({ label, amount }, position) => (
        <View key={label} style={styles.line}>
          <View style={styles.label}>
            <Text variant="small" color="textMuted">
              {label}
            </Text>
            {position === 0 && status}
          </View>
          <Text variant="subheading" {...getTestProperty('saleAmount')}>
            {amount}
          </Text>
        </View>
      ))}
      {Boolean(lot.currentAmountDue) && (
        <Text variant="caption" color="textMuted">
          {i18n.translate('lotswon.otherCharges')}
        </Text>
      )}
    </View>
  )
}

function SaleDate({ box }: { box: Exclude<SaleBox, { kind: 'outcome' }> }) {
  if (box.kind === 'dated') {
    return (
      <>
        <Text variant="caption" color="textMuted">
          {i18n.translate('auctions.saleDate')}
        </Text>
        <Text variant="subheading" {...getTestProperty('saleDateValue')}>
          {box.date}
        </Text>
        <Text variant="small" {...getTestProperty('saleTimeValue')}>
          {box.time}
        </Text>
      </>
    )
  }
  // Any box that is neither dated nor future takes the upcoming texts. The alert's message is
  // found by adding ".desc" to its title's key, so "about.future.lots" needs
  // "about.future.lots.desc" beside it.
  const about = box.kind === 'future' ? 'about.future.lots' : 'about.upcoming.lots'
  const explain = () => showAlert(i18n.translate(about), i18n.translate(`${about}.desc`), [{ text: i18n.translate('global.ok') }])
  return (
    <>
      <Text variant="caption" color="textMuted">
        {i18n.translate('auctions.saleDate')}
      </Text>
      <Touchable hitSlop={10} onPress={explain} style={styles.link} {...getTestProperty(`${box.kind}Lot`)}>
        <Text variant="subheading" color="link">
          {i18n.translate(box.kind === 'future' ? 'global.future' : 'upcoming.lot')}
        </Text>
        <Icon name="info" size={16} color={theme.colors.link} />
      </Touchable>
    </>
  )
}

function SaleStatusView({ lot, siteCode }: { lot: LotRecord; siteCode?: SiteCode }) {
  const { saleStatusDesc, saleStatus } = lot
  // Null draws nothing, so the places that hold the status need no check of their own.
  if (!saleStatusDesc) return null
  // The explanation is a text key, not a text; without one the status is a plain label that cannot
  // be pressed.
  const explanation = saleStatusExplanation(saleStatus, siteCode)
  if (!explanation) return <Text variant="label">{saleStatusDesc}</Text>
  return (
    <Touchable
      hitSlop={10}
      aria-label={saleStatusDesc}
      onPress={() => showAlert(saleStatusDesc, i18n.translate(explanation), [{ text: i18n.translate('global.ok') }])}
      {...getTestProperty('saleStatus')}
    >
      <Standing tone="info" icon="info" text={saleStatusDesc} />
    </Touchable>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  box: {
    marginTop: spacing.sm,
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: 12,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  date: { flexShrink: 1 },
  marks: { alignItems: 'flex-end', gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  label: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
