/*
 * Shows a bottom panel whose open flag is owned here and changed from three places: the panel's
 * own callback, the button in its header and the button in its body. The header button is drawn
 * while the panel is closed and gives way once it opens. Placing the bid merely closes the panel;
 * nothing is sent.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomPanel } from '../../src/ui/BottomPanel'
import { BrandButton } from '../../src/ui/BrandButton'
import { Text } from '../../src/ui/Text'
import { TextInputField } from '../../src/ui/TextInputField'
import { theme } from '../../src/ui/theme'

export function PanelSample() {
  const [open, setOpen] = useState(false)
  // Kept outside the panel's contents, so a typed amount is still there after closing and
  // reopening.
  const [amount, setAmount] = useState('6,275')
  return (
    <BottomPanel
      open={open}
      onOpenChange={setOpen}
      label="Bid panel"
      header={
        <View style={styles.bar}>
          <View>
            <Text variant="caption" color="textMuted">
              Current bid
            </Text>
            <Text variant="heading">$6,250</Text>
          </View>
          {!open && <BrandButton text="Bid now" onSubmit={() => setOpen(true)} testId="openPanel" />}
        </View>
      }
    >
      <TextInputField label="Your highest bid" inputText={amount} onChange={setAmount} keyboardType="decimal-pad" testId="bidAmount" />
      <BrandButton text="Place bid" onSubmit={() => setOpen(false)} testId="placeBid" />
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.spacing.md,
    paddingBottom: 12,
  },
})
