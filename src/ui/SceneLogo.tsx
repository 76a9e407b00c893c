import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '../platform/device'
import { BrandLogo } from './BrandLogo'
import { theme } from './theme'

/** Height of a scene for its width. In a lower one the logo would lie over what is drawn there. */
const ROOM = 0.7

/** The brand over the sky of a scene that fills the upper part of the screen. */
export function SceneLogo() {
  const { top } = useSafeAreaInsets()
  const [hasRoom, setHasRoom] = useState(true)
  return (
    <View style={styles.scene} onLayout={({ nativeEvent: { layout } }) => setHasRoom(layout.height >= layout.width * ROOM)}>
      {hasRoom && (
        <View style={[styles.logo, { paddingTop: top + theme.spacing.lg }]}>
          <BrandLogo size={28} color={theme.colors.inverse} />
        </View>
      )}
    </View>
  )
}

const SHADE = 'linear-gradient(rgba(15, 23, 32, 0.4), rgba(15, 23, 32, 0))'

const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // The logo and the phone's own line stay readable over any sky.
  logo: { minHeight: 96, paddingHorizontal: theme.spacing.lg, [device.isWeb ? 'backgroundImage' : 'experimental_backgroundImage']: SHADE },
})
