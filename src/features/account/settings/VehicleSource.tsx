/*
 * Shows either one card for region and language together or, on a tablet, a page for just one of
 * them, picked by `pageIndex`. `Regions` and `Languages` read the current choice from the store
 * and hand a new one to `applyRegion`, which takes the site and the language as a pair.
 */
import { i18n } from '../../../i18n/i18n'
import { applyRegion } from '../../../shell/applyRegion'
import { languageOption, sitesOnOffer } from '../../../shell/regionChoice'
import { RegionSettings } from '../../../shell/RegionSettings'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { OptionRow } from '../../../ui/OptionRow'
import { SettingsPage } from './SettingsPage'

interface VehicleSourceProps {
  isTablet?: boolean
  /** Of the menu beside it, which has a line for the region and one for the language. */
  pageIndex?: number
}

/**
 * Has to equal the `page` of the language line in `AppSettings`. Another index, or none, shows the
 * regions.
 */
const LANGUAGES = 3

/** The region whose vehicles are shown, and the language. A tablet has a menu with both beside it and shows the choices themselves. */
export function VehicleSource({ isTablet, pageIndex }: ScreenProps<'VEHICLESOURCE'> & VehicleSourceProps) {
  if (!isTablet) {
    return (
      <SettingsPage testId="vehicleSource">
        <Card lines>
          <RegionSettings />
        </Card>
      </SettingsPage>
    )
  }
  return pageIndex === LANGUAGES ? <Languages /> : <Regions />
}

/**
 * A new region brings its own default language with it, whatever language was set before. Pressing
 * the current region does nothing.
 */
function Regions() {
  const current = useAppState(({ siteConfig }) => siteConfig.siteCode)
  return (
    <SettingsPage title={i18n.translate('settings.vehicleSource')} testId="regions">
      <Card lines>
        {sitesOnOffer().map(({ siteCode, countryName, defaultlanguageCode }) => (
          <OptionRow
            key={siteCode}
            label={i18n.trServiceData(countryName ?? '')}
            isChosen={siteCode === current}
            onPress={() => siteCode !== current && void applyRegion({ siteCode: siteCode!, languageCode: defaultlanguageCode! })}
          />
        ))}
      </Card>
    </SettingsPage>
  )
}

/**
 * Changes only the language: the current site's code is passed along with it.
 */
function Languages() {
  const site = useAppState(({ siteConfig }) => siteConfig)
  // The marked row goes by the option that `languageOption` finds for the site, not by the stored
  // code itself.
  const current = languageOption(site, useAppState(({ settings }) => settings.userLanguageCode)).languageCode
  return (
    <SettingsPage title={i18n.translate('settings.language')} testId="languages">
      <Card lines>
        {site.availableLanguages?.map(({ languageCode, languageName }) => (
          <OptionRow
            key={languageCode}
            label={languageName}
            isChosen={languageCode === current}
            onPress={() => languageCode !== current && void applyRegion({ siteCode: site.siteCode!, languageCode })}
          />
        ))}
      </Card>
    </SettingsPage>
  )
}
