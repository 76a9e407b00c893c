/*
 * Chooses between two bundled pictures by whether the site sells leisure vehicles, and leaves size
 * and placement to the caller's style.
 */
import type { ImageStyle, StyleProp } from 'react-native'
import { useAppState } from '../../state/appStateStore'
import { Scene } from '../../ui/scenes/Scene'

const CARS: number = require('../../ui/scenes/welcome.webp')
const LEISURE: number = require('../../ui/scenes/welcome-leisure.webp')

/** What the site sells, in a yard. */
export function WelcomeScene({ style }: { style: StyleProp<ImageStyle> }) {
  const isLeisure = useAppState(({ siteConfig }) => siteConfig.sellsLeisureVehicles)
  return <Scene file={isLeisure ? LEISURE : CARS} style={style} />
}
