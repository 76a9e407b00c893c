import { dotted } from '../../../i18n/dotted'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { LotListItem } from '../../../services/lotListRecords'
import { LotLine } from '../../../ui/LotLine'
import { Text } from '../../../ui/Text'

/** A lot to come for. It names its yard: the queue of another one takes the request too, and leads to a car that is not there. */
export const WonLotLine = ({ lot: { lotNumber, lotDescription = '', lotImageSmall, yardName } }: { lot: LotListItem }) => (
  <LotLine title={ordinaryLetters.vehicle(lotDescription)} picture={lotImageSmall}>
    <Text variant="note" color="textMuted">
      {dotted([lotNumberText(lotNumber), ordinaryLetters.place(yardName)])}
    </Text>
  </LotLine>
)
