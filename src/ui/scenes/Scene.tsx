import { Image } from 'expo-image'
import type { ImageStyle, StyleProp } from 'react-native'

export interface SceneProps {
  /** One of the application's own files. */
  file: number
  /** Which part of the height stays in sight where the room is lower than the picture, in percent from above. */
  focus?: number
  /** A browser without a connection may not have it. */
  onError?: () => void
  style?: StyleProp<ImageStyle>
}

/** A drawing that fills its room. */
export const Scene = ({ file, focus = 50, onError, style }: SceneProps) => (
  <Image
    source={file}
    accessibilityLabel=""
    contentFit="cover"
    contentPosition={{ left: '50%', top: `${focus}%` }}
    onError={onError}
    style={style}
  />
)
