import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomToolbar } from '../BottomToolbar'
import { Card } from '../Card'
import { OptionRow } from '../OptionRow'
import { PagedList } from '../PagedList'
import { SegmentedControl } from '../SegmentedControl'
import { SwipeRow } from '../SwipeRow'
import { TOOLBAR_ITEMS } from '../toolbarItems'

const yards = ['Austin', 'Boston', 'Chicago', 'Dallas', 'Denver', 'Detroit', 'Houston', 'Miami', 'Phoenix', 'Seattle']

export function ListSamples() {
  const [state, setState] = useState(0)
  const [chosen, setChosen] = useState('Boston')
  return (
    <Card title="Lists">
      <SegmentedControl values={['Rows', 'Loading', 'Empty', 'Failed']} selectedIndex={state} onChange={setState} />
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
            <SwipeRow icon="star-outline" onAction={() => setChosen(yard)}>
              <OptionRow label={yard} isChosen={yard === chosen} onPress={() => setChosen(yard)} />
            </SwipeRow>
          )}
        />
        <BottomToolbar data={TOOLBAR_ITEMS.slice(0, 5).map((item) => ({ ...item, isActive: item.type === 'filter', disabled: item.type === 'due' }))} />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  list: { height: 420 },
})
