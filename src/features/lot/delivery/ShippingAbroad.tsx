import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { ShippingPort } from '../../../services/shippingRecords'
import type { Navigator } from '../../../shell/Navigator'
import { BrandButton } from '../../../ui/BrandButton'
import { theme } from '../../../ui/theme'
import { useCloseDialog } from '../../../ui/useDialog'
import { ShippingDestination } from './ShippingDestination'

/** Where the vehicle could be shipped, and the way to what shippers ask for it. */
export function ShippingAbroad({ lotNumber, navigator }: { lotNumber: number; navigator: Navigator }) {
  const [port, setPort] = useState<ShippingPort>()
  const close = useCloseDialog()
  return (
    <View style={styles.section}>
      <ShippingDestination port={port} onChange={setPort} />
      <BrandButton
        kind="quiet"
        icon="ferry"
        text={i18n.translate('intlShipping.getQuotes')}
        disabled={!port}
        onSubmit={() => {
          close()
          navigator.push('SHIPPING_OPTIONS', { lotNumber, port: port! })
        }}
        testId="shippingQuotes"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: theme.spacing.ms },
})
