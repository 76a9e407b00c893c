import { DefaultTheme, type Theme } from '@react-navigation/native'
import { theme } from '../ui/theme'

const { colors } = theme

/** The bar and the ground of every screen, in the colours of the brand. */
export const navigationTheme: Theme = {
  ...DefaultTheme,
  colors: {
    primary: colors.onBrand,
    background: colors.background,
    card: colors.brand,
    text: colors.onBrand,
    border: colors.brand,
    notification: colors.accent,
  },
}
