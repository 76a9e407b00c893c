import { StyleSheet, View } from 'react-native'
import { Icon } from './Icon'
import { LotThumbnail } from './LotThumbnail'
import { theme } from './theme'

interface BillPictureProps {
  source?: string
  /** Storage, for example, has none. */
  hasPicture: boolean
  width: number
}

/** What an invoice is for: a vehicle, or else the sign of a bill. */
export const BillPicture = ({ source, hasPicture, width }: BillPictureProps) => (
  <View>
    {hasPicture ? (
      <LotThumbnail source={source} width={width} />
    ) : (
      <View style={[styles.bill, { width }]}>
        <Icon name="receipt" color={theme.colors.textMuted} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  bill: { aspectRatio: 4 / 3, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: theme.colors.sunken },
})
