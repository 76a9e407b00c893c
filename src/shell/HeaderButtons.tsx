import { View } from 'react-native'
import { BarButton } from './BarButton'
import { navigation } from './navigation'
import type { NavButton } from './routes'

interface HeaderButtonsProps {
  screenKey: string
  buttons: readonly NavButton[]
  /** On a bar in the brand's colour. */
  color?: string
}

/** The buttons of a title bar; a press reaches the screen as an event with the button's id. */
export const HeaderButtons = ({ screenKey, buttons, color }: HeaderButtonsProps) => (
  <View style={{ flexDirection: 'row', alignItems: 'center' }}>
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
