/*
 * Shows a guest an invitation, a button to register, one to sign in, and the currency note. It
 * uses the same dock styles as BidControls, so both fill the same places and signing in does not
 * rearrange the dock. It keeps no state: both presses go to the caller.
 */
import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { dockStyles } from './dockStyles'

const { colors } = theme

interface SignInToBidProps {
  /** What every amount is in. */
  currency: string
  /**
   * Bound to the main button in the primary colour, where a member has the bid button.
   */
  onSignIn: () => void
  /**
   * Bound to the side button, where a member has Ved4U.
   */
  onRegister: () => void
}

/** What a guest finds in the place of the bid buttons. */
export const SignInToBid = ({ currency, onSignIn, onRegister }: SignInToBidProps) => (
  <View style={dockStyles.controls}>
    <View style={dockStyles.steps}>
      <Text variant="heading" center numberOfLines={1} style={dockStyles.amount}>
        {i18n.translate('global.signInToBid')}
      </Text>
    </View>
    <View style={dockStyles.press}>
      <Touchable
        onPress={onRegister}
        style={({ pressed }) => [dockStyles.button, dockStyles.side, pressed && { backgroundColor: colors.border }]}
        {...getTestProperty('liveAuctionRegister')}
      >
        <Text variant="label" center>{i18n.translate('sidebar.register')}</Text>
      </Touchable>
      <Touchable
        onPress={onSignIn}
        style={({ pressed }) => [dockStyles.button, dockStyles.main, { backgroundColor: pressed ? colors.primaryPressed : colors.primary }]}
        {...getTestProperty('liveAuctionSignIn')}
      >
        <Text variant="subheading" color="onPrimary">{i18n.translate('global.signIn')}</Text>
      </Touchable>
    </View>
    <View style={dockStyles.said}>
      <Text variant="note" color="textMuted" style={dockStyles.saidText}>
        {currency}
      </Text>
    </View>
  </View>
)
