/*
 * Gets the text of one bar code and passes it to whoever opened the screen, from the live camera
 * or, except on iOS, from a picture in the library. `mayLook` decides what fills the sight: a
 * wheel while the permission is unknown, the camera once it is granted, and otherwise words on how
 * to allow it. Both sources end in `handOver`, which lets a single code through and closes the
 * screen.
 */
import { Suspense, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { onReturningToScreen } from '../../platform/appActivity'
import { BarcodeCamera, readBarcode } from '../../platform/barcodes/BarcodeCamera'
import { device } from '../../platform/device'
import { isCameraAllowed, mayUseCamera, openSystemSettings } from '../../platform/devicePermission'
import { logFailure } from '../../platform/logFailure'
import { pictures } from '../../platform/pictures'
import { howToAllow } from '../../shell/howToAllow'
import type { ScreenProps } from '../../shell/screenProperties'
import { isTablet } from '../../site/buildSettings'
import { BrandButton } from '../../ui/BrandButton'
import { BusyWheel } from '../../ui/BusyWheel'
import { showBusy } from '../../ui/busyOverlay'
import { EmptyState } from '../../ui/EmptyState'
import { Foot } from '../../ui/Foot'
import { InlineError } from '../../ui/InlineError'
import { theme } from '../../ui/theme'

/**
 * Merges the screen's own properties into the shared interface, so that
 * `ScreenProps<'BARCODESCANNER'>` knows `onBarCodeRead`.
 */
declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    BARCODESCANNER: { onBarCodeRead: (read: { data: string }) => void }
  }
}

/** In a picture an iPhone finds square codes alone, and a vehicle's own is none. */
const readsPictures = device.platformName !== 'ios'

/** Reads the bar code on a vehicle or a label, with the camera or from a picture of it. */
export function BarcodeScanner({ navigator, onBarCodeRead }: ScreenProps<'BARCODESCANNER'>) {
  // `undefined` means not answered yet, which is why the tests below compare with `false` instead
  // of using `!mayLook`.
  const [mayLook, setMayLook] = useState<boolean>()
  const [foundNothing, setFoundNothing] = useState(false)
  // The camera reports a code as long as it sees it.
  const isDone = useRef(false)
  // A request that fails counts as a refusal. `void` keeps the promise from being returned, since
  // React would take it for a cleanup function.
  useEffect(() => void mayUseCamera().then(setMayLook, () => setMayLook(false)), [])
  useEffect(() => {
    // After a refusal the member may allow the camera in the system settings, so the permission is
    // looked up again on the way back. A lookup that fails leaves the refusal as it is.
    if (mayLook !== false) return
    return onReturningToScreen(() => void isCameraAllowed().then(setMayLook, () => {}))
  }, [mayLook])

  function handOver(data: string) {
    // A ref changes at once, while state would still read `false` for a second report before the
    // next render. Empty data does not set it, so a later code still counts.
    if (isDone.current || !data) return
    isDone.current = true
    // Closing comes first, so that a screen which the opener shows in `onBarCodeRead` is not the
    // one dismissed.
    navigator.dismissModal()
    onBarCodeRead({ data })
  }

  async function readPicture() {
    setFoundNothing(false)
    // Does nothing until the overlay is up, because `finally` calls it even when no picture was
    // chosen or the choosing failed.
    let done = () => {}
    try {
      const picture = await pictures.choose('library')
      if (!picture) return
      done = showBusy()
      // The picture is let go whether the reading succeeds or throws.
      const code = await readBarcode(picture.uri).finally(() => pictures.forget(picture.uri))
      if (code) handOver(code)
      else setFoundNothing(true)
    } catch (error) {
      // To the member a failure looks like a picture without a code; the log alone tells them
      // apart.
      logFailure('The picture could not be searched for a bar code', error)
      setFoundNothing(true)
    } finally {
      done()
    }
  }

  const { title, message } = howToAllow('camera')
  // Here the content must keep its natural height, which `onLayout` passes on to the navigator.
  // With `flex: 1` it would stretch to the window, and the measured height would say nothing about
  // the words.
  const hasWordsAlone = mayLook === false && isTablet()
  return (
    <View style={!hasWordsAlone && styles.screen} onLayout={({ nativeEvent }) => hasWordsAlone && navigator.setHeight(nativeEvent.layout.height)}>
      <View style={[styles.sight, !hasWordsAlone && styles.screen, mayLook && styles.dark]}>
        {mayLook === undefined ? (
          <BusyWheel />
        ) : mayLook ? (
          <Suspense fallback={<BusyWheel />}>
            <BarcodeCamera onRead={handOver} onFail={() => setMayLook(false)} />
            <View style={styles.frame} testID="scannerFrame" />
          </Suspense>
        ) : (
          <EmptyState
            isPage
            icon="camera"
            title={title}
            text={message}
            actionText={openSystemSettings && i18n.translate('global.openSettings')}
            onAction={openSystemSettings}
            actionKind={readsPictures ? 'quiet' : 'main'}
          />
        )}
      </View>
      {readsPictures && (
        <Foot>
          <InlineError errorMessage={foundNothing ? i18n.translate('scan.nothingFound') : undefined} />
          <BrandButton kind={mayLook === false ? 'main' : 'quiet'} icon="image" text={i18n.translate('scan.fromPicture')} onSubmit={() => void readPicture()} testId="scanPicture" />
        </Foot>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  sight: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  dark: { backgroundColor: theme.colors.text },
  frame: {
    width: 260,
    height: 200,
    borderRadius: theme.radii.sheet,
    borderWidth: 3,
    borderColor: theme.colors.inverse,
    // What lies outside is darker.
    boxShadow: `0 0 0 2000px ${theme.colors.scrim}`,
    pointerEvents: 'none',
  },
})
