import { useEffect } from 'react'
import type { PromptProps } from './AccountPrompts'

/** The question about advertisements has more to read than a dialog holds. */
export function MarketingPrompt({ navigator }: PromptProps) {
  useEffect(() => navigator.showModal('SUBSCRIPTIONS'), [navigator])
  return null
}
