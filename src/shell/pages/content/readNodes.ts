/*
 * Turns the parts of a content page into blocks, choosing a reader by each part's content type.
 * Text parts become headings or paragraphs, image parts become pictures that may carry a search or
 * a link. A part without a reader is dropped silently, while one whose reader finds nothing to
 * show is dropped and logged.
 */
import type { TextStyle } from 'react-native'
import { logFailure } from '../../../platform/logFailure'
import type { ContentBlock, ContentPicture, PromotedSearch } from './contentBlock'

/** A piece of a page that the content service delivers in parts. */
export interface ContentNode {
  contentType: string
  contentText?: string
  fontColor?: string
  fontWeight?: TextStyle['fontWeight']
  fontSize?: number | string
  contentSource?: string
  quickPick?: string
  quickPickItem?: string
  customPromotion?: string
  promotionTitle?: string
  externalLink?: string
}

const FIELDS: Record<string, string> = { MAKE: 'makeCodeSelected', MODEL: 'modelCodeSelected', AUCTIONDATE: 'auctionDateTime' }

/** "MAKE:ABC&YEAR:2015,2018" as what the vehicle finder would have chosen. */
export function readPromotion(promotion: string): Record<string, string> {
  const selection: Record<string, string> = {}
  for (const piece of promotion.split('&')) {
    // Only what stands between the first and second colon counts as the value, so
    // "AUCTIONDATE:2024-05-01T10:00" yields "2024-05-01T10".
    const [key = '', value = ''] = piece.split(':')
    const [from = '', to] = value.split(',')
    // "2015,2018" fills both ends of a range; "2015" alone leaves `to` undefined and sets
    // `forYear` instead.
    if (key === 'YEAR' && to) Object.assign(selection, { yearFromSelected: from, yearToSelected: to })
    else if (key === 'YEAR') selection.forYear = from
    else if (FIELDS[key]) selection[FIELDS[key]] = value
  }
  return selection
}

function searchOf({ quickPick, quickPickItem, customPromotion, promotionTitle = '' }: ContentNode): PromotedSearch | undefined {
  // A quick pick needs both its group and its item, and then wins over a custom promotion.
  if (quickPick && quickPickItem) return { kind: 'quickPick', group: quickPick, name: quickPickItem }
  return customPromotion ? { kind: 'selection', selection: readPromotion(customPromotion), title: promotionTitle } : undefined
}

function readPicture(node: ContentNode): ContentPicture | undefined {
  const search = searchOf(node)
  // A search takes precedence over a link. With neither, the value is falsy and spreading it below
  // adds nothing.
  const action = search ? { search } : node.externalLink && { link: node.externalLink }
  return node.contentSource ? { kind: 'picture', source: node.contentSource, name: node.promotionTitle || node.quickPickItem, ...action } : undefined
}

function readWords({ contentType, contentText, fontColor, fontWeight, fontSize }: ContentNode): ContentBlock | undefined {
  if (!contentText) return undefined
  // A missing or unreadable size becomes NaN, which fails `size > 0` just as zero does, so the
  // look then sets neither font size nor line height. Both 20 and "20" give a line height of 28.
  const size = Number(fontSize)
  const look: TextStyle = {
    ...(fontColor && { color: fontColor }),
    ...(fontWeight && { fontWeight }),
    ...(size > 0 && { fontSize: size, lineHeight: Math.round(size * 1.4) }),
  }
  const words = [{ text: contentText }]
  return contentType === 'title' ? { kind: 'heading', level: 3, words, look } : { kind: 'paragraph', words, look }
}

const READERS: Partial<Record<string, (node: ContentNode) => ContentBlock | undefined>> = { title: readWords, paragraph: readWords, image: readPicture }

/** The blocks of a page that comes in parts. Parts of an unknown kind belong to a later version of this application. */
export function readNodes(nodes: readonly ContentNode[]): ContentBlock[] {
  return nodes.flatMap((node) => {
    const read = READERS[node.contentType]
    if (!read) return []
    const block = read(node)
    if (!block) logFailure('A content page has an empty part', node.contentType)
    // An empty array makes `flatMap` add nothing, so the remaining parts keep their order without
    // gaps.
    return block ?? []
  })
}
