/*
 * Lists what is known of a vehicle under its number, with a disclaimer at the foot. The rows come
 * from vinFacts as pairs of label key and raw value, and the dialog translates both while drawing.
 * Sites whose vinDetails is "full" get more rows and a reordered registration date; any other
 * setting gets the short list. The dialog only reads the lot, and its one way onward is the
 * disclaimer page.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { Sentence } from '../../../ui/Sentence'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useCloseDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'

interface VinDetailsModalProps {
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
}

/**
 * Called without its object here, so translate must work when detached from i18n.
 */
const { translate } = i18n

/** British registrations come as eight digits. */
const dayFirst = (date: string) => date.replace(/^(\d{4})-?(\d\d)-?(\d\d)$/, '$3/$2/$1')

function vinFacts(lot: LotRecord, isFull: boolean): [labelKey: TextKey, value: number | string | undefined][] {
  // The default gives dayFirst a string to work on. For full sites "20190512" and "2019-05-12"
  // both become "12/05/2019", while a text of another shape, such as "05/12/2019", passes
  // unchanged.
  const { firstRegistrationDate = '' } = lot
  const facts: ReturnType<typeof vinFacts> = [
    ['lotdetails.lotInfo.modelYear', lot.lotYear],
    ['lotdetails.lotInfo.make', lot.lotMakeDesc],
    ['sortOptions.Model', lot.lotModelDesc],
    ['lotdetails.lotInfo.bodyStyle', lot.bodyStyle],
    ['lotdetails.lotInfo.Transmission', lot.transmission],
    ['lotdetails.lotInfo.firstRegistered', isFull ? dayFirst(firstRegistrationDate) : firstRegistrationDate],
  ]
  if (!isFull) return facts
  return [
    ...facts,
    ['lotdetails.lotInfo.colour', lot.color],
    ['lotdetails.lotInfo.Fuel', lot.fuel],
    ['lotdetails.lotInfo.engineSize', lot.engine],
    ['lotdetails.lotInfo.wheelPlan', lot.drive],
  ]
}

/** What the vehicle's number says, for members of sites that look it up. */
export function VinDetailsModal({ lot, site, navigator }: VinDetailsModalProps) {
  const close = useCloseDialog()
  // The dialog is closed before the page is pushed, so that it does not stay open over the
  // disclaimer.
  const openDisclaimer = () => {
    close()
    navigator.push('DISCLAIMER_WEBVIEW')
  }
  // The caption tells of a copy that is not made here: copyVin writes to the clipboard before it
  // opens this dialog. Values that are empty, zero or undefined are shown as "N/A", which goes
  // through trServiceData like any other value.
  return (
    <DialogPanel title={translate('lotdetails.lotInfo.vinDetails')}>
      <View style={styles.vin}>
        <Text variant="bodyStrong" selectable {...getTestProperty('vin')}>
          {lot.vin}
        </Text>
        <Text variant="caption" tone="success">
          {translate('lotdetails.lotInfo.vin.copy.clipboard')}
        </Text>
      </View>
      <View>
        {vinFacts(lot, site.vinDetails === 'full').map(([labelKey, value]) => (
          <View key={labelKey} style={styles.fact}>
            <Text variant="small" color="textMuted" style={styles.label}>
              {translate(labelKey)}
            </Text>
            <Text variant="small" style={styles.value}>
              {i18n.trServiceData(String(value || 'N/A'))}
            </Text>
          </View>
        ))}
      </View>
      <Text variant="caption" color="textMuted">
        {translate('lotdetails.lotInfo.vinDisclaimer')}
      </Text>
      <Sentence
        variant="caption"
        color="textMuted"
        text={translate('lotdetails.lotInfo.disclaimer')}
        gaps={{ disclaimer: { text: translate('lotdetails.lotInfo.disclaimerDetails'), onPress: openDisclaimer } }}
      />
    </DialogPanel>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  vin: { alignItems: 'center', padding: spacing.sm, borderRadius: radii.control, backgroundColor: colors.background },
  fact: {
    flexDirection: 'row',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  label: { flex: 1 },
  value: { flex: 1, textAlign: 'right' },
})
