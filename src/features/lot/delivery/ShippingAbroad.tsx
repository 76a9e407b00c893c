/*
 * Lets somebody choose a port and then opens the shipping options for the lot with it. The port
 * lives here, while `ShippingDestination` draws the fields and reports changes.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { ShippingPort } from '../../../services/shippingRecords'
import type { Navigator } from '../../../shell/Navigator'
import { BrandButton } from '../../../ui/BrandButton'
import { theme } from '../../../ui/theme'
import { ShippingDestination } from './ShippingDestination'

interface ShippingAbroadProps {
  lotNumber: number
  navigator: Navigator
  /** The shippers' page comes next. */
  onLeave: () => void
}

/** Where the vehicle could be shipped, and the way to what shippers ask for it. */
export function ShippingAbroad({ lotNumber, navigator, onLeave }: ShippingAbroadProps) {
  // Undefined at first, and again whenever another country is chosen.
  const [port, setPort] = useState<ShippingPort>()
  // Set by the first press and never reset, so later gaps are marked at once.
  const [isChecked, setIsChecked] = useState(false)

  function askForQuotes() {
    setIsChecked(true)
    // Without a port the press only makes the fields show what is missing.
    if (!port) return
    onLeave()
    navigator.push('SHIPPING_OPTIONS', { lotNumber, port })
  }
  return (
    <View style={styles.section}>
      <ShippingDestination port={port} isChecked={isChecked} onChange={setPort} />
      <BrandButton text={i18n.translate('intlShipping.getQuotes')} onSubmit={askForQuotes} testId="shippingQuotes" />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: theme.spacing.ms },
})
