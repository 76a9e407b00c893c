import { useEffect } from 'react'
import { isWebAddress } from '../../platform/isWebAddress'
import { WebViewWrapper } from '../../platform/WebViewWrapper'
import { useSecrecy } from '../../ui/useSecrecy'
import type { ScreenProps } from '../screenProperties'
import { DocumentMissing } from './DocumentMissing'
import { formPage, type FormRequest } from './formPage'

declare module '../screenProperties' {
  interface ScreenProperties {
    WEBVIEWMODAL: WebViewOpening
  }
}

interface WebViewOpening {
  /** A page to show, or a form to send to it. */
  webViewRequest?: string | Partial<FormRequest>
  /** Given the address by which the page leads back to the application. */
  handleWebViewResponse?: (address: string) => void
  /** The page is gone, by an answer or without one. */
  onClosed?: () => void
  /** Ends the busy sign of the screen below. */
  handleParentLoaderStatus?: (isBusy: boolean) => void
}

/** The pages of others that a member goes through in the middle of something: checkout, bank identification. */
export function WebViewModal(props: ScreenProps<'WEBVIEWMODAL'>) {
  const { webViewRequest, handleWebViewResponse, handleParentLoaderStatus, onClosed } = props
  useSecrecy('secret')
  useEffect(() => () => onClosed?.(), [onClosed])
  useEffect(() => () => handleParentLoaderStatus?.(false), [handleParentLoaderStatus])

  const request: Partial<FormRequest> = typeof webViewRequest === 'string' ? { uri: webViewRequest } : (webViewRequest ?? {})
  const { uri, body } = request
  if (!isWebAddress(uri)) return <DocumentMissing textKey="global.requestFailed" />
  return (
    <WebViewWrapper
      url={uri}
      html={body ? formPage({ uri, body }) : undefined}
      startInLoadingState
      onNavigate={(address) => address.startsWith('rareveroz:') && handleWebViewResponse?.(address)}
    />
  )
}
