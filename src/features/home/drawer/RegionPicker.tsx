/*
 * Lets people choose a country and a language and applies both together. The choice is kept as a
 * draft in `picked`, apart from the region the application runs in, until the apply button hands
 * it to applyRegion. Picking a country leads on to its languages, where the apply button appears.
 * Leaving by the back button drops the draft.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../../i18n/i18n'
import { applyRegion } from '../../../shell/applyRegion'
import { languageOption, sitesOnOffer } from '../../../shell/regionChoice'
import { useTextsOf } from '../../../shell/useTextsOf'
import { BRAND_CONFIG } from '../../../site/buildSettings'
import type { LanguageOption, SiteDefinition } from '../../../site/siteDefinition'
import { analyticsUtils } from '../../../state/analytics/analyticsUtils'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { SidebarRow } from './SidebarRow'

export type RegionList = 'countries' | 'languages'

interface Region {
  site: SiteDefinition
  language: LanguageOption
}

/** The site and the language that the application runs in. */
export function useCurrentRegion(): Region {
  const site = useAppState((state) => state.siteConfig)
  const userLanguageCode = useAppState((state) => state.settings.userLanguageCode)
  return { site, language: languageOption(site, userLanguageCode) }
}

/** The main brand puts its own name before its countries. */
export function countryLabel({ sidebarCountryName = '', countryName = '' }: SiteDefinition): string {
  const name = i18n.trServiceData(countryName)
  if (!BRAND_CONFIG.hasCountries) return name
  // Swaps the country first and the brand second, at the first occurrence of each. 'Qarvel Spain'
  // with the country 'Spain' translated as 'España' becomes 'Qarvel España' before the brand is
  // translated. Functions as replacements keep a `$` in a translation from being read as a
  // pattern.
  return sidebarCountryName.replace(countryName, () => name).replace('Qarvel', () => i18n.translate('global.qarvel'))
}

interface RegionPickerProps {
  firstList: RegionList
  onClose: () => void
}

/** Takes the menu's place until a choice has been applied or given up. A country brings its own languages. */
export function RegionPicker({ firstList, onClose }: RegionPickerProps) {
  const { bottom } = useSafeAreaInsets()
  const current = useCurrentRegion()
  const [list, setList] = useState(firstList)
  // Takes the current region on the first render; later changes to it don't reach the draft. The
  // picker's own texts follow the draft, so they change language before anything is applied.
  const [picked, setPicked] = useState(current)
  const { text } = useTextsOf(picked.language)

  function pick(region: Region) {
    setPicked(region)
    setList('languages')
  }

  function pickLanguage(language: LanguageOption) {
    // Logged at each press on a language, whether or not it is applied afterwards.
    analyticsUtils.logEventToGoogleAnalytics('language', {}, { v: language.languageName })
    pick({ site: picked.site, language })
  }

  // Closes the picker from the list it was opened with. From the languages of a newly picked
  // country it returns to the countries and resets the draft. Opened with the languages, it closes
  // at the first press.
  function goBack() {
    if (list === firstList) return onClose()
    setPicked(current)
    setList(firstList)
  }

  function apply() {
    onClose()
    const { site, language } = picked
    // Compares codes, since the same site or language may come as a different object. If both
    // match, applying just closes the picker.
    const isNew = site.siteCode !== current.site.siteCode || language.languageCode !== current.language.languageCode
    if (isNew) void applyRegion({ siteCode: site.siteCode!, languageCode: language.languageCode })
  }

  return (
    <View style={styles.picker}>
      <View style={styles.bar}>
        <IconButton icon="arrow-left" label={text('global.backButton')} onPress={goBack} testId="regionBack" />
        <Text variant="subheading" heading={2} style={styles.title}>
          {text(list === 'countries' ? 'settings.vehicleSource' : 'settings.language')}
        </Text>
        {list === 'languages' && <BrandButton small text={text('global.apply')} onSubmit={apply} testId="regionApply" />}
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        {list === 'countries'
          ? sitesOnOffer().map((site) => {
              // Comparing with the current site is enough, because the countries are on screen
              // only while the draft equals the current region. A press on the running country
              // does nothing; its languages are reached by opening the picker with that list.
              const selected = site.siteCode === current.site.siteCode
              return (
                <SidebarRow
                  key={site.siteCode}
                  text={countryLabel(site)}
                  selected={selected}
                  onPress={() => selected || pick({ site, language: languageOption(site) })}
                  testId={site.sidebarCountryName ?? site.countryName ?? ''}
                />
              )
            })
          : picked.site.availableLanguages?.map((language) => (
              <SidebarRow
                key={language.languageCode}
                text={language.languageName}
                selected={language.languageCode === picked.language.languageCode}
                onPress={() => pickLanguage(language)}
                testId={language.languageName}
              />
            ))}
      </ScrollView>
    </View>
  )
}

const { colors, spacing } = theme

/**
 * The title takes the spare width and so pushes the apply button to the far end of the bar.
 */
const styles = StyleSheet.create({
  picker: { flex: 1 },
  title: { flex: 1 },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingLeft: spacing.xs,
    paddingRight: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
})
