import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { LotInfoAction, LotInfoRow } from '../../lots/facts/lotInfoRows'
import { Chip } from '../../ui/Chip'
import { ChipLine } from '../../ui/ChipLine'
import type { IconName } from '../../ui/iconPaths'
import { theme } from '../../ui/theme'

interface LotChipsProps {
  /** What can be done with the lot besides bidding. */
  children?: ReactNode
  reports: readonly LotInfoRow[]
  follow: (action: LotInfoAction) => void
  /** In as many lines as they take; without it they are one that scrolls. */
  wraps?: boolean
}

const ICONS: Record<string, IconName | undefined> = {
  vehicleHistory: 'history', CR: 'document-check', moreInformation: 'document-check', buildSheets: 'clipboard', additionalPhotos: 'images',
}

/** The ways on from a lot: what a member can ask about it, and the papers that belong to it. */
export function LotChips({ children, reports, follow, wraps }: LotChipsProps) {
  const chips = (
    <>
      {children}
      {reports.map(({ id, label, values: [{ action }] }) => action && (
        <Chip key={id} icon={ICONS[id] ?? 'document'} text={ordinaryLetters.phrase(label)} onPress={() => follow(action)} testId={`lotReport_${id}`} />
      ))}
    </>
  )
  if (wraps) return <View style={styles.chips}>{chips}</View>
  return <ChipLine>{chips}</ChipLine>
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.sm },
})
