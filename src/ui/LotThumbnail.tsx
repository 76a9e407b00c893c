import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { Picture } from './Picture'
import { theme } from './theme'

interface LotThumbnailProps {
  /** Without one a car stands in. */
  source?: string
  width: number
}

/** Small pictures have small corners. */
const corners = (width: number) => (width > 100 ? theme.radii.picture : width > 50 ? 8 : theme.radii.small)

/** The picture of a lot in a list. */
export const LotThumbnail = ({ source, width }: LotThumbnailProps) => (
  <View style={[styles.frame, { width, borderRadius: corners(width) }]}>
    <Icon name="car" size={width / 3} color={theme.colors.borderStrong} />
    {source && <Picture source={source} accessibilityLabel="" contentFit="cover" style={StyleSheet.absoluteFill} />}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    aspectRatio: 4 / 3,
    alignSelf: 'flex-start',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.sunken,
  },
})
