import { i18n } from '../../i18n/i18n'
import { EmptyState } from '../../ui/EmptyState'

export const DocumentMissing = ({ textKey }: { textKey: string }) => (
  <EmptyState icon="document" title={i18n.translate(textKey)} testId="documentMissing" />
)
