import { Asset } from 'expo-asset'
import { StyleSheet, View } from 'react-native'
import { useReloadedPicture } from '../useReloadedPicture'
import type { SceneProps } from './Scene'

/** A drawing that fills its room. Without a connection the room stays empty: a browser would show a torn picture there. */
export function Scene({ file, focus = 50, onError, style }: SceneProps) {
  const picture = useReloadedPicture()
  return (
    <View style={[styles.frame, style]}>
      <img
        key={picture.attempt}
        src={Asset.fromModule(file).uri}
        alt=""
        draggable={false}
        onError={() => {
          picture.onError()
          onError?.()
        }}
        style={{
          position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover', objectPosition: `50% ${focus}%`,
          visibility: picture.hasFailed ? 'hidden' : undefined,
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })
