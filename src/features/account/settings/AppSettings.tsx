/*
 * Builds the menu's lines from the site, the language and the sign-in, and sends a press one of
 * two ways. With `selectRow` given, the press hands over the line's page number and the line
 * matching `selectedIndex` is marked; without it, the line's route is pushed on the navigator.
 * When the notifications line drops out while its page is selected, an effect moves the selection
 * to page 0.
 */
import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { languageOption } from '../../../shell/regionChoice'
import type { FreeRouteKey, ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import type { IconName } from '../../../ui/iconPaths'
import { LineItem } from '../../../ui/LineItem'
import { PaneMenu } from '../../../ui/PaneMenu'

interface AppSettingsProps {
  /** On a tablet: the page beside the menu, and the way to another one. */
  selectedIndex?: number
  selectRow?: (index: number) => void
}

interface Line {
  icon: IconName
  textKey: TextKey
  value?: string
  /**
   * Fixed for each line and not its position in the menu: without notifications the pages run 0,
   * 2, 3, and a selected 2 still means the region.
   */
  page: number
  route: FreeRouteKey
}

/** The menu of the application's settings. */
export function AppSettings({ navigator, selectedIndex, selectRow }: ScreenProps<'APPSETTINGS'> & AppSettingsProps) {
  const site = useAppState((state) => state.siteConfig)
  const language = useAppState(({ siteConfig, settings }) => languageOption(siteConfig, settings.userLanguageCode))
  // The global stack sends none.
  const offersNotifications = useAppState(({ auth, siteConfig }) => !!auth.user?.isAuthenticated && !siteConfig.isGlobalStack)
  // Region and language push the same route, so only their pages 2 and 3 tell them apart, and only
  // where `selectRow` is given.
  const lines: Line[] = [
    { icon: 'settings', textKey: 'settings.general', page: 0, route: 'GENERAL' },
    ...(offersNotifications ? [{ icon: 'bell', textKey: 'settings.notifications', page: 1, route: 'NOTIFICATIONS' } as const] : []),
    { icon: 'globe', textKey: 'settings.vehicleSource', value: i18n.trServiceData(site.countryName), page: 2, route: 'VEHICLESOURCE' },
    { icon: 'translate', textKey: 'settings.language', value: language?.languageName, page: 3, route: 'VEHICLESOURCE' },
  ]

  // Whoever signs out leaves the page of the member's notifications.
  const isPageGone = selectedIndex === 1 && !offersNotifications
  useEffect(() => {
    if (isPageGone) selectRow?.(0)
  }, [isPageGone, selectRow])

  return (
    <PaneMenu testId="appSettings">
      {lines.map(({ icon, textKey, value, page, route }) => (
        <LineItem
          key={textKey}
          icon={icon}
          text={i18n.translate(textKey)}
          value={value}
          chosen={selectRow && page === selectedIndex}
          tall
          endIcon="chevron-right"
          onPress={() => (selectRow ? selectRow(page) : navigator.push(route))}
          testId={textKey}
        />
      ))}
    </PaneMenu>
  )
}
