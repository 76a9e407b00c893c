import type { TextStyle } from 'react-native'

export interface Words {
  text: string
  strong?: boolean
  slanted?: boolean
  link?: string
}

/** Ready-made search behind a picture. */
export type PromotedSearch =
  | { kind: 'quickPick'; group: string; name: string }
  | { kind: 'selection'; selection: Record<string, string>; title: string }

export interface ContentPicture {
  kind: 'picture'
  source: string
  name?: string
  /** Width by height, where the page says so. */
  ratio?: number
  link?: string
  search?: PromotedSearch
}

/** What a page of the content service is drawn of. */
export type ContentBlock =
  | { kind: 'heading'; level: 1 | 2 | 3; words: Words[]; look?: TextStyle }
  | {
      kind: 'paragraph'
      words: Words[]
      look?: TextStyle
      /** How many lists the words stand in, and the sign or number before them. */
      depth?: number
      marker?: string
    }
  | { kind: 'rule' }
  | ContentPicture
