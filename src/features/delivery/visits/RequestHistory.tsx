/*
 * Lists the visits page by page and leads on to a new request or to the summary of one. The paged
 * query feeds both the list and the foot, so rows, loading and failure agree between them.
 * `visitStatus` turns the status of each visit into the stage that decides how its row looks and
 * whether it can be opened.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { RequestHistoryEntry } from '../../../services/ycsService'
import type { ScreenProps } from '../../../shell/screenProperties'
import { usePagedQuery } from '../../../shell/usePagedQuery'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FactPairs } from '../../../ui/FactPairs'
import { Foot } from '../../../ui/Foot'
import { PagedList } from '../../../ui/PagedList'
import { ScenePage } from '../../../ui/ScenePage'
import { SkeletonLines } from '../../../ui/Skeleton'
import { Standing } from '../../../ui/Standing'
import { theme } from '../../../ui/theme'
import { useVisits } from './useVisits'
import { visitStatus } from './visitStatus'

const { translate } = i18n

/** The member's places in the queues of the yards, earlier ones too, and the way to reserve one. */
export function RequestHistory({ navigator }: ScreenProps<'ACTIVE_REQUESTS'>) {
  const dispatch = useAppDispatch()
  // The foot reads the same result as the list. With rows it shows the main button, after a
  // failure without rows a quiet one; while the first page loads, or when the list is empty, it
  // shows none.
  const list = usePagedQuery(useVisits())

  // Shared by the empty page and the foot, so both ways are tracked alike.
  function create() {
    dispatch(trackingActions.trackCreateVQRequest())
    navigator.push('VIRTUALQ')
  }
  return (
    <View style={styles.screen} testID="requestHistory">
      <PagedList
        {...list}
        bones={<SkeletonLines hasNote />}
        rowKey={({ uniqId }) => uniqId}
        contentStyle={styles.list}
        empty={
          <ScenePage
            scene="empty"
            title={translate('virtualQ.noReq')}
            text={translate('virtualQ.noReqText')}
            actionText={translate('virtualQ.createRequest')}
            onAction={create}
          />
        }
        renderRow={(visit) => <RequestHistoryRow visit={visit} onView={() => navigator.push('REQUEST_SUMMARY', { uid: visit.uniqId })} />}
      />
      {/* An empty list offers the same in its middle: the button must not move there under a finger. */}
      {(list.rows ? list.rows.length > 0 : list.failure) && (
        <Foot>
          <BrandButton kind={list.rows ? 'main' : 'quiet'} text={translate('virtualQ.createRequest')} onSubmit={create} testId="createRequest" />
        </Foot>
      )}
    </View>
  )
}

/** Hours and minutes, in the zone that the service keeps. */
const timeOf = (checkInTime = '') => {
  // Takes the five characters after the T: "2024-05-01T09:30:00" gives "09:30 PST". Without a
  // match, or without a time at all, the empty list leaves `time` undefined and so the whole
  // result.
  const [, time] = /T(.{5})/.exec(checkInTime) ?? []
  // The hours are not converted to the zone of the device, which is why the zone is written out.
  return time && `${time} PST`
}

function RequestHistoryRow({ visit, onView }: { visit: RequestHistoryEntry; onView: () => void }) {
  // The default keeps the facts below readable when a visit comes without an address; missing
  // parts are filtered out, so no stray blanks or slashes remain.
  const { address = {}, checkInTime, requestStatus } = visit
  const { stage, standing } = visitStatus(requestStatus)
  // A visit that is over gets the muted background and no button to view it.
  const isOver = stage === 'over'
  return (
    <Card style={[styles.row, isOver && styles.over]} testId={`visit_${visit.uniqId}`}>
      <View style={styles.head}>
        <Standing {...standing} style={styles.standing} />
        {!isOver && <BrandButton text={translate('virtualQ.view')} kind="quiet" small onSubmit={onView} testId="viewRequest" />}
      </View>
      <FactPairs
        facts={[
          { name: translate('registration.address'), value: [address.addressLine1, address.addressLine2, address.addressLine3].filter(Boolean).join(' ') },
          { name: translate('virtualQ.cityState'), value: [address.city, address.state].filter(Boolean).join('/') },
          { name: translate('virtualQ.createdAt'), value: timeOf(checkInTime) },
        ]}
      />
    </Card>
  )
}

const { colors, readableWidth, spacing } = theme

/**
 * A row fills a narrow screen, but stops at `readableWidth` and stays centred on a wide one.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  list: { paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  row: { width: '100%', maxWidth: readableWidth, alignSelf: 'center', marginVertical: spacing.sm },
  over: { backgroundColor: colors.surfaceHovered },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: theme.target },
  standing: { flex: 1 },
})
