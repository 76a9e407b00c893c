/*
 * Tables of translation keys that say, for each site code, which documents a member may upload. A
 * site code leads to its lists, a list to its lines, and a line may carry further documents
 * beneath it; `list` and `points` merely shorten the writing of these literals. Nothing is
 * translated here, and a key that `TextKey` does not know fails to compile. A site code without an
 * entry gives `undefined`, which the record's type makes its readers handle.
 */
import type { TextKey } from '../../i18n/textKey'
/** A line of the lists; what belongs to it stands under it. */
export interface AcceptedDocument {
  text: TextKey
  /** `point`: a document; `heading`: for whom the following are. */
  style: 'point' | 'heading' | 'plain'
  /**
   * Left out where a line stands alone, as in the lines that `points` builds.
   */
  documents?: readonly TextKey[]
}

interface AcceptedDocumentList {
  label: TextKey
  content: readonly AcceptedDocument[]
}

/**
 * The letter completes the label's key: 'A' gives `global.uploadNewDocument.listA`. Another letter
 * needs the union widened and a text of its own.
 */
const list = (letter: 'A' | 'B', content: readonly AcceptedDocument[]): AcceptedDocumentList => ({
  label: `global.uploadNewDocument.list${letter}`,
  content,
})

const points = (...texts: TextKey[]): AcceptedDocument[] => texts.map((text) => ({ text, style: 'point' }))

/**
 * Shared by two headings of Finland's list B: `header2` shows these two alone, `header3` spreads
 * them and adds three more. A change here therefore shows under both.
 */
const FINNISH_TRADE: readonly TextKey[] = ['QXVLFI.docUpload.listB.header2.subText1', 'QXVLFI.docUpload.listB.header2.subText2']

/** What members of the global stack's sites may upload. */
export const ACCEPTED_DOCUMENT_LISTS: Record<string, readonly AcceptedDocumentList[] | undefined> = {
  QXVLFI: [
    list('A', points('QXVLFI.docUpload.listA.SSN', 'QXVLFI.docUpload.listA.PASS', 'QXVLFI.docUpload.listA.GIPI', 'QXVLFI.docUpload.listA.DL')),
    list('B', [
      { text: 'QXVLFI.docUpload.listB.header1', style: 'plain' },
      { text: 'QXVLFI.docUpload.listB.header2', style: 'heading', documents: FINNISH_TRADE },
      {
        text: 'QXVLFI.docUpload.listB.header3',
        style: 'heading',
        documents: [
          ...FINNISH_TRADE,
          'QXVLFI.docUpload.listB.header3.subText3',
          'QXVLFI.docUpload.listB.header3.subText4',
          'QXVLFI.docUpload.listB.header3.subText5',
        ],
      },
    ]),
  ],
  QXVLDE: [
    list('A', points('QXVLDE.docUpload.listA.PASSGIPI')),
    list('B', [
      {
        text: 'QXVLDE.docUpload.listB.header1',
        style: 'plain',
        documents: ['QXVLDE.docUpload.listB.header1.subText1', 'QXVLDE.docUpload.listB.header1.subText2'],
      },
    ]),
  ],
  QXVLES: [
    list('A', [
      {
        text: 'QXVLES.docUpload.listA.header1',
        style: 'heading',
        documents: ([1, 2, 3, 4, 5] as const).map((number) => `QXVLES.docUpload.listA.header1.subtext${number}` as const),
      },
      {
        text: 'QXVLES.docUpload.listA.header2',
        style: 'heading',
        documents: ['QXVLES.docUpload.listA.header1.subtext1', 'QXVLES.docUpload.listA.header1.subtext3'],
      },
    ]),
    list('B', [
      {
        text: 'QXVLES.docUpload.listB.header1',
        style: 'heading',
        documents: ([1, 2, 3] as const).map((number) => `QXVLES.docUpload.listB.header1.subtext${number}` as const),
      },
      { text: 'QXVLES.docUpload.listB.header2', style: 'heading', documents: ['QXVLES.docUpload.listB.header2.subtext1'] },
    ]),
  ],
}
