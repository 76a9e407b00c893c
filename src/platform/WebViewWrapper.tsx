import { useContext, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import WebView from 'react-native-webview'
import { device } from './device'
import { openLink } from './openLink'
import { PageFailure } from './pageFailure'
import type { WebViewWrapperProps } from './webViewTypes'

/** Checkouts and identifications lead back to the application by a link of its own, which is no page. */
const RETURN_SCHEME = /^rareveroz:/i
const PAGE = /^(https?|about|blob|data):/i
const CALL_OR_MESSAGE = /^(tel|mailto|sms):/i

/**
 * What becomes of an address to which a page inside the application wants to go: another page, the end of the visit, a
 * call or a message that the system begins. No page opens other applications.
 */
function pageRequest(address: string): 'load' | 'return' | 'system' | 'refuse' {
  if (PAGE.test(address)) return 'load'
  if (RETURN_SCHEME.test(address)) return 'return'
  return CALL_OR_MESSAGE.test(address) ? 'system' : 'refuse'
}

const siteOf = (address: string) => /^\w+:\/\/[^/]+/.exec(address)?.[0]

/** A web page inside the application. */
export function WebViewWrapper(props: WebViewWrapperProps) {
  const { url, html, startInLoadingState, injectedJavaScript, styles: ownStyles, keepsData, takesPayments, takesOver, onNavigate, onMessage, title, ref } = props
  const page = useRef<WebView>(null)
  const Failure = useContext(PageFailure)
  const [failedAddress, setFailedAddress] = useState('')
  const [visit, setVisit] = useState(1)
  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    stopLoading: () => page.current?.stopLoading(),
  }))
  // A page of our own has no address from which it could be loaded anew.
  const retry = () => (html ? setVisit(visit + 1) : page.current?.reload())
  return (
    <WebView
      key={visit}
      ref={page}
      source={html ? { html, baseUrl: url } : { uri: url }}
      accessibilityLabel={title}
      startInLoadingState={startInLoadingState}
      injectedJavaScript={injectedJavaScript}
      sharedCookiesEnabled
      // Pages of iPhones have a store of their own, which no sign-out reaches: it goes with the page. On Android they have
      // that of the application, and this would delete it.
      incognito={device.platformName === 'ios' && !keepsData}
      domStorageEnabled
      style={[styles.page, ownStyles]}
      // Whatever is not in this list the library hands to the system, and so to any application.
      originWhitelist={['*']}
      // What a page opens in a window of its own, such as a bank's question, would be lost.
      setSupportMultipleWindows={false}
      paymentRequestEnabled={takesPayments}
      onShouldStartLoadWithRequest={({ url: next }) => {
        const outcome = pageRequest(next)
        if (outcome === 'return') onNavigate?.(next)
        if (outcome === 'system') void openLink(next)
        return outcome === 'load' && !takesOver?.(next)
      }}
      onMessage={({ nativeEvent }) => {
        if (siteOf(nativeEvent.url) === siteOf(url)) onMessage?.(nativeEvent.data)
      }}
      onNavigationStateChange={(state) => onNavigate?.(state.url)}
      onError={({ nativeEvent }) => setFailedAddress(nativeEvent.url)}
      // Lies over the whole view: below it Android shows an error page of its own.
      renderError={() => (
        <View style={styles.cover}>
          {/* Android also reports an address that is no page, while it leads out of here already. */}
          {pageRequest(failedAddress) === 'load' && <Failure onRetry={retry} />}
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
})
