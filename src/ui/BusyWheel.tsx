import type { StyleProp, ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { theme } from './theme'
import { Wheel } from './Wheel'

interface BusyWheelProps {
  size?: 'small' | 'large'
  style?: StyleProp<ViewStyle>
}

/** Turns where something will be as soon as it is loaded. */
export const BusyWheel = ({ size = 'large', style }: BusyWheelProps) => (
  <Wheel size={size} color={theme.colors.chosen} aria-label={i18n.translate('global.loading')} style={style} />
)
