import { i18n } from '../../../i18n/i18n'
import { RegionSettings } from '../../../shell/RegionSettings'
import type { ScreenProps } from '../../../shell/screenProperties'
import { Card } from '../../../ui/Card'
import { SettingsPage } from './SettingsPage'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    VEHICLESOURCE: {}
  }
}

/** The region whose vehicles are shown, and the language. */
export const VehicleSource = ({ isTablet }: ScreenProps<'VEHICLESOURCE'> & { isTablet?: boolean }) => (
  <SettingsPage title={isTablet ? i18n.translate('settings.vehicleSource') : undefined} testId="vehicleSource">
    <Card lines>
      <RegionSettings />
    </Card>
  </SettingsPage>
)
