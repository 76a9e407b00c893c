import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { Icon } from '../../../ui/Icon'
import { theme } from '../../../ui/theme'
import { FLAG_PICTURES } from './flagPictures'

/** The round flag of a bidder's place; a globe where there is none. */
export function Flag({ name, size }: { name: string; size: number }) {
  const picture = FLAG_PICTURES[name]
  const round = { width: size, height: size, borderRadius: size / 2 }
  if (picture) return <Image source={picture} accessibilityLabel="" contentFit="cover" style={round} />
  return (
    <View style={[styles.none, round]}>
      <Icon name="globe" size={size * 0.8} color={theme.colors.textMuted} />
    </View>
  )
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.sunken },
})
