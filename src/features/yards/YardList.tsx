import { ScrollView } from 'react-native'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { openLink } from '../../platform/openLink'
import { ENDPOINT_CONFIG } from '../../site/buildSettings'
import { CollapsibleSection } from '../../ui/CollapsibleSection'
import { LineItem } from '../../ui/LineItem'
import { salesHeldText } from './salesHeldText'
import type { YardSection } from './yardSections'

/** So few sections stand open from the start. */
const FEW = 2

const documentAddress = (file: string) => `${ENDPOINT_CONFIG.DOMAINS.IE_DESKTOP_DOMAIN}/Content/uk/en/PDFs/${encodeURIComponent(file)}`

interface YardListProps {
  sections: readonly YardSection[]
  /** Number of the yard that stands beside the list; left out where none does. */
  chosen?: number
  onPress: (yardNumber: number) => void
}

export const YardList = ({ sections, chosen, onPress }: YardListProps) => (
  <ScrollView testID="yardList">
    {sections.map(({ title, yards, documents = [] }) => (
      <CollapsibleSection key={title} title={title} lines initiallyOpen={sections.length <= FEW}>
        {yards.map((yard) => (
          <LineItem
            key={yard.yard_number}
            text={ordinaryLetters.yard(yard.yard_name)}
            note={salesHeldText(yard)}
            indented
            chosen={chosen === undefined ? undefined : chosen === yard.yard_number}
            endIcon="chevron-right"
            onPress={() => onPress(yard.yard_number)}
            testId={`yard_${yard.yard_number}`}
          />
        ))}
        {documents.map(({ name, file }) => (
          <LineItem key={name} text={name} indented endIcon="pdf" onPress={() => void openLink(documentAddress(file))} />
        ))}
      </CollapsibleSection>
    ))}
  </ScrollView>
)
