import { View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { amountText } from './amountText'
import type { PanelViewProps } from './panelView'

/** Somebody else has bought the lot. */
export const LostLotPanelView = ({ lot, choice: { bar }, follow }: PanelViewProps) => (
  <>
    <View>
      <Text variant="small" color="textMuted">
        {i18n.translate(bar.label)}
      </Text>
      <Text variant="title">{amountText(bar.amount, lot)}</Text>
    </View>
    <View>
      <Text variant="bodyStrong" tone="danger">
        {i18n.translate('global.lot.outbidMessage')}
      </Text>
      <Text>{i18n.translate('global.lot.biddingEndedMessage')}</Text>
    </View>
    <BrandButton
      text={i18n.translate('global.lot.findSimilarVehicles')}
      onSubmit={() => follow('findSimilarVehicles')}
      testId="findSimilarVehicles"
    />
  </>
)
