import { useEffect, useRef, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import type { UploadQueue } from './UploadQueue'

interface SubmitOptions {
  queue: UploadQueue
  /** Categories that have to be among the documents. */
  needed?: readonly string[]
  referenceId?: string
  /** Everything has arrived. */
  onDone: () => void
}

const MISSING: Record<string, TextKey | undefined> = { ID: 'documentUpload.noPhotoID', POR: 'documentUpload.noPOR' }

function problemOf({ documents }: UploadQueue, needed: readonly string[]): TextKey | undefined {
  if (!documents.length) return 'documentUpload.noDocumentsAttached'
  const missing = needed.find((category) => !documents.some(({ upload }) => upload.type?.documentCategoryCode === category))
  return missing ? MISSING[missing] : undefined
}

/** What the main button under chosen documents does, and what it has to say when it cannot. For observers. */
export function useDocumentSubmit({ queue, needed = [], referenceId, onDone }: SubmitOptions) {
  const [hasTried, setTried] = useState(false)
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])

  async function submit() {
    setTried(true)
    if (problemOf(queue, needed)) return
    await queue.send(referenceId)
    if (isOpen.current && queue.isComplete) onDone()
  }

  const problem = hasTried && problemOf(queue, needed)
  return { submit, problem: problem ? i18n.translate(problem) : undefined }
}
