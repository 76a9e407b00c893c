import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import { getRoutes } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { isBuilt } from '../../shell/screenRegistry'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Card } from '../../ui/Card'
import { LineItem } from '../../ui/LineItem'
import { accountMenu, type AccountRow } from './accountMenu'
import { SettingsPage } from './settings/SettingsPage'
import { useMemberRecord } from './useMemberRecord'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    ACCOUNTINFO: {}
  }
}

const canOpen = ({ route }: AccountRow) => !route || isBuilt(getRoutes()[route].screen)

/** The member's account: what the services keep of it, and the ways to change that. */
export function AccountInfo({ navigator }: ScreenProps<'ACCOUNTINFO'>) {
  const site = useAppState((state) => state.siteConfig)
  const { member } = useMemberRecord()
  const { memberId, details = {} } = member
  const name = [details.firstName, details.lastName].filter(Boolean).join(' ')
  const who = dotted([name, memberId && `${i18n.translate('global.memberNumber')} ${memberId}`])

  function open({ route, webLink, textKey, namesScreen }: AccountRow) {
    if (webLink) openWebLink(webLink)
    else if (route) navigator.push(route, undefined, namesScreen ? { title: i18n.translate(textKey) } : undefined)
  }

  return (
    <SettingsPage testId="accountMenu">
      {accountMenu(site, member).map((group) => (
        <Card key={group[0].key} lines>
          {group.filter(canOpen).map((row) => (
            <LineItem
              key={row.key}
              icon={row.icon}
              text={i18n.translate(row.textKey)}
              note={row.key === 'accountInfo' ? who : undefined}
              endIcon={row.webLink ? 'open' : 'chevron-right'}
              onPress={() => open(row)}
              testId={`account_${row.key}`}
            />
          ))}
        </Card>
      ))}
    </SettingsPage>
  )
}
