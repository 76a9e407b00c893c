import { i18n } from '../i18n/i18n'
import { explainSelect } from '../shell/explainSelect'
import { useAppState } from '../state/appStateStore'
import { Badge } from '../ui/Badge'
import { Touchable } from '../ui/Touchable'
import { RunLights } from './RunLights'

interface RowSignsProps {
  lot: { qarvelSelectCode?: string; runLights?: string[] | string }
}

/** What is special about a lot, on its picture in a list: its lights, and whether it has a warranty. */
export function RowSigns({ lot: { qarvelSelectCode, runLights } }: RowSignsProps) {
  const showsLights = useAppState((state) => state.siteConfig.lotdetails?.staticLotTopview?.runLights)
  return (
    <>
      {qarvelSelectCode === 'C' && (
        <Touchable onPress={explainSelect} hitSlop={10}>
          <Badge tone="info" text={i18n.translate('lotdetails.select.title')} />
        </Touchable>
      )}
      {showsLights && <RunLights data={{ runLights }} />}
    </>
  )
}
