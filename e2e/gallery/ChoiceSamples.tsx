/*
 * Shows the controls for choosing on one card: tabs, chips, radio buttons, check boxes, a switch
 * and list rows. The samples that can be changed are controlled: the state here goes in as a prop
 * and comes back through the change handler. The others have fixed props and stand for a single
 * look.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Card } from '../../src/ui/Card'
import { CheckBox } from '../../src/ui/CheckBox'
import { Chip } from '../../src/ui/Chip'
import { RadioButtonGroup } from '../../src/ui/RadioButtonGroup'
import { Tabs } from '../../src/ui/Tabs'
import { LineItem } from '../../src/ui/LineItem'
import { Text } from '../../src/ui/Text'
import { theme } from '../../src/ui/theme'
import { ToggleSwitch } from '../../src/ui/ToggleSwitch'

/**
 * The keys are what the payment state holds, so its starting value must be one of them. Bank and
 * wallet add the tool tip and the disabled look.
 */
const payments = [
  { key: 'card', label: 'Card ending in 4242' },
  { key: 'bank', label: 'Bank transfer', showToolTip: true },
  { key: 'wallet', label: 'Wallet', disabled: true },
]

export function ChoiceSamples() {
  // A position in the list of tabs, not a name: 0 selects Today and 2 selects Live.
  const [tab, setTab] = useState(0)
  const [payment, setPayment] = useState('card')
  const [agreed, setAgreed] = useState(true)
  const [alerts, setAlerts] = useState(true)
  // Holds one name, so choosing Hail takes the mark off Front end. Pressing the chosen chip again
  // changes nothing, as the same name is set.
  const [damage, setDamage] = useState('Front end')
  return (
    <Card title="Choices">
      <Tabs values={['Today', 'Upcoming', 'Live']} selectedIndex={tab} onChange={setTab} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        <Chip text="Filter" icon="filter" count={2} />
        <Chip text="Sale Date" icon="arrow-up" />
        <Chip text="Year: 2019+" trailingIcon="close" label="Remove filter year 2019 and later" />
        {['Front end', 'Hail', 'Rear end'].map((name) => (
          <Chip key={name} text={name} chosen={name === damage} onPress={() => setDamage(name)} />
        ))}
      </ScrollView>
      <RadioButtonGroup
        aria-label="Pay with"
        childArray={payments}
        selectedKey={payment}
        onRadioButtonPress={(key) => setPayment(key)}
      />
      <View>
        <CheckBox label="I agree to the auction terms" isChecked={agreed} onPress={setAgreed} testId="terms" />
        <CheckBox label="Send me offers by text message" />
        <CheckBox label="Not offered in this country" disabled />
      </View>
      <ToggleSwitch label="Outbid alerts" text={<Text variant="note">As soon as somebody bids more</Text>} value={alerts} onChange={setAlerts} />
      <View style={styles.rows}>
        <LineItem text="Language" value="English" onPress={() => undefined} />
        <LineItem text="Finder" icon="car" chosen onPress={() => undefined} />
        <LineItem text="Payments" icon="wallet" count={{ value: 2, tone: 'danger' }} onPress={() => undefined} />
      </View>
    </Card>
  )
}

/**
 * The negative margin lets the rows reach past the card's content on both sides. The chips' gap
 * belongs on the scroll view's content container, because that is what lays out the children.
 */
const styles = StyleSheet.create({
  rows: { marginHorizontal: -theme.spacing.md },
  chips: { gap: theme.spacing.sm },
})
