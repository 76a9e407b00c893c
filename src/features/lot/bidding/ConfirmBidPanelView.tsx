import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { appStateStore } from '../../../state/appStateStore'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { settingsActions } from '../../../state/site/settingsActions'
import { CheckBox } from '../../../ui/CheckBox'
import { IconButton } from '../../../ui/IconButton'
import { lotDetailsStore } from '../lotDetailsStore'
import { committedAmountText } from './amountText'
import { biddingStore } from './biddingStore'
import { Commitment } from './Commitment'
import { IncrementGuidelines } from './IncrementGuidelines'
import type { PanelViewProps } from './panelView'

export const ConfirmBidPanelView = observer(function ConfirmBidPanelView({ lot, show, close }: PanelViewProps) {
  const [showsGuidelines, setShowsGuidelines] = useState(false)
  useEffect(() => void biddingStore.getBidIncrementGuidelinesFromApi(), [])

  const amount = (kind: 'startingBid' | 'setMaxBid') => committedAmountText(lotDetailsStore.getBidValue(kind), lot)
  const amounts: [string, string][] = [[i18n.translate('global.yourMaxBid'), amount('setMaxBid')]]
  if (lot.allowStartingBidAmount && !lot.isSealedBid) {
    amounts.unshift([i18n.translate('global.startingBid'), amount('startingBid')])
  }
  return (
    <Commitment
      lot={lot}
      amounts={amounts}
      text={i18n.translate('global.message.bidConfirmation')}
      confirmText={i18n.translate('global.confirmBid')}
      onConfirm={() => void biddingStore.submitBid((isAccepted) => (isAccepted ? close() : show()))}
      onCancel={() => show()}
      testId="confirmBidPanelView"
    >
      <View style={styles.increment}>
        <View style={styles.choice}>
          <CheckBox
            label={i18n.translate('global.incrementalBidText')}
            isChecked={appSettingsStore.getBidIncrementCheckboxValue()}
            onPress={(isChecked) => void appStateStore.dispatch(settingsActions.setBidIncrementCheckBox(isChecked))}
            testId="bidIncrementCheckBox"
          />
        </View>
        <IconButton
          icon="info"
          label={i18n.translate('bidIncrement.header')}
          chosen={showsGuidelines}
          onPress={() => setShowsGuidelines(!showsGuidelines)}
          testId="bidIncrementInfo"
        />
      </View>
      {showsGuidelines && <IncrementGuidelines lot={lot} />}
    </Commitment>
  )
})

const styles = StyleSheet.create({
  increment: { flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1 },
})
