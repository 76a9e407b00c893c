import { Image } from 'expo-image'
import type { ImageStyle, StyleProp } from 'react-native'
import { useReloadedPicture } from './useReloadedPicture'

export interface PictureProps {
  source: string | undefined
  /** Shown until the picture is there, mostly a smaller one of the same. */
  placeholder?: string
  /** Empty for a picture beside words that say the same. */
  accessibilityLabel: string
  contentFit: 'cover' | 'contain'
  /** Milliseconds in which the picture comes up. */
  transition?: number
  onLoad?: (size: { width: number; height: number }) => void
  style: StyleProp<ImageStyle>
}

/** A picture from the network. One that failed loads again when the connection is back. */
export function Picture({ onLoad, source, placeholder, contentFit, ...props }: PictureProps) {
  const { attempt, onError } = useReloadedPicture()
  return (
    <Image
      key={attempt}
      {...props}
      source={source}
      // A row that is used again for another lot must not show the last one's.
      recyclingKey={source}
      placeholder={placeholder}
      contentFit={contentFit}
      placeholderContentFit={contentFit}
      onLoad={onLoad && (({ source: size }) => onLoad(size))}
      onError={onError}
    />
  )
}
