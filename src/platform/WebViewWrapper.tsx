import { useImperativeHandle, useRef } from 'react'
import WebView from 'react-native-webview'
import type { WebViewWrapperProps } from './webViewTypes'

/** Checkouts and identifications lead back to the application by a link of its own, which is no page. */
const RETURN_SCHEME = 'rareveroz:'

const siteOf = (address: string) => /^\w+:\/\/[^/]+/.exec(address)?.[0]

/** A web page inside the application. */
export function WebViewWrapper({ url, html, startInLoadingState, injectedJavaScript, styles, onNavigate, onMessage, title, ref }: WebViewWrapperProps) {
  const page = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    stopLoading: () => page.current?.stopLoading(),
  }))
  return (
    <WebView
      ref={page}
      source={html ? { html, baseUrl: url } : { uri: url }}
      accessibilityLabel={title}
      startInLoadingState={startInLoadingState}
      injectedJavaScript={injectedJavaScript}
      sharedCookiesEnabled
      domStorageEnabled
      style={[{ flex: 1 }, styles]}
      originWhitelist={['http://*', 'https://*', `${RETURN_SCHEME}*`]}
      onShouldStartLoadWithRequest={({ url: next }) => {
        if (!next.startsWith(RETURN_SCHEME)) return true
        onNavigate?.(next)
        return false
      }}
      onMessage={({ nativeEvent }) => {
        if (siteOf(nativeEvent.url) === siteOf(url)) onMessage?.(nativeEvent.data)
      }}
      onNavigationStateChange={(state) => onNavigate?.(state.url)}
    />
  )
}
