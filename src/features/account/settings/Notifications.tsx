import { useMutation, useQuery } from '@tanstack/react-query'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { device } from '../../../platform/device'
import { openSystemSettings } from '../../../platform/devicePermission'
import { inTime } from '../../../platform/inTime'
import { askForPush, registerForPush } from '../../../platform/pushService'
import { memberApi, type NotificationKind } from '../../../services/memberApi'
import { queryClient } from '../../../services/queryClient'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useQueryScope } from '../../../shell/useQueryScope'
import { appStateStore, useAppDispatch, useAppState } from '../../../state/appStateStore'
import { describeFailure, errorActions } from '../../../state/messages/errorActions'
import { notificationActions } from '../../../state/messages/notificationActions'
import { Card } from '../../../ui/Card'
import { EmptyState } from '../../../ui/EmptyState'
import { FailedPage } from '../../../ui/ScenePage'
import { SettingsPage } from './SettingsPage'
import { SwitchLine } from './SwitchLine'

const SWITCHES: readonly [kind: NotificationKind, textKey: TextKey][] = [
  ['Counterbids', 'notifications.counterbids'],
  ['Outbid', 'notifications.outbids'],
  ['Lots Won', 'notifications.lotswon'],
  ['Lots Lost', 'notifications.lotslost'],
]

const QUERY = 'notificationPreferences'

/** For the device's token, in milliseconds. A sign-in registers it also when it comes later. */
const LONGEST_WAIT = 10_000

/** What the service sends to this device; null when nothing can reach it. */
async function loadPreferences(memberId: number) {
  const { dispatch, getState } = appStateStore
  if (!(await askForPush())) return null
  const register = () => dispatch(notificationActions.setNotificationRegistry(memberId, inTime(registerForPush(), LONGEST_WAIT)))
  const token = getState().notifications.deviceToken ?? (await register())
  return token ? { token, wanted: (await memberApi.checkNotificationPreferencesSproc([memberId, token])).data } : null
}

/** Which news of the auctions reach this device. */
export function Notifications({ isTablet }: ScreenProps<'NOTIFICATIONS'> & { isTablet?: boolean }) {
  const memberId = useAppState((state) => state.auth.user?.memberId) ?? 0
  const preferences = useQuery({ ...useQueryScope(QUERY), queryFn: () => loadPreferences(memberId) })
  const { data, error, refetch } = preferences

  if (error && !data) return <FailedPage text={describeFailure(error)} onRetry={refetch} />
  if (data === null) return <NoNotifications />
  return (
    <SettingsPage title={isTablet ? i18n.translate('settings.notifications') : undefined} testId="notificationSettings">
      <Card lines>
        {SWITCHES.map(([kind, textKey]) => (
          <NotificationSwitch
            key={kind}
            kind={kind}
            text={i18n.translate(textKey)}
            isOn={data?.wanted[kind]}
            onSend={(on) => memberApi.setNotificationPreferenceSproc([memberId, data!.token, kind, on ? 'Y' : 'N'])}
          />
        ))}
      </Card>
    </SettingsPage>
  )
}

interface NotificationSwitchProps {
  kind: NotificationKind
  text: string
  /** As the service has it; undefined until that is known. */
  isOn: boolean | undefined
  onSend: (on: boolean) => Promise<unknown>
}

/** Stands where the member has put it while that is on its way, then where the service has it. */
function NotificationSwitch({ kind, text, isOn, onSend }: NotificationSwitchProps) {
  const dispatch = useAppDispatch()
  const change = useMutation({
    // One after the other: the last press counts, however fast they come.
    scope: { id: `${QUERY} ${kind}` },
    mutationFn: onSend,
    onError: (error) => dispatch(errorActions.handleError(error)),
    onSettled: () => queryClient.invalidateQueries({ queryKey: [QUERY] }),
  })
  return (
    <SwitchLine
      label={text}
      value={change.isPending ? change.variables : !!isOn}
      onChange={(on) => change.mutate(on)}
      disabled={isOn === undefined}
      testId={`notify_${kind}`}
    />
  )
}

/** A browser has no notifications; on a phone the member may have refused them, and they are asked for again on the way back. */
const NoNotifications = () => (
  <EmptyState
    isPage
    icon="bell"
    title={i18n.translate(device.isWeb ? 'notifications.onPhones' : 'notifications.notAllowed')}
    text={device.isWeb ? undefined : i18n.translate('notifications.howToAllow')}
    actionText={i18n.translate('global.openSettings')}
    onAction={openSystemSettings}
    testId="noNotifications"
  />
)
