import { ScrollView } from 'react-native'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { LotScreen } from '../LotScreen'
import { LotInformationView } from './LotInformationView'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    LOTINFO: { id: number }
  }
}

/** The facts of a lot, for whoever is about to make an offer on it. */
export function LotInfo({ id, navigator }: ScreenProps<'LOTINFO'>) {
  const site = useAppState((state) => state.siteConfig)
  return (
    <LotScreen id={id}>
      {(lot) => (
        <ScrollView>
          <LotInformationView lot={lot} site={site} navigator={navigator} />
        </ScrollView>
      )}
    </LotScreen>
  )
}
