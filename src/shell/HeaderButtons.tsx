import { View } from 'react-native'
import { BarButton } from './BarButton'
import { navigation } from './navigation'
import type { NavButton } from './routes'

/** The buttons of a title bar; a press reaches the screen as an event with the button's id. */
export const HeaderButtons = ({ screenKey, buttons }: { screenKey: string; buttons: readonly NavButton[] }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center' }}>
    {buttons.map((button) => (
      <BarButton
        key={button.id}
        {...button}
        onPress={() => navigation.sendEvent(screenKey, { type: 'NavBarButtonPress', id: button.id })}
      />
    ))}
  </View>
)
