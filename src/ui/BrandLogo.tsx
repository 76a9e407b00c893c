import type { ReactElement } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BRAND_CONFIG, type BrandCode } from '../site/buildSettings'
import { brandName } from './brandName'
import { Circle, Path, Svg } from './drawing'
import { Text } from './Text'
import { theme } from './theme'

interface BrandLogoProps {
  brand?: BrandCode
  /** Height of the mark; the name follows it. */
  size?: number
  color?: string
  /** Colour of the mark where it differs from the name's. */
  markColor?: string
  markOnly?: boolean
  style?: StyleProp<ViewStyle>
}

export function BrandLogo(props: BrandLogoProps) {
  const { brand = BRAND_CONFIG.USER_DEFAULT_SITECODE, size = 32, color = theme.colors.brand, markOnly, style } = props
  const ink = props.markColor ?? color
  return (
    <View role="img" aria-label={brandName(brand)} style={[styles.row, { gap: size * 0.25 }, style]}>
      <Svg width={size} height={size} viewBox="0 0 32 32" aria-hidden>
        {MARKS[brand](ink)}
      </Svg>
      {!markOnly && (
        <Text aria-hidden style={[styles.name, { color, fontSize: size * 0.86, lineHeight: size }]}>
          {brandName(brand)}
        </Text>
      )}
    </View>
  )
}

const lineOf = (ink: string) => ({ stroke: ink, strokeWidth: 5, fill: 'none' })

const MARKS: Record<BrandCode, (ink: string) => ReactElement> = {
  // A steering wheel's rim that runs out into a road.
  QXVLUS: (ink) => (
    <>
      <Circle cx="14.5" cy="14.5" r="11" {...lineOf(ink)} />
      <Path d="M16 16 L29 29" {...lineOf(ink)} strokeLinecap="round" />
    </>
  ),
  // Two roofs of a yard.
  WRKHUS: (ink) => <Path d="M3 6 L10 26 L16 11 L22 26 L29 6" {...lineOf(ink)} strokeLinejoin="round" strokeLinecap="round" />,
  // A tick whose long arm is the faster one.
  DEZUVI: (ink) => <Path d="M2 5 H10 L15 18 L22 5 H31 L17 29 H12 Z" fill={ink} />,
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { fontWeight: '800', letterSpacing: -0.5 },
})
