import { Suspense, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { catchEscapeKey } from '../platform/backKey'
import { device } from '../platform/device'
import { AboveScreens } from './AboveScreens'
import { ErrorGuard } from './ErrorGuard'
import { isDialog, layers, lowestInReach, type OpenLayer } from './layers'
import { Plane } from './Plane'
import { ScreenCover } from './ScreenCover'
import { SecondTapGuard } from './SecondTapGuard'

const FADE = 160

/**
 * Draws the application, and over it every layer that is open. Dialogs are views in one place, not windows of the
 * platform: those lie in the order in which they open, so that a prompt could cover an alert.
 */
export function LayerHost({ children }: { children: ReactNode }) {
  const open = useSyncExternalStore(layers.subscribe, layers.read, layers.read)
  const lowest = lowestInReach(open)
  useEffect(() => catchEscapeKey(layers.goBack), [])
  const planes = open.map((layer, index) => {
    const { id, content, onBack, movesItself, step } = layer
    const plane = (
      <Plane key={id} inReach={index >= lowest} takesFocus={index === lowest} step={step} style={styles.layer}>
        <FadeIn isOff={movesItself}>
          <ErrorGuard fallback={() => <Gone id={id} onBack={onBack} />}>
            <Suspense fallback={null}>{content}</Suspense>
          </ErrorGuard>
        </FadeIn>
      </Plane>
    )
    return { isDialog: isDialog(layer), plane }
  })
  return (
    <>
      <Plane inReach={lowest < 0} style={styles.screens}>
        {children}
        <SecondTapGuard isFirst inReach={lowest < 0} />
      </Plane>
      <AboveScreens planes={planes} />
      <ScreenCover />
    </>
  )
}

/** A layer that failed must not go on covering the screens, nor come back with the next change of who has opened it. */
function Gone({ id, onBack }: Pick<OpenLayer, 'id' | 'onBack'>) {
  const [goBack] = useState(() => onBack)
  useEffect(() => {
    goBack?.()
    layers.remove(id)
  }, [id, goBack])
  return null
}

function FadeIn({ isOff, children }: { isOff?: boolean; children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(isOff ? 1 : 0))
  useEffect(() => Animated.timing(opacity, { toValue: 1, duration: FADE, useNativeDriver: !device.isWeb }).start(), [opacity])
  return <Animated.View style={[styles.layer, { opacity }]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
})
