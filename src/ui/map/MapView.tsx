import { Suspense, type ComponentProps } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { laterPart } from '../../platform/laterPart'
import { BusyWheel } from '../BusyWheel'
import { ErrorGuard } from '../ErrorGuard'
import { ErrorState } from '../ErrorState'
import { mapColors } from './mapColors'

export type { MapMarker } from './MapPin'

/** The library behind it is larger than all that a start needs. */
const DrawnMap = laterPart(async () => (await import('./DrawnMap')).DrawnMap)

interface MapViewProps extends ComponentProps<typeof DrawnMap> {
  style?: StyleProp<ViewStyle>
}

/** A map that can be moved, with markers to press. It fills its place. */
export const MapView = ({ style, ...map }: MapViewProps) => (
  <View style={[styles.map, style]}>
    <ErrorGuard
      fallback={(retry) => (
        <ErrorState title={i18n.translate('map.failed')} onRetry={retry} style={styles.fill} />
      )}
    >
      <Suspense fallback={<BusyWheel style={styles.fill} />}>
        <DrawnMap {...map} />
      </Suspense>
    </ErrorGuard>
  </View>
)

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden', backgroundColor: mapColors.water },
  fill: { flex: 1 },
})
