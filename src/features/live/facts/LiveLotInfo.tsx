import { StyleSheet, View } from 'react-native'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { LotInfoAction, LotInfoRow, LotInfoValue } from '../../../lots/facts/lotInfoRows'
import { liveLotRows } from '../../../lots/facts/lotOnBlock'
import { showAlert } from '../../../platform/alert'
import { isWebAddress } from '../../../platform/isWebAddress'
import { openLink } from '../../../platform/openLink'
import { commonApi } from '../../../services/commonApi'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { mcs } from '../../../services/mcs'
import type { Navigator } from '../../../shell/Navigator'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { Touchable } from '../../../ui/Touchable'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import type { LotNotice } from '../../lot/facts/lotNotices'
import { liveLotNotices } from './liveLotNotices'
import { useLotReader } from './useLotReader'

const { translate } = i18n

/** Does what a fact promises, over the sale that goes on. */
async function follow(action: LotInfoAction, { lotNumber, facts }: LiveLotRecord, navigator: Navigator) {
  switch (action.kind) {
    case 'explain':
      return showAlert(action.title, action.message)
    case 'open':
      return openLink(action.address)
    case 'moreInformation': {
      const answer = facts.addlInfo ? null : await commonApi.getAdditionInfoGstack(lotNumber).catch(() => null)
      const text = String(facts.addlInfo ?? answer?.data?.data?.addInfo ?? '').trim()
      return showAlert(`${translate('lotdetails.lotInfo.additionalInfoForLot')} ${lotNumber}`, text || i18n.trServiceData('N/A'))
    }
    case 'gradeReport': {
      if (!appStateStore.getState().auth.user?.isAuthenticated) {
        return navigator.showModal('SIGN_IN_MODAL')
      }
      const answer = await mcs.getCRGradeReport(lotNumber).catch(() => null)
      const address = answer?.data?.conditionalReport
      return isWebAddress(address) ? openLink(address) : showAlert(translate('global.vadozedaz'))
    }
  }
}

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    LIVEAUCTION_LOTINFO: { lotdetails: LiveLotRecord }
  }
}

interface LiveLotInfoProps {
  lotdetails: LiveLotRecord
  navigator: Navigator
}

/** Everything that is known of the lot on the block, and the terms on which it is sold. */
export function LiveLotInfo({ lotdetails: lot, navigator }: LiveLotInfoProps) {
  const reader = useLotReader()
  const links = useAppState(({ settings }) => settings.externalLinks)
  const language = useAppState(({ settings }) => settings.userLanguageCode)
  const onPress = (action: LotInfoAction) => void follow(action, lot, navigator)
  return (
    <View style={styles.facts}>
      <Text variant="bodyStrong" heading={2}>{ordinaryLetters.vehicle(lot.description)}</Text>
      <Text variant="small" color="textMuted" style={styles.number}>
        {dotted([`${translate('global.lot')} ${lot.lotNumber}`, lot.itemNumber && `${translate('global.item')} ${lot.itemNumber}`])}
      </Text>
      {liveLotRows(lot, reader).map((row) => <Fact key={row.id + row.label} row={row} onPress={onPress} />)}
      {liveLotNotices(reader.site, links ?? {}, language).map((notice) => <Notice key={notice.id} notice={notice} onPress={onPress} />)}
    </View>
  )
}

type OnPress = (action: LotInfoAction) => void

const Fact = ({ row: { id, label, values }, onPress }: { row: LotInfoRow; onPress: OnPress }) => (
  <View style={styles.fact} {...getTestProperty(`lotInfo${id}`)}>
    <Text variant="small" color="textMuted">{label}</Text>
    <View style={styles.values}>
      {values.map((value) => <Value key={value.text} value={value} label={label} onPress={onPress} />)}
    </View>
  </View>
)

function Value({ value: { text, icon, action, isWarning }, label, onPress }: { value: LotInfoValue; label: string; onPress: OnPress }) {
  if (!action) {
    return (
      <View style={styles.named}>
        {icon && <Icon name={icon} size={16} color={theme.colors.textMuted} />}
        <Text variant="label" tone={isWarning ? 'danger' : undefined} selectable style={styles.value}>{text}</Text>
      </View>
    )
  }
  return (
    <Touchable hitSlop={12} aria-label={`${label}: ${text}`} onPress={() => onPress(action)}>
      <Text variant="label" color="link" style={styles.value}>{text}</Text>
    </Touchable>
  )
}

function Notice({ notice: { icon, text, action }, onPress }: { notice: LotNotice; onPress: OnPress }) {
  const line = (
    <>
      <Icon name={icon} size={20} color={theme.colors.textMuted} />
      <Text variant="note" color={action ? 'link' : 'textMuted'} style={styles.notice}>{text}</Text>
    </>
  )
  return action
    ? <Touchable onPress={() => onPress(action)} style={styles.noticeRow}>{line}</Touchable>
    : <View style={styles.noticeRow}>{line}</View>
}

const styles = StyleSheet.create({
  facts: { paddingHorizontal: theme.spacing.md, paddingBottom: theme.spacing.md },
  number: { marginBottom: theme.spacing.xs },
  fact: { flexDirection: 'row', alignItems: 'baseline', gap: theme.spacing.md, paddingVertical: 10, borderBottomWidth: 1, borderBottomColor: theme.colors.border },
  values: { flex: 1, alignItems: 'flex-end', gap: theme.spacing.xs },
  named: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  value: { flexShrink: 1, fontSize: 15, textAlign: 'right' },
  noticeRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm, minHeight: theme.target, paddingTop: theme.spacing.sm },
  notice: { flex: 1 },
})
