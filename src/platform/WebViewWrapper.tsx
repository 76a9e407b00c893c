import { useImperativeHandle, useRef } from 'react'
import WebView from 'react-native-webview'
import type { WebViewWrapperProps } from './webViewTypes'

/** A web page inside the application. */
export function WebViewWrapper({ url, startInLoadingState, injectedJavaScript, styles, onNavigate, title, ref }: WebViewWrapperProps) {
  const page = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    stopLoading: () => page.current?.stopLoading(),
  }))
  return (
    <WebView
      ref={page}
      source={{ uri: url }}
      accessibilityLabel={title}
      startInLoadingState={startInLoadingState}
      injectedJavaScript={injectedJavaScript}
      sharedCookiesEnabled
      domStorageEnabled
      style={[{ flex: 1 }, styles]}
      onNavigationStateChange={(state) => onNavigate?.(state.url)}
    />
  )
}
