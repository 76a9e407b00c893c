import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { Member } from '../../state/appState'
import { useAppState } from '../../state/appStateStore'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { memberTiles } from './dashboardTiles'
import { TileGrid } from './TileGrid'

interface DashboardProps {
  member: Member
  navigator: Navigator
  onRefresh: () => void
}

/** A member's way to everything that is his. */
export function Dashboard({ member, navigator, onRefresh }: DashboardProps) {
  const site = useAppState((state) => state.siteConfig)
  return (
    <View style={styles.dashboard}>
      <View style={styles.head}>
        <Icon name="account-circle" size={28} color={theme.colors.chosen} />
        <Text variant="heading" heading={2} numberOfLines={1} style={styles.name} testID="memberName">
          {member.details?.firstName}
        </Text>
        {/* A mouse cannot pull the page down. */}
        {device.isWeb && <IconButton icon="refresh" label={i18n.translate('virtualQ.refresh')} onPress={onRefresh} style={styles.refresh} testId="refreshHome" />}
      </View>
      <TileGrid
        tiles={memberTiles(site, member, isTablet())}
        columns={isTablet() ? 3 : 2}
        navigator={navigator}
        testPrefix="Dashboard"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  dashboard: { gap: theme.spacing.sm },
  head: { minHeight: theme.target, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  name: { flex: 1 },
  // Its icon ends where the tiles do.
  refresh: { marginRight: -10 },
})
