import { View } from 'react-native'
import { i18n } from '../i18n/i18n'
import type { BarRefreshButton } from '../ui/barRefresh'
import { theme } from '../ui/theme'
import { BarButton } from './BarButton'
import { navigation } from './navigation'
import type { NavButton } from './routes'

interface HeaderButtonsProps {
  screenKey: string
  buttons: readonly NavButton[]
  /** On a bar in the brand's colour. */
  color?: string
  refresh?: BarRefreshButton
  /** Between two buttons. */
  gap?: number
}

/** The buttons of a title bar; a press reaches the screen as an event with the button's id. */
export const HeaderButtons = ({ screenKey, buttons, color, refresh, gap }: HeaderButtonsProps) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap }}>
    {refresh && (
      <BarButton id="refresh" icon="refresh" title={i18n.translate('virtualQ.refresh')} color={color ?? theme.colors.textMuted} disabled={refresh.isBusy} onPress={refresh.onPress} />
    )}
    {buttons.map((button) => (
      <BarButton
        key={button.id}
        {...button}
        color={color}
        onPress={() => navigation.sendEvent(screenKey, { type: 'NavBarButtonPress', id: button.id })}
      />
    ))}
  </View>
)
