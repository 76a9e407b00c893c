import { useState } from 'react'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { CmsPage } from '../../../shell/pages/content/CmsPage'
import { isTablet } from '../../../site/buildSettings'
import { Sentence } from '../../../ui/Sentence'
import { Sheet } from '../../../ui/Sheet'

/** The pages that the sentence names, by the gaps that they fill. */
const PAGES = {
  memberTnc: { page: 'MEMBER_TNC', textKey: 'registration.step1.checkboxText1' },
  webTnc: { page: 'WEBSITE_TNC', textKey: 'registration.step1.checkboxText2' },
  privacyPolicy: { page: 'PRIVACY_POLICY', textKey: 'registration.step1.checkboxText3' },
} as const

type Page = (typeof PAGES)[keyof typeof PAGES]

const fill = <Words,>(wordsOf: (page: Page) => Words): Record<string, Words> =>
  Object.fromEntries(Object.entries(PAGES).map(([gap, page]) => [gap, wordsOf(page)]))

/** The whole sentence in plain words. */
export const termsInWords = (): string => fillText('registration.step1.checkbox', fill(({ textKey }) => i18n.translate(textKey)))

/** The pages alone, where nothing is to be ticked. */
export const TERMS_PAGES = Object.keys(PAGES).map((gap) => `#{${gap}}`).join(' · ')

/** What a newcomer agrees to, with the pages it names behind links. */
export function TermsSentence({ text = i18n.translate('registration.step1.checkbox') }: { text?: string }) {
  const [open, setOpen] = useState<Page>()
  return (
    <>
      <Sentence
        variant="small"
        text={text}
        gaps={fill((page) => ({ text: i18n.translate(page.textKey), onPress: () => setOpen(page), testId: page.page }))}
      />
      {open && (
        <Sheet tall={!isTablet()} title={i18n.translate(open.textKey)} onClose={() => setOpen(undefined)} testId="termsPage">
          <CmsPage page={open.page} />
        </Sheet>
      )}
    </>
  )
}
