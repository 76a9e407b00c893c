/*
 * Puts a member's tiles into `HomeGroups` and adds a head with the first name and a refresh
 * button. The tiles are worked out anew on each render from the site configuration, the member and
 * the kind of device. Navigation, the aside and the column choice are passed through unchanged,
 * and refreshing is left to the caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { memberTiles } from './dashboardTiles'
import { HomeGroups } from './HomeGroups'

interface DashboardProps {
  member: Member
  navigator: Navigator
  /**
   * Called on each press of the refresh button; nothing here holds back a second press while a
   * refresh is running.
   */
  onRefresh: () => void
  /** Stands with the groups where they have a column of their own. */
  aside?: ReactNode
  oneColumn?: boolean
}

/** A member's way to everything that is his. */
export function Dashboard({ member, navigator, onRefresh, aside, oneColumn }: DashboardProps) {
  const site = useAppState((state) => state.siteConfig)
  // Without `details` the name stays empty, but the icon and the refresh button remain. A long
  // name is cut to one line of at most 160, so it cannot push the button away.
  return (
    <HomeGroups
      tiles={memberTiles(site, member, isTablet())}
      navigator={navigator}
      testPrefix="Dashboard"
      aside={aside}
      oneColumn={oneColumn}
      headEnd={
        <>
          <Icon name="account-circle" size={20} color={theme.colors.textMuted} />
          <Text variant="label" color="textMuted" numberOfLines={1} style={styles.name} testID="memberName">
            {member.details?.firstName}
          </Text>
          <IconButton
            icon="refresh"
            color={theme.colors.textMuted}
            label={i18n.translate('virtualQ.refresh')}
            onPress={onRefresh}
            style={styles.refresh}
            testId="refreshHome"
          />
        </>
      }
    />
  )
}

const styles = StyleSheet.create({
  name: { maxWidth: 160 },
  // Its icon ends where the tiles do, and the line stays low.
  refresh: { marginVertical: -10, marginLeft: -4, marginRight: -12 },
})
