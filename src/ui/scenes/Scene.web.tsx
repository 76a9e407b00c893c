import { Asset } from 'expo-asset'
import { StyleSheet, View } from 'react-native'
import type { SceneProps } from './Scene'

/** A drawing that fills its room. */
export const Scene = ({ file, focus = 50, onError, style }: SceneProps) => (
  <View style={[styles.frame, style]}>
    <img
      src={Asset.fromModule(file).uri}
      alt=""
      draggable={false}
      onError={onError}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover', objectPosition: `50% ${focus}%` }}
    />
  </View>
)

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })
