import { StyleSheet } from 'react-native'
import { BrandLogo } from './BrandLogo'

/** Marks the pictures of lots that belong to one of the smaller brands. */
export function BrandWatermark({ islotIconCodesSite = [] }: { islotIconCodesSite?: readonly string[] }) {
  const brand = islotIconCodesSite.includes('SITE-WH')
    ? 'WRKHUS'
    : islotIconCodesSite.includes('SITE-VY')
      ? 'DEZUVI'
      : undefined
  return brand ? <BrandLogo brand={brand} size={20} color="#ffffff" style={styles.mark} /> : null
}

const styles = StyleSheet.create({
  mark: { opacity: 0.75, pointerEvents: 'none' },
})
