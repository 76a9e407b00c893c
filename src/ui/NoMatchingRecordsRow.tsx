import { i18n } from '../i18n/i18n'
import { EmptyState } from './EmptyState'

/** Stands in a filtered list that has nothing left. */
export function NoMatchingRecordsRow() {
  return <EmptyState icon="search" title={i18n.translate('global.noMatchingRecords')} />
}
