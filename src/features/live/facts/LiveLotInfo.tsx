/*
 * Lists what is known of a lot as lines, with the notices of the site beneath, and leaves the
 * scrolling to whoever holds it. The lines come from liveLotRows, the notices from liveLotNotices
 * with the links and the language in the app state, and presses on either end in followFact.
 * isBeside changes the head and the spacing, not the choice of rows.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { LotFactLines } from '../../../lots/facts/LotFacts'
import type { LotInfoAction } from '../../../lots/facts/lotInfoRows'
import { liveLotRows } from '../../../lots/facts/lotOnBlock'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { Navigator } from '../../../shell/Navigator'
import { useAppState } from '../../../state/appStateStore'
import { theme } from '../../../ui/theme'
import { LotTerms } from '../../lot/facts/LotTerms'
import type { SaleType } from '../sale/saleState'
import { followFact } from './followFact'
import { liveLotNotices } from './liveLotNotices'
import { LotHead } from './LotHead'
import { useLotReader } from './useLotReader'

interface LiveLotInfoProps {
  lotdetails: LiveLotRecord
  saleType?: SaleType
  /** Has a column of its own, and not only a sheet over the lot. */
  isBeside?: boolean
  navigator: Navigator
}

/** Everything that is known of the lot on the block, and the terms on which it is sold. */
export const LiveLotInfo = memo(function LiveLotInfo({ lotdetails: lot, saleType, isBeside = false, navigator }: LiveLotInfoProps) {
  const reader = useLotReader()
  // May be missing; liveLotNotices then gets an empty object, since it looks the links up by name.
  const links = useAppState(({ settings }) => settings.externalLinks)
  const language = useAppState(({ settings }) => settings.userLanguageCode)
  // The notices pass an empty text, which is enough: followFact reads the text only to copy a vin,
  // and notices only open a link or explain.
  const onPress = (action: LotInfoAction, text: string) => void followFact(action, text, lot, navigator)
  return (
    <View style={[styles.facts, isBeside && styles.beside]}>
      <LotHead lot={lot} saleType={saleType} variant={isBeside ? 'title' : 'bodyStrong'} hasSigns={isBeside} />
      <View>
        <LotFactLines rows={liveLotRows(lot, reader)} onPress={onPress} />
        <View style={styles.terms}>
          <LotTerms notices={liveLotNotices(reader.site, links ?? {}, language)} follow={(action) => onPress(action, '')} />
        </View>
      </View>
    </View>
  )
})

const { spacing } = theme

/**
 * beside follows facts in the style list, so its gap replaces the 6 there.
 */
const styles = StyleSheet.create({
  facts: { gap: 6, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
  beside: { gap: spacing.ms, paddingTop: spacing.md },
  terms: { marginTop: spacing.md },
})
