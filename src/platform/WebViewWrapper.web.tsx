import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { coverFrameEntry, enterFrame } from './backKey.web'
import type { WebViewWrapperProps } from './webViewTypes'

/** All that pages need; what is missing here is to put another page in the application's place. */
const ALLOWED =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads'

/** A web page inside the application: here a frame, whose address can be read only while it stays on our own origin. */
export function WebViewWrapper({ url, html, startInLoadingState, injectedJavaScript, styles, takesPayments, takesOver, onNavigate, onMessage, title, ref }: WebViewWrapperProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [loaded, setLoaded] = useState(false)
  useImperativeHandle(ref, () => ({
    goBack: () => frame.current?.contentWindow?.history.back(),
    stopLoading: () => frame.current?.contentWindow?.stop(),
  }))

  useEffect(enterFrame, [])
  useEffect(() => {
    const acceptReturn = ({ origin, source, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow) return
      if (typeof data === 'string' && origin === new URL(url, window.location.href).origin) onMessage?.(data)
      if (origin !== window.location.origin) return
      if (typeof data?.returnAddress === 'string' && !takesOver?.(data.returnAddress)) onNavigate?.(data.returnAddress)
    }
    window.addEventListener('message', acceptReturn)
    return () => window.removeEventListener('message', acceptReturn)
  }, [url, takesOver, onNavigate, onMessage])

  const pageLoaded = () => {
    setLoaded(true)
    coverFrameEntry()
    try {
      const page = frame.current!.contentWindow!
      if (injectedJavaScript) (page as Window & typeof globalThis).eval(injectedJavaScript)
      if (!takesOver?.(page.location.href)) onNavigate?.(page.location.href)
    } catch {
      // Another site's page keeps its address and its scripts to itself.
    }
  }

  return (
    <View style={[{ flex: 1 }, styles]}>
      <iframe
        ref={frame}
        sandbox={ALLOWED}
        allow={takesPayments ? 'payment' : undefined}
        {...(html ? { srcDoc: html } : { src: url })}
        title={title ?? url}
        onLoad={pageLoaded}
        // A page takes its time to come: no finger presses it unseen.
        style={{ border: 0, width: '100%', height: '100%', pointerEvents: 'auto' }}
      />
      {startInLoadingState && !loaded && (
        <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}>
          <ActivityIndicator size="large" />
        </View>
      )}
    </View>
  )
}
