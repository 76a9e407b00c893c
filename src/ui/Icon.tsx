import { StyleSheet, type ColorValue } from 'react-native'
import { Path, Svg } from './drawing'
import { iconPaths, type IconName } from './iconPaths'
import { theme } from './theme'

interface IconProps {
  name: IconName
  size?: number
  color?: ColorValue
  /** Read out by a screen reader; left out where the words beside the icon say the same. */
  label?: string
}

export function Icon({ name, size = 24, color = theme.colors.text, label }: IconProps) {
  const spoken = label ? ({ role: 'img', 'aria-label': label } as const) : ({ 'aria-hidden': true } as const)
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={styles.icon} {...spoken}>
      <Path d={iconPaths[name]} fill={color} />
    </Svg>
  )
}

const styles = StyleSheet.create({
  // Long words beside it would squeeze it in a browser.
  icon: { flexShrink: 0 },
})
