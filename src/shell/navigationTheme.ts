import { DefaultTheme, type Theme } from '@react-navigation/native'
import { device } from '../platform/device'
import { theme } from '../ui/theme'
import { typeface } from '../ui/typeface'

const { colors } = theme

const { regular, medium, bold, heavy } = DefaultTheme.fonts

/** The bar and the ground of every screen. */
export const navigationTheme: Theme = {
  ...DefaultTheme,
  // In a browser the library would take another face than the application's texts have.
  fonts: device.isWeb
    ? {
        regular: { ...regular, ...typeface },
        medium: { ...medium, ...typeface },
        bold: { ...bold, ...typeface },
        heavy: { ...heavy, ...typeface },
      }
    : DefaultTheme.fonts,
  colors: {
    primary: colors.text,
    background: colors.background,
    card: colors.surface,
    text: colors.text,
    border: colors.border,
    notification: theme.tones.danger.solid,
  },
}
