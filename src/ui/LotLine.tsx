/*
 * Sets a small picture of a lot beside its title, with whatever the caller adds below the title.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LotThumbnail } from './LotThumbnail'
import { Text } from './Text'

interface LotLineProps {
  title: string
  /**
   * May be left out: LotThumbnail draws its car icon first and lays a picture over it only if
   * there is one.
   */
  picture?: string
  /** Its number, or how it stands. */
  children?: ReactNode
}

/** Which vehicle a sheet is about. */
export const LotLine = ({ title, picture, children }: LotLineProps) => (
  <View style={styles.line}>
    <LotThumbnail source={picture} width={72} />
    <View style={styles.words}>
      <Text variant="bodyStrong" numberOfLines={4}>
        {title}
      </Text>
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
})
