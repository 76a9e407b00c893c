import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { LotFactLines } from '../../../lots/facts/LotFacts'
import type { LotInfoAction } from '../../../lots/facts/lotInfoRows'
import { liveLotRows } from '../../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import { useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { Touchable } from '../../../ui/Touchable'
import { theme, type TypeName } from '../../../ui/theme'
import type { LotNotice } from '../../lot/facts/lotNotices'
import type { SaleType } from '../sale/saleState'
import { followFact } from './followFact'
import { liveLotNotices } from './liveLotNotices'
import { LotHead } from './LotHead'
import { useLotReader } from './useLotReader'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    LIVEAUCTION_LOTINFO: { lotdetails: LiveLotRecord }
  }
}

interface LiveLotInfoProps {
  lotdetails: LiveLotRecord
  saleType?: SaleType
  /** Of the lot's name. */
  variant?: TypeName
  navigator: Navigator
}

/** Everything that is known of the lot on the block, and the terms on which it is sold. */
export const LiveLotInfo = memo(function LiveLotInfo({ lotdetails: lot, saleType, variant = 'bodyStrong', navigator }: LiveLotInfoProps) {
  const reader = useLotReader()
  const links = useAppState(({ settings }) => settings.externalLinks)
  const language = useAppState(({ settings }) => settings.userLanguageCode)
  const onPress = (action: LotInfoAction, text: string) => void followFact(action, text, lot, navigator)
  return (
    <View style={styles.facts}>
      <LotHead lot={lot} saleType={saleType} variant={variant} />
      <LotFactLines rows={liveLotRows(lot, reader)} onPress={onPress} />
      {liveLotNotices(reader.site, links ?? {}, language).map((notice) => <Notice key={notice.id} notice={notice} onPress={onPress} />)}
    </View>
  )
})

type OnPress = (action: LotInfoAction, text: string) => void

function Notice({ notice: { icon, text, action }, onPress }: { notice: LotNotice; onPress: OnPress }) {
  const line = (
    <>
      <Icon name={icon} size={20} color={theme.colors.textMuted} />
      <Text variant="caption" color="textMuted" style={styles.notice}>{text}</Text>
      {action && <Icon name="info" size={16} color={theme.colors.textDisabled} />}
    </>
  )
  return action
    ? <Touchable onPress={() => onPress(action, text)} style={styles.noticeRow}>{line}</Touchable>
    : <View style={styles.noticeRow}>{line}</View>
}

const { spacing } = theme

const styles = StyleSheet.create({
  facts: { gap: spacing.xs, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
  noticeRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: theme.target, paddingTop: spacing.sm },
  notice: { flex: 1 },
})
