/*
 * Shows providers as a grid of tiles, two to a row, and reports the chosen one to the opener. The
 * providers pass through three states in a fixed order: undefined draws placeholders, an empty
 * list draws a message, and anything else draws tiles. For invoices the tiles are drawn group by
 * group, for identification as one plain grid.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { MemberDocument } from '../../services/documentConverters'
import type { InvoicePayment, Provider } from '../../services/memberApi'
import { CollapsibleSection } from '../../ui/CollapsibleSection'
import { EmptyState } from '../../ui/EmptyState'
import { Skeleton } from '../../ui/Skeleton'
import { theme } from '../../ui/theme'
import { groupProviders } from './groupProviders'
import { IdentificationMethodTile } from './IdentificationMethodTile'

interface IdentificationMethodsListProps {
  /** For whom: a member to be identified, or invoices to be paid. */
  info: { ssnAuthenticationRequired: true; data: MemberDocument } | { payInvoices: true; data: InvoicePayment }
  /** Undefined until they are known. */
  providers: readonly Provider[] | undefined
  /** The opener closes the screen and goes on; it gets back what it passed, with the chosen provider. */
  rowPressed: (rowId: number, row: this & { rowData: Provider }) => void
  /**
   * Here it chooses the text of the empty state; like all the other props it also goes back to the
   * opener with the pressed row.
   */
  fromPaymentsDue?: boolean
}

/** The outside providers that can identify a member or take a payment, as tiles. */
export function IdentificationMethodsList(props: IdentificationMethodsListProps) {
  const { info, providers, fromPaymentsDue } = props

  // The index counts within the list handed over, not across the screen. With two groups of three,
  // the fourth tile reports row 0 again, so it is rowData that tells which provider was chosen.
  const drawTiles = (shown: readonly Provider[]) => (
    <View style={styles.grid}>
      {shown.map((provider, index) => (
        <View key={index} style={styles.cell}>
          <IdentificationMethodTile
            provider={provider}
            onPress={() => props.rowPressed(index, { ...props, rowData: provider })}
          />
        </View>
      ))}
    </View>
  )

  // Must come before the test for an empty list, which reads the length. Six half-width cells make
  // three rows.
  if (!providers) {
    return (
      <View style={[styles.screen, styles.grid]} role="progressbar" aria-busy aria-label={i18n.translate('global.loading')}>
        {Array.from({ length: 6 }, (_, index) => (
          <View key={index} style={styles.cell}>
            <Skeleton style={styles.skeleton} />
          </View>
        ))}
      </View>
    )
  }
  if (!providers.length) {
    const key = fromPaymentsDue ? 'payment.payInvoices.noPaymentMethods' : 'docUpload.tupas.noIdentificationMethods'
    return <EmptyState isPage icon="bank" title={i18n.translate(key)} style={styles.screen} />
  }
  // A group without a title is drawn without a section to fold. Its key is fixed, which suits one
  // such group in the list.
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {'payInvoices' in info
        ? groupProviders(providers).map(({ titleKey, providers: members }) =>
            titleKey ? (
              <CollapsibleSection key={titleKey} title={titleKey && i18n.translate(titleKey)}>
                {drawTiles(members)}
              </CollapsibleSection>
            ) : (
              <View key="others">{drawTiles(members)}</View>
            ),
          )
        : drawTiles(providers)}
    </ScrollView>
  )
}

const { colors, radii, readableWidth, spacing } = theme

/**
 * The skeleton has the height and margin of a real tile, 104 and spacing.sm, so a row keeps its
 * place when the providers arrive; change them together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { width: '100%', maxWidth: readableWidth, alignSelf: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', padding: spacing.sm },
  cell: { width: '50%' },
  skeleton: { height: 104, margin: spacing.sm, borderRadius: radii.card },
})
