/*
 * Draws a small panel with one switch for the cues and one for the music. Both show what the store
 * holds and write back to it, so the panel keeps no state of its own; as an observer it is drawn
 * again when the store's values change.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { Scrim } from '../../../ui/Scrim'
import { theme } from '../../../ui/theme'
import { ToggleSwitch } from '../../../ui/ToggleSwitch'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { useLotCover } from '../useLotCover'

interface SoundMenuProps {
  store: LiveAuctionStore
  onClose: () => void
}

/** What a member hears of a sale. It lies over the lot, never over the bidding. */
export const SoundMenu = observer(function SoundMenu({ store, onClose }: SoundMenuProps) {
  const { music, cues } = store.sound
  // Registers `onClose` for going back while the screen is in sight, so the panel closes before
  // the sale is left.
  useLotCover(onClose)
  return (
    <>
      <Scrim clear onClose={onClose} />
      <View role="group" aria-label={i18n.translate('liveBid.sound')} style={styles.menu}>
        <ToggleSwitch label={i18n.translate('liveBid.cues')} value={cues} onChange={(isOn) => store.setSound({ cues: isOn })} testId="soundCues" />
        <ToggleSwitch label={i18n.translate('liveBid.music')} value={music} onChange={(isOn) => store.setSound({ music: isOn })} testId="soundMusic" />
      </View>
    </>
  )
})

const { colors, radii, shadows, spacing } = theme

/**
 * The width of 280 gives way to 92% where the parent is narrower than about 304.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    width: 280,
    maxWidth: '92%',
    paddingHorizontal: spacing.md,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...shadows.high,
  },
})
