/*
 * Turns the status word of a request into a stage to decide by and a standing to display. The
 * words that are known get a translated text and a look; requests that ended without completion
 * share the stage 'over'.
 */
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { RequestStatus } from '../../../services/ycsService'
import type { StandingProps } from '../../../ui/Standing'

type VisitStage = 'waiting' | 'processing' | 'completed' | 'over'

interface StatusFacts {
  stage: VisitStage
  standing: StandingProps
}

const under = (stage: VisitStage, key: TextKey, look: Pick<StandingProps, 'tone' | 'icon'>): StatusFacts => ({ stage, standing: { text: i18n.translate(key), ...look } })

/**
 * Takes finished text, not a key as `under` does, and sets no tone.
 */
const over = (text: string): StatusFacts => ({ stage: 'over', standing: { text, icon: 'close' } })

/** How a request stands; the service may send words that nobody here knows, of requests that still wait. */
export function visitStatus(status: RequestStatus): StatusFacts {
  switch (status) {
    case 'Open': return under('waiting', 'virtualQ.open', { tone: 'info' })
    case 'Processing': return under('processing', 'virtualQ.processing', { tone: 'success', icon: 'play-circle' })
    case 'Completed': return under('completed', 'virtualQ.completed', { icon: 'check' })
    case 'Cancelled': return over(i18n.translate('virtualQ.cancelled'))
    case 'Closed': return over(i18n.translate('virtualQ.closed'))
    // An unknown word is shown just as it came, untranslated: 'Paused' would read 'Paused' and
    // count as waiting.
    default: return { stage: 'waiting', standing: { text: status, tone: 'info' } }
  }
}
