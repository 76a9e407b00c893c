/*
 * Gives a web view component that fetches nothing and only reports how a load would have ended,
 * going by `networking.connected` at that moment. It loads once when it is mounted, and hands
 * `load` out through its ref for `Commands.reload`, so a page that failed can be tried again.
 */
import { useEffect, useImperativeHandle, type Ref } from 'react'
import { Platform, requireNativeComponent, type ViewProps } from 'react-native'
import type { device } from './device'

type Tell = (event: object) => void

interface WebPageProps extends ViewProps {
  ref?: Ref<{ load: () => void }>
  newSource: { uri?: string; baseUrl?: string }
  onLoadingError: Tell
  onLoadingFinish: Tell
}

/** Pages that show nothing. Without a connection none loads, and each platform says so in its own way. */
export function webPages({ networking }: typeof device) {
  const Page = requireNativeComponent<ViewProps>('RNCWebView')

  function WebPage({ ref, ...props }: WebPageProps) {
    const { newSource, onLoadingError, onLoadingFinish } = props
    function load() {
      const url = newSource.uri ?? newSource.baseUrl
      const eventOf = (facts: object) => ({ nativeEvent: { url, ...facts }, persist() {}, isDefaultPrevented: () => false })
      // Offline, Android tells of a finish first and of the error after it, iOS of the error
      // alone. Online both tell of one finish.
      if (networking.connected || Platform.OS === 'android') onLoadingFinish(eventOf({}))
      if (networking.connected) return
      onLoadingError(eventOf(Platform.OS === 'android' ? { code: -2, description: 'net::ERR_INTERNET_DISCONNECTED' } : { domain: 'NSURLErrorDomain', code: -1009 }))
    }
    // Without a list of dependencies the handle is renewed at each render, so a reload uses the
    // newest source.
    useImperativeHandle(ref, () => ({ load }))
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- a view loads its page when it opens
    useEffect(load, [])
    return <Page {...props} />
  }

  const Commands = { reload: (page: { load: () => void }) => page.load(), goBack() {}, stopLoading() {} }
  return { __esModule: true, default: WebPage, Commands }
}
