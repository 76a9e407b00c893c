import { useState } from 'react'
import { piecesOf } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { CmsPage } from '../../../shell/pages/content/CmsPage'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'

const PAGES = {
  '#{memberTnc}': { page: 'MEMBER_TNC', textKey: 'registration.step1.checkboxText1' },
  '#{webTnc}': { page: 'WEBSITE_TNC', textKey: 'registration.step1.checkboxText2' },
  '#{privacyPolicy}': { page: 'PRIVACY_POLICY', textKey: 'registration.step1.checkboxText3' },
} as const

type Placeholder = keyof typeof PAGES

const isPlaceholder = (piece: string): piece is Placeholder => Object.hasOwn(PAGES, piece)

/** The whole sentence in plain words. */
export const termsInWords = (): string =>
  piecesOf(i18n.translate('registration.step1.checkbox'))
    .map((piece) => (isPlaceholder(piece) ? i18n.translate(PAGES[piece].textKey) : piece))
    .join('')

/** What a newcomer agrees to, with the pages it names behind links. */
export function TermsSentence() {
  const [open, setOpen] = useState<(typeof PAGES)[Placeholder]>()
  return (
    <>
      <Text variant="small">
        {piecesOf(i18n.translate('registration.step1.checkbox')).map((piece) =>
          isPlaceholder(piece) ? (
            <Text key={piece} variant="small" color="link" role="link" onPress={() => setOpen(PAGES[piece])} testID={PAGES[piece].page}>
              {i18n.translate(PAGES[piece].textKey)}
            </Text>
          ) : (
            piece
          ),
        )}
      </Text>
      {open && (
        <Sheet tall title={i18n.translate(open.textKey)} onClose={() => setOpen(undefined)} testId="termsPage">
          <CmsPage page={open.page} />
        </Sheet>
      )}
    </>
  )
}
