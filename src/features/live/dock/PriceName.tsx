import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { Text } from '../../../ui/Text'
import type { MeterSign, SaleState } from '../sale/saleState'

const SIGNS = { getReady: 'liveBid.getReady', monsterBid: 'liveBid.monsterBid', bonusTime: 'liveBid.bonusTime' } as const satisfies Record<MeterSign, string>

const SIGN_TIME = 1000

/** What the price is called, or for a moment how it has come about. */
export function PriceName({ sale: { sign, block: { since } } }: { sale: SaleState }) {
  /** The news of that time has been read. */
  const [readOf, setReadOf] = useState(0)
  const isNews = sign !== undefined && readOf !== since
  useEffect(() => {
    if (!isNews) return
    const timer = setTimeout(() => setReadOf(since), since + SIGN_TIME - Date.now())
    return () => clearTimeout(timer)
  }, [isNews, since])
  return (
    <Text variant={isNews ? 'noteStrong' : 'note'} color={isNews ? 'text' : 'textMuted'} numberOfLines={1}>
      {i18n.translate(isNews ? SIGNS[sign] : 'global.currentBid')}
    </Text>
  )
}
