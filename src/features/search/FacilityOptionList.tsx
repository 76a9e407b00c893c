import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { LayoutFunctions } from '../../shell/layoutFunctions'
import { useAppState } from '../../state/appStateStore'
import { Chip } from '../../ui/Chip'
import { FieldFrame } from '../../ui/FieldFrame'
import { Form } from '../../ui/Form'
import { FormTextField } from '../../ui/FormTextField'
import { OptionList, type OptionListProps } from '../../ui/OptionList'
import { SegmentedControl } from '../../ui/SegmentedControl'
import { theme } from '../../ui/theme'
import type { NearbyPlace } from './finderForm'
import { locateZip } from './locateZip'

const DISTANCES = [50, 100, 200, 250, 500, 1000, 2000]

interface FacilityOptionListProps extends LayoutFunctions {
  yards: OptionListProps
  /** The place that is in force. */
  nearby?: Omit<NearbyPlace, 'latlng'>
  /** The opener closes the list and applies the place. */
  nearBySearchApplied: (place: NearbyPlace) => void
}

/** Where the vehicle finder looks: at one yard, or around a postcode where the site can search so. */
export function FacilityOptionList(props: FacilityOptionListProps) {
  const knowsPostcodes = useAppState((state) => !!state.siteConfig.searchNearBy)
  const [isNearby, setNearby] = useState(!!props.nearby)
  const yards = <OptionList {...props.yards} />
  if (!knowsPostcodes) return yards
  return (
    <View style={styles.screen}>
      <SegmentedControl
        values={[i18n.translate('global.facility'), i18n.translate('global.zipCodeCaps')]}
        selectedIndex={isNearby ? 1 : 0}
        onChange={(index) => setNearby(index === 1)}
      />
      {isNearby ? <NearbyForm {...props} /> : yards}
    </View>
  )
}

function NearbyForm({ nearby, nearBySearchApplied, showErrorMessage, closeSnackBar }: FacilityOptionListProps) {
  const keyboard = useAppState((state) => state.siteConfig.zipKeyboardType)
  const [milesAway, setMilesAway] = useState(nearby?.milesAway ?? DISTANCES[0])

  async function apply(zipCode: string) {
    const latlng = await locateZip(zipCode)
    if (!latlng) return showErrorMessage(i18n.translate('global.noCoords'))
    closeSnackBar()
    nearBySearchApplied({ zipCode, milesAway, latlng })
  }

  return (
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <Form
        onSubmit={({ zipCode }) => void apply(String(zipCode))}
        showErrorMessage={showErrorMessage}
        SpecificError
        SpecificErrorMessgage={i18n.translate('finder.form.zipEmpty')}
        displayButton
        buttonDisplayText={i18n.translate('global.apply')}
        multipleAttempts="Yes"
        testId="applyNearby"
      >
        <FormTextField
          name="zipCode"
          labelName={i18n.translate('global.zipCodeCaps')}
          placeholder={i18n.translate('global.enterZipCodeCaps')}
          value={nearby?.zipCode}
          validations="isalphanumericwithspace"
          keyboardType={keyboard}
          maxLength={8}
          required
          returnKeyType="go"
          testId="zipCode"
        />
        <FieldFrame label={i18n.translate('global.miles')}>
          <View role="group" aria-label={i18n.translate('global.miles')} style={styles.distances}>
            {DISTANCES.map((miles) => (
              <Chip key={miles} text={i18n.format(miles)} chosen={miles === milesAway} onPress={() => setMilesAway(miles)} />
            ))}
          </View>
        </FieldFrame>
      </Form>
    </ScrollView>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  form: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', padding: spacing.md },
  distances: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
})
