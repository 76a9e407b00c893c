import { StyleSheet } from 'react-native'
import Pdf from 'react-native-pdf'

/** A document, page under page. */
export const PdfView = ({ address, onError }: { address: string; onError?: () => void }) => (
  <Pdf source={{ uri: address }} trustAllCerts={false} onError={onError} style={styles.pages} />
)

const styles = StyleSheet.create({
  pages: { flex: 1 },
})
