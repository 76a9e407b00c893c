import { Image, StyleSheet, View } from 'react-native'
import { Icon } from '../../../ui/Icon'
import { theme } from '../../../ui/theme'
import { FLAG_PICTURES } from './flagPictures'

/** Letters of a country, with which the name of a region ends. */
const COUNTRY_CODE = 3

/** The round flag of a bidder's place; that of the country where a region has none, and a globe without either. */
export function Flag({ name, size }: { name: string; size: number }) {
  const picture = FLAG_PICTURES[name] ?? FLAG_PICTURES[name.slice(-COUNTRY_CODE)]
  const round = { width: size, height: size, borderRadius: size / 2 }
  return (
    <View style={[styles.flag, round]}>
      {picture
        // The last bidder's flag does not stay beside the name of the next one until his own is loaded.
        ? <Image source={picture} style={round} />
        : <Icon name="globe" size={size * 0.8} color={theme.colors.textMuted} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // White halves need an edge.
  flag: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.sunken, boxShadow: `0 0 0 1px ${theme.colors.border}` },
})
