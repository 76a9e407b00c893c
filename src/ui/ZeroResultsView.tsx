import { ScenePage } from './ScenePage'
import { splitMessage } from './splitMessage'

interface ZeroResultsViewProps {
  /** "Title : what to do next", or one line. */
  displayText: string
  buttonText?: string
  buttonAction?: () => void
}

/** What a list without rows says, from one of the texts written for it. */
export function ZeroResultsView({ displayText, buttonText, buttonAction }: ZeroResultsViewProps) {
  const { title, body } = splitMessage(displayText)
  return <ScenePage scene="empty" title={title} text={body} actionText={buttonText} onAction={buttonAction} />
}
