import { observer } from 'mobx-react-lite'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import { LotLine } from '../../../ui/LotLine'
import { Text } from '../../../ui/Text'
import { useLotPage } from '../lotPage'

/** Which vehicle is bid on: the sheet covers its page. */
export const OpenLotLine = observer(function OpenLotLine() {
  const { lot, facts, lotNumber } = useLotPage().store
  return (
    <LotLine title={ordinaryLetters.vehicle(lot?.lotDescription ?? '')} picture={facts?.pictures[0]?.url}>
      <Text variant="note" color="textMuted">{lotNumberText(lotNumber)}</Text>
    </LotLine>
  )
})
