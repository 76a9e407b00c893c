/*
 * Shows a vehicle in a web view, either from outside on the page that exteriorSpin addresses or
 * from inside on the page that panoramaPage writes. One boolean holds the side shown. The title
 * bar offers the other side, and a press on it returns as a navigator event whose id sets that
 * boolean.
 */
import { useEffect, useMemo, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useOrientation } from '../../../shell/useOrientation'
import { ENDPOINT_CONFIG } from '../../../site/buildSettings'
import { exteriorSpin, type ExteriorImage } from './exteriorSpin'
import { panoramaPage } from './panoramaPage'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    PANORAMIC_IMAGE: PanoramaOpening
  }
}

interface PanoramaOpening {
  interiorPanoramicImage?: string
  exteriorPanoramicImage?: ExteriorImage
}

/**
 * The ids travel out with the title button and come back in the event.
 */
const INTERIOR = { id: 'internalView', localizedTitle: 'global.interior' } as const
const EXTERIOR = { id: 'externalView', localizedTitle: 'global.exterior' } as const

/** The vehicle from all sides, and its interior all around. */
export function PanoramicView({ interiorPanoramicImage, exteriorPanoramicImage, navigator }: ScreenProps<'PANORAMIC_IMAGE'>) {
  const spin = exteriorSpin(exteriorPanoramicImage, ENDPOINT_CONFIG.C3_API_HOST)
  // Starts outside if there are frames to turn, otherwise inside.
  const [isInside, setIsInside] = useState(!spin)
  useOrientation('landscape')

  useEffect(() => {
    const [shown, other] = isInside ? [INTERIOR, EXTERIOR] : [EXTERIOR, INTERIOR]
    // The button needs both sides; with one alone the list is emptied.
    const hasBoth = spin && interiorPanoramicImage
    navigator.setTitle({ title: i18n.translate(shown.localizedTitle) })
    navigator.setButtons({ rightButtons: hasBoth ? [{ ...other, title: i18n.translate(other.localizedTitle) }] : [] })
  }, [navigator, isInside, spin, interiorPanoramicImage])

  useEffect(() => {
    navigator.setOnNavigatorEvent(({ id }) => {
      if (id === INTERIOR.id || id === EXTERIOR.id) setIsInside(id === INTERIOR.id)
    })
  }, [navigator])

  // With neither a spin nor an interior picture the screen stays empty.
  if (!isInside && spin) return <WebViewWrapper url={spin} startInLoadingState title={i18n.translate('global.exterior')} />
  return interiorPanoramicImage ? <InteriorPanoramaView imageUrl={interiorPanoramicImage} /> : null
}

function InteriorPanoramaView({ imageUrl }: { imageUrl: string }) {
  // Kept between renders, so the page's text is rebuilt only for another picture.
  const html = useMemo(() => panoramaPage(imageUrl), [imageUrl])
  return <WebViewWrapper url={imageUrl} html={html} title={i18n.translate('global.interior')} />
}
