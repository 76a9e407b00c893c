/*
 * Draws one entry of a member's list, either a lot or an invoice, from its raw record. The page
 * decides which describe function turns the record into title, lines, amounts, status and links,
 * and rowPress decides what a press on it means. The row holds no state: selection comes in as a
 * prop, and presses and link choices go out through onPress and onLink.
 */
import { StyleSheet, View } from 'react-native'
import type { LotListItem, PaymentListItem } from '../../services/lotListRecords'
import type { AppState } from '../../state/appState'
import { Badge } from '../../ui/Badge'
import { BrandButton } from '../../ui/BrandButton'
import { Icon } from '../../ui/Icon'
import { LotThumbnail } from '../../ui/LotThumbnail'
import { RunLights } from '../../ui/RunLights'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { describeBill, describeInvoice, describeLot, rowPress, type MemberRow, type RowLink } from './describeRow'
import type { ListPage } from './listPages'

/**
 * Row and page must belong together: the page alone tells which of the two record types the row is
 * taken for. Roles reach only the wording of lots, not that of invoices.
 */
interface MasterListRowProps {
  row: LotListItem | PaymentListItem
  page: ListPage
  site: AppState['siteConfig']
  roles?: readonly string[]
  onPress: () => void
  onLink: (link: RowLink) => void
  /** Shown in the pane beside the list, or marked for payment. */
  isSelected?: boolean
}

/**
 * Chooses the describer by page and casts the row to match, without looking at the row itself. A
 * lot passed with page PAYMENTHISTORY would therefore be read as an invoice, and TypeScript would
 * not object.
 */
function describe({ row, page, site, roles }: MasterListRowProps): MemberRow {
  if (page === 'PAYMENTHISTORY') return describeInvoice(row as PaymentListItem, site)
  // Both of these pages share one describer, so the page is passed along to let it tell them
  // apart.
  if (page === 'GS_PAYMENTS_DUE' || page === 'GS_PAYMENT_HISTORY') return describeBill(row as PaymentListItem, page, site)
  // Every page not named above ends here, so a new page that lists invoices needs its own line
  // before this one.
  return describeLot(row as LotListItem, page, site, roles)
}

/** One lot or invoice of the member's own lists. */
export function MasterListRow(props: MasterListRowProps) {
  // The default makes isSelected a real boolean, so a row that can be ticked reports aria-checked
  // as false and not as missing.
  const { row, page, site, onPress, onLink, isSelected = false } = props
  const { title, lines, amounts, status, links } = describe(props)
  // Falsy means that the row does nothing, and the Touchable is disabled. With 'select' the row
  // becomes a checkbox with a tick box, named by its title and first amount; with 'lot' or
  // 'invoice' it shows a chevron instead. The handler is onPress in each case, so the parent must
  // work out the same meaning for itself.
  const press = rowPress(row, page, site)
  // The key is tested first because row may be either of two record types, and TypeScript allows
  // the field to be read only after that. Any code other than 'C' leaves the badge out.
  const isSelect = 'qarvelSelectCode' in row && row.qarvelSelectCode === 'C'
  // A setting of the site, not of the row: where it is on, each row gets the lights area, and
  // RunLights receives the row's own data. If a level of the settings is missing, the result is
  // undefined and no lights are drawn.
  const hasLights = site.lotdetails?.staticLotTopview?.runLights
  return (
    <View style={[styles.row, isSelected && styles.selected]}>
      <Touchable
        disabled={!press}
        onPress={onPress}
        {...(press === 'select' && { role: 'checkbox', 'aria-checked': isSelected, 'aria-label': `${title}, ${amounts[0]?.text}` })}
        style={({ pressed, hovered }) => [styles.facts, hovered && !isSelected && styles.hovered, pressed && styles.pressed]}
        testID={`row_${row.invoice_number ?? row.lotNumber}`}
      >
        {press === 'select' && (
          <View style={[styles.box, isSelected && styles.ticked]}>
            {isSelected && <Icon name="check" size={18} color={theme.colors.onPrimary} />}
          </View>
        )}
        {page !== 'GS_PAYMENTS_DUE' && <LotThumbnail source={row.lotImageSmall} width={104} />}
        <View style={styles.words}>
          <View style={styles.title}>
            <Text variant="bodyStrong" numberOfLines={2} style={styles.titleWords}>
              {title}
            </Text>
            {(press === 'lot' || press === 'invoice') && <Icon name="chevron-right" size={20} color={theme.colors.textMuted} />}
          </View>
          {lines.map((line) => (
            <Text key={line} variant="small" color="textMuted" numberOfLines={1}>
              {line}
            </Text>
          ))}
          <View style={styles.amounts}>
            {amounts.map(({ label, text, isDue }) => (
              <View key={label} style={styles.amount}>
                <Text variant="small" color="textMuted">
                  {label}
                </Text>
                <Text variant="bodyStrong" tone={isDue ? 'danger' : undefined} style={styles.value}>
                  {text}
                </Text>
              </View>
            ))}
          </View>
          {(status || isSelect || hasLights) && (
            <View style={styles.badges}>
              {status && <Badge tone={status.tone} text={status.text} />}
              {isSelect && <Badge tone="info" text="Qarvel Select" />}
              {hasLights && <RunLights data={row} size="small" />}
            </View>
          )}
        </View>
      </Touchable>
      {links.length > 0 && (
        <View style={styles.links}>
          {links.map((link) => (
            <BrandButton
              key={link.text + link.opens}
              kind="plain"
              small
              text={link.label ? `${link.label}: ${link.text}` : link.text}
              onSubmit={() => onLink(link)}
              customContainerStyles={styles.link}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const { colors, radii, spacing } = theme

/**
 * The order in the style arrays matters, since later entries win: pressed comes after hovered and
 * so covers it. Facts has no background of its own, which lets the colour of a selected row show
 * through, and hovering is left out for selected rows so that it does not hide that colour. In an
 * amount, the automatic left margin pushes the value to the right edge, away from its label.
 */
const styles = StyleSheet.create({
  row: { backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
  selected: { backgroundColor: colors.chosenSoft },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: spacing.md, paddingVertical: 12 },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.borderStrong,
    borderRadius: radii.small,
    backgroundColor: colors.surface,
  },
  ticked: { backgroundColor: colors.primary, borderColor: colors.chosen },
  words: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  titleWords: { flex: 1 },
  amounts: { marginTop: spacing.xs },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
  value: { marginLeft: 'auto' },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  // The words of the first link stand under the left edge of the picture.
  links: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: spacing.xs, marginTop: -spacing.xs },
  link: { maxWidth: '100%' },
})
