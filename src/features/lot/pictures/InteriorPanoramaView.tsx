/*
 * Shows an interior panorama in a web view, from a page built around the image's address.
 */
import { useMemo } from 'react'
import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { panoramaPage } from './panoramaPage'

export function InteriorPanoramaView({ imageUrl }: { imageUrl: string }) {
  // Built again only for another address, so other renders pass on the same page.
  const html = useMemo(() => panoramaPage(imageUrl), [imageUrl])
  return <WebViewWrapper url={imageUrl} html={html} title={i18n.translate('global.interior')} />
}
