/*
 * Lets the member pick one yard, or a postcode and a distance around it, and reports the pick
 * through the callbacks in the properties. The tabs, shown where the site has `searchNearBy`,
 * switch between the two ways. A yard goes straight to `onChoose`, while `NearbyForm` must first
 * find the coordinates of the postcode, because `nearBySearchApplied` takes them along with it.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { useAppState } from '../../state/appStateStore'
import { Form } from '../../ui/form/Form'
import { useFormAnswers } from '../../ui/form/useFormAnswers'
import { Tabs } from '../../ui/Tabs'
import { theme } from '../../ui/theme'
import { validators } from '../../ui/validation/validators'
import type { NearbyPlace } from './finderForm'
import { locateZip } from './locateZip'
import { YardOptions, type YardChoice } from './YardOptions'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    FACILITYOPTIONLIST: FacilityOptions
  }
}

/**
 * In miles. The first is also what the form starts with when no distance is in force.
 */
const DISTANCES = [50, 100, 200, 250, 500, 1000, 2000]

export interface FacilityOptions extends YardChoice {
  /** The place that is in force. */
  nearby?: { zipCode: string; milesAway?: number }
  /** The opener closes the list and applies the place. */
  nearBySearchApplied: (place: NearbyPlace) => void
}

/** Where the vehicle finder looks: at one yard, or around a postcode where the site can search so. */
export function FacilityOptionList(props: FacilityOptions) {
  const knowsPostcodes = useAppState((state) => !!state.siteConfig.searchNearBy)
  // Opens on the tab of the place in force. The property is read at the first render alone, so a
  // later change of `nearby` does not move the member to another tab.
  const [isNearby, setNearby] = useState(!!props.nearby)
  const { yards, chosen, onChoose } = props
  return (
    <View style={styles.screen}>
      {knowsPostcodes && (
        <Tabs
          values={[i18n.translate('global.facility'), i18n.translate('global.zipCodeCaps')]}
          selectedIndex={isNearby ? 1 : 0}
          onChange={(index) => setNearby(index === 1)}
        />
      )}
      {isNearby ? <NearbyForm {...props} /> : <YardOptions yards={yards} chosen={chosen} onChoose={onChoose} />}
    </View>
  )
}

function NearbyForm({ nearby, nearBySearchApplied }: FacilityOptions) {
  const keyboardType = useAppState((state) => state.siteConfig.zipKeyboardType)
  // Without a place in force the postcode is empty and the distance 50; a place without
  // `milesAway` keeps its postcode and gets 50 as well.
  const form = useFormAnswers({ zipCode: nearby?.zipCode ?? '', milesAway: nearby?.milesAway ?? DISTANCES[0] })

  // Spaces at the ends are dropped before the lookup, so ' 12345 ' is both located and handed on
  // as '12345'. Without coordinates nothing is applied: the error appears at the postcode field,
  // with a general text where `locateZip` gives no reason.
  async function apply({ milesAway, ...place }: Omit<NearbyPlace, 'latlng'>) {
    const zipCode = place.zipCode.trim()
    const { latlng, failure } = await locateZip(zipCode)
    if (latlng) nearBySearchApplied({ zipCode, milesAway, latlng })
    else form.setError('zipCode', { message: failure ?? i18n.translate('global.noCoords') })
  }

  return (
    <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <Form
        form={form}
        fields={[
          {
            name: 'zipCode',
            kind: 'code',
            label: i18n.translate('global.zipCodeCaps'),
            // Gives `false` for a postcode that passes and the text of the error for one that does
            // not.
            check: (zip) => !validators.validateAlphaNumericWithSpace(zip) && i18n.translate('finder.form.zipEmpty'),
            input: { placeholder: i18n.translate('global.enterZipCodeCaps'), keyboardType, maxLength: 8 },
          },
          {
            name: 'milesAway',
            kind: 'chips',
            label: i18n.translate('global.miles'),
            options: DISTANCES.map((miles) => ({ key: miles, text: i18n.formatCount(miles) })),
          },
        ]}
        submitText={i18n.translate('global.apply')}
        onSubmit={apply}
        testId="applyNearby"
      />
    </ScrollView>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  form: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', padding: spacing.md },
})
