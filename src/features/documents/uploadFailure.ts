/*
 * Sets the size limit for documents and puts a failed upload into words. The site decides both the
 * limit, 20 or 10 megabytes, and whether the service's own text is shown.
 */
import { i18n } from '../../i18n/i18n'
import type { HttpFailure } from '../../services/httpClient'
import { refusalOf } from '../../services/refusal'

type Site = { isGlobalStack?: boolean }

const MEGABYTE = 1024 * 1024

export const sizeLimit = ({ isGlobalStack }: Site) => (isGlobalStack ? 20 : 10) * MEGABYTE

export const tooLargeText = ({ isGlobalStack }: Site) =>
  i18n.translate(isGlobalStack ? 'docUpload.imageSize20MB' : 'docUpload.imageSize10MB')

/** Why a document did not arrive, for its row. */
export function uploadFailureText(answer: HttpFailure, site: Site): string {
  if (answer.status === 413) return tooLargeText(site)
  const { code, text } = refusalOf(answer)
  if (code === 'MR9116') return i18n.translate('documentUpload.errorCode.MR9116')
  // Needs both a code and a text; otherwise the status alone picks the words.
  if (site.isGlobalStack && code && text) return text
  return i18n.translate(answer.status === 500 ? 'forms.generalError' : 'documentUpload.imageUploadFailed')
}
