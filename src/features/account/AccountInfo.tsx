/*
 * Draws the account menu in two forms from the same rows: grouped cards on a page of its own, or a
 * flat list beside a detail page. Having `selectRow` is what decides for the second form. The rows
 * come from `accountMenu`, which gets the site and the member's record.
 */
import { dotted } from '../../i18n/dotted'
import { i18n } from '../../i18n/i18n'
import type { ScreenProps } from '../../shell/screenProperties'
import { useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Card } from '../../ui/Card'
import { LineItem } from '../../ui/LineItem'
import { PaneMenu } from '../../ui/PaneMenu'
import { accountMenu, type AccountRow } from './accountMenu'
import { SettingsPage } from './settings/SettingsPage'
import { useMemberRecord } from './useMemberRecord'

interface AccountInfoProps {
  /** On a tablet: the page beside the menu, and the way to another one. */
  selectedIndex?: number
  selectRow?: (index: number) => void
}

/** The member's account: what the services keep of it, and the ways to change that. */
export function AccountInfo({ navigator, selectedIndex, selectRow }: ScreenProps<'ACCOUNTINFO'> & AccountInfoProps) {
  const site = useAppState((state) => state.siteConfig)
  const { member } = useMemberRecord()
  // Details may be absent; the empty object lets the name come out empty instead of failing.
  const { memberId, details = {} } = member
  // Dropping empty parts avoids a stray space when only one name is known.
  const name = [details.firstName, details.lastName].filter(Boolean).join(' ')
  // In a narrow menu the whole number takes the next line.
  const number = memberId && `${i18n.translate('global.memberNumber')} ${memberId}`.replaceAll(' ', '\u00a0')
  const who = dotted([name, number])

  // The order matters: a web link wins over everything, then a page beside the menu, then a route.
  // Page 0 is a real page, hence the comparison with `undefined`. In a pane, a row without a page
  // still opens its route.
  function open({ route, page, webLink, textKey, namesScreen }: AccountRow) {
    if (webLink) openWebLink(webLink)
    else if (selectRow && page !== undefined) selectRow(page)
    else if (route) navigator.push(route, undefined, namesScreen ? { title: i18n.translate(textKey) } : undefined)
  }

  const drawRow = (row: AccountRow) => (
    <LineItem
      key={row.key}
      icon={row.icon}
      text={i18n.translate(row.textKey)}
      note={row.key === 'accountInfo' ? who : undefined}
      chosen={selectRow && row.page !== undefined ? row.page === selectedIndex : undefined}
      endIcon={row.webLink ? 'open' : 'chevron-right'}
      tall
      onPress={() => open(row)}
      testId={`account_${row.key}`}
    />
  )

  const groups = accountMenu(site, member)
  if (selectRow) return <PaneMenu testId="accountMenu">{groups.flat().map(drawRow)}</PaneMenu>
  return (
    <SettingsPage testId="accountMenu">
      {groups.map((group, index) => (
        <Card key={index} lines>
          {group.map(drawRow)}
        </Card>
      ))}
    </SettingsPage>
  )
}
