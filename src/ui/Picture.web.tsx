import { useLayoutEffect, useRef, useState, type CSSProperties } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PictureProps } from './Picture'
import { useReloadedPicture } from './useReloadedPicture'

const FILL: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' }

/** A picture from the network. One that failed loads again when the connection is back. */
export function Picture({ source, placeholder, accessibilityLabel, contentFit: objectFit, transition = 0, onLoad, style }: PictureProps) {
  const { attempt, onError } = useReloadedPicture()
  const [loaded, setLoaded] = useState<string>()
  const isThere = !!source && loaded === source
  const image = useRef<HTMLImageElement>(null)
  useLayoutEffect(() => {
    const { current } = image
    // What the browser still has from elsewhere, as from the row that was pressed, is there in the first frame.
    if (!current?.complete || !current.naturalWidth) return
    current.decoding = 'sync'
    setLoaded(source)
  }, [source, attempt])
  return (
    <View style={[styles.frame, style]}>
      {/* It stays below: what replaces it may be there, and still wait a moment to be drawn. */}
      {placeholder && <img src={placeholder} alt="" draggable={false} decoding="sync" style={{ ...FILL, objectFit }} />}
      {source && (
        <img
          key={`${source} ${attempt}`}
          ref={image}
          src={source}
          alt={accessibilityLabel}
          draggable={false}
          style={{ ...FILL, objectFit, opacity: isThere ? 1 : 0, transition: placeholder ? undefined : `opacity ${transition}ms` }}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
            setLoaded(source)
            onLoad?.({ width, height })
          }}
          onError={onError}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })
