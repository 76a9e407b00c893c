import { Suspense, useEffect, useState } from 'react'
import { laterPart } from '../../platform/laterPart'
import type { PromptsProps } from '../../shell/ScreenLayout'
import { useAppState } from '../../state/appStateStore'
import { WhenFree } from '../../ui/WhenFree'
import { choosePrompt } from './choosePrompt'

/** Long enough for a screen or another dialog to be gone: a dialog that opens before that is lost on some phones. */
const SETTLING_TIME = 400

const PromptModal = laterPart(async () => (await import('./PromptModal')).PromptModal)

/** Asks the member, over the screen in sight, for the one thing that is pending. */
export function AccountPrompts({ navigator, screen, isModal }: PromptsProps) {
  const due = useAppState((state) => choosePrompt(state, screen))
  const [settled, setSettled] = useState<typeof due>()
  useEffect(() => {
    const timer = setTimeout(() => setSettled(due), SETTLING_TIME)
    return () => clearTimeout(timer)
  }, [due])
  if (!due || settled !== due) return null

  const leave = () => (isModal ? navigator.dismissModal() : navigator.pop())
  return (
    <WhenFree>
      <Suspense fallback={null}>
        <PromptModal prompt={due} navigator={navigator} leave={leave} />
      </Suspense>
    </WhenFree>
  )
}
