import { DefaultTheme, type Theme } from '@react-navigation/native'
import { device } from '../platform/device'
import { theme } from '../ui/theme'

const { colors } = theme

const { regular, medium, bold, heavy } = DefaultTheme.fonts
const fontFamily = 'System'

/** The bar and the ground of every screen, in the colours of the brand. */
export const navigationTheme: Theme = {
  ...DefaultTheme,
  // In a browser the library would take another face than the application's texts have.
  fonts: device.isWeb
    ? {
        regular: { ...regular, fontFamily },
        medium: { ...medium, fontFamily },
        bold: { ...bold, fontFamily },
        heavy: { ...heavy, fontFamily },
      }
    : DefaultTheme.fonts,
  colors: {
    primary: colors.onBrand,
    background: colors.background,
    card: colors.brand,
    text: colors.onBrand,
    border: colors.brand,
    notification: colors.accent,
  },
}
