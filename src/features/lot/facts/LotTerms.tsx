/*
 * Lists the notices of a lot in small print, and a press on one with an action hands it to
 * `follow`. The sign for an action has two places. Full text carries it inside, through
 * `SignedWords`. A warning is cut to three lines, where a sign at the end of the text could be cut
 * off too, so it stands beside the text instead.
 */
import { StyleSheet, View } from 'react-native'
import { labelled } from '../../../i18n/labelled'
import type { LotInfoAction } from '../../../lots/facts/lotInfoRows'
import { Icon } from '../../../ui/Icon'
import { SignedWords } from '../../../ui/SignedWords'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import type { LotNotice } from './lotNotices'

/**
 * Only 'open' has an icon of its own; every other kind of action shares 'info'.
 */
const sign = ({ kind }: LotInfoAction) => <Icon name={kind === 'open' ? 'open' : 'info'} size={14} color={theme.colors.textDisabled} />

/** What binds whoever bids: small, below everything else. */
export const LotTerms = ({ notices, follow }: { notices: readonly LotNotice[]; follow: (action: LotInfoAction) => void }) => (
  <View style={styles.terms}>
    {notices.map(({ id, text, warning, action }) => (
      <Touchable
        key={id}
        role={action ? 'button' : undefined}
        disabled={!action}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={() => action && follow(action)}
        style={({ pressed }) => [styles.notice, pressed && styles.pressed]}
        {...getTestProperty(`lotNotice_${id}`)}
      >
        <Text variant="caption" color="textMuted" numberOfLines={warning ? 3 : undefined} style={styles.words}>
          {warning && (
            <Text variant="captionStrong" tone="danger">
              {labelled(warning, '')}
            </Text>
          )}
          {action && !warning ? (
            <SignedWords variant="caption" color="textMuted" sign={<View style={styles.mark}>{sign(action)}</View>}>
              {text}
            </SignedWords>
          ) : (
            text
          )}
        </Text>
        {/* Only the beginning of a warning stands here. */}
        {action && warning && sign(action)}
      </Touchable>
    ))}
  </View>
)

/**
 * In `mark` the margin pulls the box up by 3 and the transform moves the drawing down by 3 again.
 * The sign therefore stays where it was but takes only 14 - 3 = 11 of height in the layout.
 * `flexShrink` lets the words wrap and leave room for a sign beside them.
 */
const styles = StyleSheet.create({
  terms: { gap: theme.spacing.ms },
  notice: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.spacing.xs },
  words: { flexShrink: 1 },
  mark: { width: 14, height: 14, marginTop: -3, transform: [{ translateY: 3 }] },
  pressed: { opacity: 0.6 },
})
