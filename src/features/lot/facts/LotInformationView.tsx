/*
 * Lays out a lot's sale, whatever the caller puts in between, its facts and its notices. The site,
 * the member, the links and the kind of device are gathered into one `reader`, from which both the
 * rows and the notices are worked out. Rows and notices carry actions as data; a press hands the
 * action to `follow`, which passes it to `followLotInfo` with all it needs. The width of the room
 * decides whether long values get a line to themselves.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { labelled } from '../../../i18n/labelled'
import { lotInfoRows, type LotInfoAction, type LotInfoRow, type LotInfoValue } from '../../../lots/facts/lotInfoRows'
import type { LotRecord } from '../../../lots/lotRecord'
import type { Navigator } from '../../../shell/Navigator'
import { getBuildSettings, isTablet } from '../../../site/buildSettings'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { useAppState } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { Touchable } from '../../../ui/Touchable'
import type { IconName } from '../../../ui/iconPaths'
import { useRoomWidth } from '../../../ui/roomWidth'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import { SaleDateTimeView } from './SaleDateTimeView'
import { followLotInfo } from './followLotInfo'
import { lotNotices, type LotNotice } from './lotNotices'

interface LotInformationViewProps {
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
  /** Stands between the sale and the vehicle. */
  children?: ReactNode
}

/**
 * Passed down to rows and notices, so they need to know nothing of the store, the navigator or
 * dialogs.
 */
type Follow = (action: LotInfoAction) => void

/** Everything that is known of a lot: its sale, the vehicle, and the terms. */
export const LotInformationView = observer(function LotInformationView({ lot, site, navigator, children }: LotInformationViewProps) {
  const isSignedIn = authStore.getIsAuthenticated()
  // `useAppState` is a hook, so this object must be built on every render and not behind a
  // condition. Its selector picks out the external links alone.
  const reader = {
    site,
    member: authStore.getUserDetails(),
    externalLinks: useAppState((state) => state.settings.externalLinks),
    isTablet: isTablet(),
  }
  const openDialog = useDialog()
  const { store } = useLotPage()
  // The comparison is strict: a room of exactly 432 still counts as wide. The constant stands
  // further down the module, which works because it is read only when the component renders, after
  // the whole module has run.
  const isNarrow = useRoomWidth() < ROOM_FOR_NUMBERS
  // Made anew on each render, so a press acts on the lot and site shown at that time.
  const follow: Follow = (action) => followLotInfo(action, { lot, site, store, navigator, openDialog })
  return (
    <>
      <SaleDateTimeView lot={lot} site={site} isSignedIn={isSignedIn} />
      {children}
      <View style={[styles.card, styles.facts]} {...getTestProperty('lotInformation')}>
        {lotInfoRows(lot, reader).map((row) => (
          <InfoRow key={row.id} row={row} isNarrow={isNarrow} follow={follow} />
        ))}
      </View>
      <View style={styles.card}>
        {lotNotices(lot, reader, getBuildSettings().warningsPage).map((notice) => (
          <NoticeRow key={notice.id} notice={notice} follow={follow} />
        ))}
      </View>
    </>
  )
})

/** Below it two columns have no room for the number of a vehicle. */
const ROOM_FOR_NUMBERS = 432

/**
 * True for 16 characters in a row without a space, which a line can't break between words. A
 * vehicle number of 17 characters matches; 'CERT OF TITLE' doesn't, as its longest word has 5.
 */
const isLongWord = ({ text }: LotInfoValue) => /\S{16}/.test(text)

/**
 * A fact takes a whole line only if the room is narrow and one of its values has a long word.
 * `wholeLine` must come after `fact` in the array, since the later `flexBasis` wins. Values are
 * keyed by position, so they should hold no state of their own.
 */
const InfoRow = ({ row, isNarrow, follow }: { row: LotInfoRow; isNarrow: boolean; follow: Follow }) => (
  <View style={[styles.fact, isNarrow && row.values.some(isLongWord) && styles.wholeLine]} {...getTestProperty(`lotInfo${row.id}`)}>
    <Text variant="note" color="textMuted">
      {row.label}
    </Text>
    {row.values.map((value, position) => (
      <InfoValue key={position} value={value} label={row.label} follow={follow} />
    ))}
  </View>
)

/** Says beforehand what a press does. The words of a grade report end in an arrow of their own. */
const MARKS: Record<LotInfoAction['kind'], IconName | undefined> = {
  explain: 'info',
  copyVin: 'copy',
  open: 'open',
  gradeReport: undefined,
  vehicleHistory: 'chevron-right',
  purchasedReport: 'chevron-right',
  buildSheet: 'chevron-right',
  moreInformation: 'chevron-right',
}

/**
 * A value without an action is plain text that can be selected and may be red as a warning. One
 * with an action becomes a link, announced together with its label, and there `isWarning` has no
 * effect on the colour.
 */
function InfoValue({ value, label, follow }: { value: LotInfoValue; label: string; follow: Follow }) {
  const { text, icon, action, isWarning } = value
  if (!action) {
    return (
      <View style={styles.value}>
        {icon && <Icon name={icon} size={16} color={theme.colors.textMuted} />}
        <Text variant="label" tone={isWarning ? 'danger' : undefined} selectable style={styles.words}>
          {text}
        </Text>
      </View>
    )
  }
  // Undefined for a grade report, and then no icon is drawn. `MARKS` is a `Record` over the action
  // kinds, so a new kind fails type checking until it has an entry.
  const mark = MARKS[action.kind]
  return (
    <Touchable
      aria-label={labelled(label, text)}
      hitSlop={12}
      onPress={() => follow(action)}
      style={({ pressed }) => [styles.value, pressed && styles.pressed]}
    >
      {icon && <Icon name={icon} size={16} color={theme.tones.info.text} />}
      <Text variant="label" color="link" style={styles.words}>
        {text}
      </Text>
      {mark && <Icon name={mark} size={16} color={theme.colors.link} />}
    </Touchable>
  )
}

/**
 * Every notice is a `Touchable`, but without an action it is disabled and has no button role. A
 * warning reddens the icon, puts its word before the text and limits the whole to three lines;
 * other notices show in full.
 */
function NoticeRow({ notice, follow }: { notice: LotNotice; follow: Follow }) {
  const { id, icon, text, warning, action } = notice
  // Without an action this is undefined, so no mark promises a press that does nothing.
  const mark = action && MARKS[action.kind]
  return (
    <Touchable
      role={action ? 'button' : undefined}
      disabled={!action}
      onPress={() => action && follow(action)}
      style={({ pressed }) => [styles.row, styles.notice, pressed && styles.pressed]}
      {...getTestProperty(`lotNotice_${id}`)}
    >
      <Icon name={icon} size={20} color={warning ? theme.tones.danger.text : theme.colors.textMuted} />
      <Text variant="small" color="textMuted" numberOfLines={warning ? 3 : undefined} style={styles.noticeText}>
        {warning && (
          <Text variant="label" tone="danger">
            {`${warning}: `}
          </Text>
        )}
        {text}
      </Text>
      {mark && <Icon name={mark} size={16} color={theme.colors.link} />}
    </Touchable>
  )
}

const { colors, spacing } = theme

/**
 * A basis of 40% puts two facts on a line, since a third would need 120%, and `flexGrow` lets them
 * fill the rest. `overflow: 'hidden'` on the card is needed by the negative margin of `row`:
 * without it the first row's line would show above the card.
 */
const styles = StyleSheet.create({
  card: { marginTop: spacing.sm, paddingHorizontal: spacing.md, overflow: 'hidden', backgroundColor: colors.surface },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    gap: spacing.md,
    // The card cuts off the line over its first row.
    marginTop: -1,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: 14, paddingVertical: spacing.md },
  fact: { flexGrow: 1, flexShrink: 1, flexBasis: '40%', gap: 2 },
  wholeLine: { flexBasis: '100%' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flexShrink: 1, fontSize: 15 },
  notice: { alignItems: 'center', gap: 12 },
  noticeText: { flex: 1 },
  pressed: { opacity: 0.6 },
})
