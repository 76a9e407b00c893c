import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import Pdf from 'react-native-pdf'

export interface PdfViewProps {
  address: string
  /** Stands there until the first page is drawn. */
  waiting: ReactElement
  onError?: () => void
}

/** A document, page under page. */
export const PdfView = ({ address, waiting, onError }: PdfViewProps) => (
  <Pdf source={{ uri: address }} trustAllCerts={false} renderActivityIndicator={() => waiting} onError={onError} style={styles.pages} />
)

const styles = StyleSheet.create({
  pages: { flex: 1 },
})
