/*
 * Fills a whole page with a document icon and one translated sentence that the caller picks.
 */
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { EmptyState } from '../../ui/EmptyState'

export const DocumentMissing = ({ textKey }: { textKey: TextKey }) => (
  <EmptyState isPage icon="document" title={i18n.translate(textKey)} testId="documentMissing" />
)
