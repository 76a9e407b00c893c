import { useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { documentViewer } from '../../platform/documentViewer'
import { PdfView } from '../../platform/PdfView'
import { BrandButton } from '../../ui/BrandButton'
import { ErrorState } from '../../ui/ErrorState'
import { IconDisc } from '../../ui/IconDisc'
import { useRoomWidth } from '../../ui/roomWidth'
import { theme } from '../../ui/theme'
import { useSecrecy } from '../../ui/useSecrecy'
import { PaperBones } from './PaperBones'

interface PdfPageProps {
  /** Gives the document's address, or nothing where there is no such document. Another function is another document. */
  load: () => Promise<string | undefined>
  /** Shown in place of a document that does not exist. */
  missing?: ReactNode
  /** Of a copy that the member keeps. */
  fileName?: string
  /** Stands over the pages; hears the address as soon as there is something to save or print. */
  head?: (address: string | undefined) => ReactNode
}

type Loaded = { state: 'loading' | 'failed' | 'missing' } | { state: 'ready'; address: string }

/** A document, page under page, while it loads, and when it does not. */
export function PdfPage({ load, missing, fileName = 'document.pdf', head }: PdfPageProps) {
  useSecrecy('hidden')
  const [attempt, setAttempt] = useState(0)
  const [loaded, setLoaded] = useState<Loaded>({ state: 'loading' })
  useEffect(() => {
    // An answer that comes late belongs to a document that nobody looks at any more.
    let isCurrent = true
    const settle = (next: Loaded) => isCurrent && setLoaded(next)
    settle({ state: 'loading' })
    load().then((address) => settle(address ? { state: 'ready', address } : { state: 'missing' }), () => settle({ state: 'failed' }))
    return () => void (isCurrent = false)
  }, [load, attempt])

  const isInPane = useRoomWidth() < useWindowDimensions().width
  const { state } = loaded
  const again = () => setAttempt(attempt + 1)
  return (
    <View style={styles.page}>
      {head?.(state === 'ready' ? loaded.address : undefined)}
      {state === 'missing' && missing}
      {(state === 'failed' || (state === 'missing' && !missing)) && <ErrorState title={i18n.translate('payments.document.failed')} onRetry={again} />}
      {(state === 'loading' || state === 'ready') && (
        <View style={[styles.page, isInPane && styles.inPane]}>
          {loaded.state !== 'ready' ? (
            <PaperBones />
          ) : documentViewer.canShow() ? (
            <PdfView address={loaded.address} waiting={<PaperBones />} onError={() => setLoaded({ state: 'failed' })} />
          ) : (
            <PaperToSave onSave={() => void documentViewer.download(loaded.address, fileName)} />
          )}
        </View>
      )}
    </View>
  )
}

const PaperToSave = ({ onSave }: { onSave: () => void }) => (
  <View style={styles.toSave}>
    <IconDisc icon="document" />
    <BrandButton text={i18n.translate('lotdetails.lotInfo.downloadPdf')} onSubmit={onSave} testId="savePaper" />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  toSave: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing.lg, padding: theme.spacing.md },
  inPane: { marginHorizontal: theme.spacing.md },
})
