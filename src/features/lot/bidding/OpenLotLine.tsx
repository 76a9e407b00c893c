import { observer } from 'mobx-react-lite'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { LotLine } from '../../../ui/LotLine'
import { Text } from '../../../ui/Text'
import { useLotPage } from '../lotPage'

/** Which vehicle is bid on: the sheet covers its page. */
export const OpenLotLine = observer(function OpenLotLine() {
  const { lot, facts, lotNumber } = useLotPage().store
  return (
    <LotLine title={ordinaryLetters.vehicle(lot?.lotDescription ?? '')} picture={facts?.pictures[0]?.url}>
      <Text variant="note" color="textMuted">{`${i18n.translate('global.lot')} # ${lotNumber}`}</Text>
    </LotLine>
  )
})
