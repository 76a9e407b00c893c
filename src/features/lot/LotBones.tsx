import { StyleSheet, View } from 'react-native'
import { Skeleton } from '../../ui/Skeleton'
import { BidSkeleton } from './bidding/BidSkeleton'
import { LotFrame, useRoomForColumn } from './LotFrame'
import { LotSkeleton } from './LotSkeleton'

/** Stands beside a list that is still loading, in the shape of the lot that it will open. */
export function LotBones() {
  const hasColumn = useRoomForColumn()
  return (
    <View style={styles.page}>
      <LotFrame head={<Skeleton style={styles.title} />} side={<BidSkeleton place={hasColumn ? 'column' : 'foot'} />} hasColumn={hasColumn}>
        <LotSkeleton />
      </LotFrame>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { width: 80, height: 20 },
})
