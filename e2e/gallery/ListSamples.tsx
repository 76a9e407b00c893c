/*
 * Shows a paged list in four states, chosen by tabs, and a list of identification providers below
 * it. The selected tab index decides which rows and which failure text the list gets. A press on a
 * yard and the action of its swipe row both set the same choice.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { IdentificationMethodsList } from '../../src/features/documents/IdentificationMethodsList'
import { Card } from '../../src/ui/Card'
import { OptionRow } from '../../src/ui/OptionRow'
import { PagedList } from '../../src/ui/PagedList'
import { SwipeRow } from '../../src/ui/SwipeRow'
import { Tabs } from '../../src/ui/Tabs'
import { theme } from '../../src/ui/theme'

const providers = ['Northern Bank', 'Harbour Savings', 'Quick Pay', 'City Credit'].map((name) => ({ name }))
/**
 * Kept in alphabetical order, so that the yards of a section stand together. The section comes
 * from a string comparison: 'Chicago' < 'D' is true, but 'Dallas' < 'D' is false, which gives
 * three yards in the first section and seven in the second.
 */
const yards = ['Austin', 'Boston', 'Chicago', 'Dallas', 'Denver', 'Detroit', 'Houston', 'Miami', 'Phoenix', 'Seattle']

export function ListSamples() {
  // Tabs 1 and 3 both pass undefined as rows and differ by the failure text alone. The index is
  // also the list's key, so a change of tab builds a fresh list; a refresh returns to tab 0.
  const [state, setState] = useState(0)
  // Held above the keyed list, so the choice outlives a change of tab.
  const [chosen, setChosen] = useState('Boston')
  return (
    <>
      <Card title="Lists" style={styles.clipped}>
        <Tabs values={['Rows', 'Busy', 'Empty', 'Failed']} selectedIndex={state} onChange={setState} />
        <View style={styles.list}>
          <PagedList
            key={state}
            rows={[yards, undefined, [], undefined][state]}
            rowKey={(yard) => yard}
            sectionOf={(yard) => (yard < 'D' ? 'A to C' : 'D to Z')}
            caption={`${yards.length} yards`}
            failure={state === 3 ? 'The yards could not be loaded.' : undefined}
            onRefresh={() => setState(0)}
            renderRow={(yard) => (
              <SwipeRow subject={yard} icon="star-outline" onAction={() => setChosen(yard)}>
                <OptionRow label={yard} isChosen={yard === chosen} onPress={() => setChosen(yard)} />
              </SwipeRow>
            )}
          />
        </View>
      </Card>
      <Card title="Providers" style={styles.clipped}>
        <View style={styles.providers}>
          <IdentificationMethodsList
            info={{ ssnAuthenticationRequired: true, data: { documentName: '', documentNumber: '', documentStatus: '', country: 'FIN', state: '' } }}
            providers={providers}
            rowPressed={() => {}}
          />
        </View>
      </Card>
    </>
  )
}

const styles = StyleSheet.create({
  clipped: { paddingBottom: 0, overflow: 'hidden' },
  // From edge to edge, as on a screen.
  list: { height: 420, marginHorizontal: -theme.spacing.md },
  providers: { height: 256, marginHorizontal: -theme.spacing.md },
})
