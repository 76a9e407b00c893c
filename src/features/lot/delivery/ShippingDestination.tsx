import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { BrandButton } from '../../../ui/BrandButton'
import { DropdownField } from '../../../ui/DropdownField'
import { Banner } from '../../../ui/Banner'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useCloseDialog } from '../../../ui/useDialog'
import { deliveryEstStore } from './deliveryEstStore'

/** The country and the port to which a vehicle could be shipped, and the way to the quotes. */
export const ShippingDestination = observer(function ShippingDestination({ navigator }: { navigator: Navigator }) {
  const [countries, setCountries] = useState<'loading' | 'ready' | 'failed'>('loading')
  useEffect(() => {
    if (countries !== 'loading') return
    deliveryEstStore.getCountriesApi().then((isLoaded) => setCountries(isLoaded ? 'ready' : 'failed'))
  }, [countries])
  const country = deliveryEstStore.getSelectedCountry()
  const close = useCloseDialog()
  const openQuotes = () => {
    close()
    navigator.push('SHIPPING_OPTIONS')
  }
  return (
    <View style={styles.section}>
      <Text variant="label" heading={3}>
        {i18n.translate('intlShipping.intlShipping')}
      </Text>
      {countries === 'failed' && (
        <Banner tone="warning" text={i18n.translate('global.requestFailed')}>
          <BrandButton small kind="quiet" text={i18n.translate('epay.tryAgain')} onSubmit={() => setCountries('loading')} />
        </Banner>
      )}
      <DropdownField
        defaultText={i18n.translate('addressUpdate.selectCountry')}
        dropdownText={country}
        options={deliveryEstStore.getPortCountryPickerData()}
        onChoose={deliveryEstStore.handleCountryChange}
        disabled={countries !== 'ready'}
        testId="shippingCountry"
      />
      <DropdownField
        defaultText={i18n.translate('intlShipping.selectPort')}
        dropdownText={deliveryEstStore.getSelectedPort()}
        options={deliveryEstStore.getPortsList()}
        onChoose={deliveryEstStore.handlePortChange}
        disabled={!country}
        testId="shippingPort"
      />
      <BrandButton
        kind="quiet"
        icon="ferry"
        text={i18n.translate('intlShipping.getQuotes')}
        disabled={!deliveryEstStore.getPortCode()}
        onSubmit={openQuotes}
        testId="shippingQuotes"
      />
    </View>
  )
})

const styles = StyleSheet.create({
  section: {
    gap: theme.spacing.sm,
    paddingTop: theme.spacing.md,
    borderTopWidth: 1,
    borderTopColor: theme.colors.border,
  },
})
