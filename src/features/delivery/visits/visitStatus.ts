import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { RequestStatus } from '../../../services/ycsService'
import type { StandingProps } from '../../../ui/Standing'

export type VisitStage = 'waiting' | 'processing' | 'completed' | 'over'

interface StatusFacts {
  stage: VisitStage
  standing: StandingProps
}

const good = (stage: VisitStage, key: TextKey): StatusFacts => ({ stage, standing: { text: i18n.translate(key), tone: 'success' } })

const over = (text: string): StatusFacts => ({ stage: 'over', standing: { text, tone: 'danger', icon: 'close' } })

/** How a request stands; the service may send words that nobody here knows, of requests that still wait. */
export function visitStatus(status: RequestStatus): StatusFacts {
  switch (status) {
    case 'Open': return good('waiting', 'virtualQ.open')
    case 'Processing': return good('processing', 'virtualQ.processing')
    case 'Completed': return good('completed', 'virtualQ.completed')
    case 'Cancelled': return over(i18n.translate('virtualQ.cancelled'))
    case 'Closed': return over(i18n.translate('virtualQ.closed'))
    default: return { stage: 'waiting', standing: { text: status, tone: 'success' } }
  }
}
