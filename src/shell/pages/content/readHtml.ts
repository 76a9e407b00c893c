/*
 * Turns an HTML string into a flat list of content blocks. The sanitizer first reduces the markup
 * to what `RULES` allows, then the parser builds a tree that `read` and `readTag` walk by calling
 * each other. What enclosing tags mean travels down as `Surroundings`, while runs of text gather
 * in the shared `words` until the edge of a block calls `endParagraph`, which makes one heading or
 * paragraph of them.
 */
import { parseDocument } from 'htmlparser2'
import sanitizeHtml from 'sanitize-html'
import type { ContentBlock, Words } from './contentBlock'

const HEADINGS: Record<string, 1 | 2 | 3> = { h1: 1, h2: 2, h3: 3, h4: 3, h5: 3, h6: 3 }
const INLINE: Record<string, Partial<Words>> = {
  a: {}, span: {}, u: {}, b: { strong: true }, strong: { strong: true }, i: { slanted: true }, em: { slanted: true },
}
const LISTS = ['ul', 'ol']
const SINGLE = ['br', 'hr', 'img']

/** Whoever writes such a page may know no better, and its server may be in other hands: only words, pictures and links get through. */
const RULES: sanitizeHtml.IOptions = {
  allowedTags: [...Object.keys(HEADINGS), ...Object.keys(INLINE), ...LISTS, ...SINGLE, 'li', 'p', 'div', 'blockquote', 'tr', 'td', 'th'],
  allowedAttributes: { a: ['href'], img: ['src', 'alt', 'width', 'height'] },
  allowedSchemes: ['https', 'mailto', 'tel'],
  allowedSchemesByTag: { img: ['https', 'http'] },
  allowProtocolRelative: false,
  nonTextTags: ['script', 'style', 'textarea', 'option', 'noscript', 'iframe', 'title'],
}

type Node = ReturnType<typeof parseDocument>['children'][number]
type Tag = Extract<Node, { attribs: unknown }>

const isTag = (node: Node | null): node is Tag => !!node && 'attribs' in node

/**
 * Every nested tag passes on a copy, so bold type or the depth of a list ends with its tag and
 * does not reach the siblings.
 */
interface Surroundings {
  words?: Partial<Words>
  heading?: 1 | 2 | 3
  depth?: number
}

/** An address without a scheme leads nowhere outside of the page's own server. */
const wholeAddress = (address = '') => (/^[a-z]+:/i.test(address) ? address : undefined)

const isBlank = ({ text }: Words) => !text.trim()

/** Blanks at the edges of a paragraph belong to how the page was written. */
function trimmed(words: readonly Words[]): Words[] {
  // Only the outermost runs are cut. Blank runs in between stay, because they separate words or,
  // as "\n", break the line; those at either end are dropped.
  const first = words.findIndex((word) => !isBlank(word))
  const last = words.findLastIndex((word) => !isBlank(word))
  return words.slice(first, last + 1).map((word, index, all) => {
    const text = index === 0 ? word.text.trimStart() : word.text
    return { ...word, text: index === all.length - 1 ? text.trimEnd() : text }
  })
}

function markerOf(item: Tag): string {
  // Text between the items is a node too, so only tags are counted: the second item has index 1
  // and gets "2.".
  const list = item.parent as Node | null
  return isTag(list) && list.name === 'ol' ? `${list.children.filter(isTag).indexOf(item) + 1}.` : '•'
}

/** The blocks of an HTML page, cleaned of everything that is not to be read, looked at or followed. */
export function readHtml(html: string): ContentBlock[] {
  const blocks: ContentBlock[] = []
  let words: Words[] = []
  let marker: string | undefined

  function endParagraph({ heading, depth }: Surroundings) {
    // Also true of an empty list. The marker then stays for the words to come: in
    // `<li><p>Second</p></li>` the paragraph's start closes nothing, and "Second" still receives
    // its number.
    if (!words.every(isBlank)) {
      if (heading) blocks.push({ kind: 'heading', level: heading, words: trimmed(words) })
      else blocks.push({ kind: 'paragraph', words: trimmed(words), ...(depth && { depth, marker }) })
      marker = undefined
    }
    words = []
  }

  function read(nodes: readonly Node[], around: Surroundings) {
    for (const node of nodes) {
      if (node.type === 'text') words.push({ text: node.data.replace(/[ \t\r\n]+/g, ' '), ...around.words })
      else if (isTag(node)) readTag(node, around)
    }
  }

  function readTag(tag: Tag, around: Surroundings) {
    const { name, attribs, children } = tag
    if (name === 'br') {
      words.push({ text: '\n' })
    } else if (name in INLINE) {
      const link = name === 'a' && wholeAddress(attribs.href)
      read(children, { ...around, words: { ...around.words, ...INLINE[name], ...(link && { link }) } })
    } else {
      // Words gathered so far belong to the enclosing block, so they are closed with its depth and
      // heading before the new tag changes either.
      endParagraph(around)
      if (name === 'hr') blocks.push({ kind: 'rule' })
      else if (name === 'img') {
        const source = wholeAddress(attribs.src)
        // A missing size gives NaN and a height of 0 gives Infinity or NaN; the check below then
        // leaves the ratio out.
        const ratio = Number(attribs.width) / Number(attribs.height)
        const link = around.words?.link
        if (source) blocks.push({ kind: 'picture', source, name: attribs.alt, ...(ratio > 0 && Number.isFinite(ratio) && { ratio }), ...(link && { link }) })
      } else {
        const inside: Surroundings = { ...around, heading: HEADINGS[name] ?? around.heading }
        if (LISTS.includes(name)) inside.depth = (around.depth ?? 0) + 1
        if (name === 'li') marker = markerOf(tag)
        read(children, inside)
        endParagraph(inside)
      }
    }
  }

  read(parseDocument(sanitizeHtml(html, RULES)).children, {})
  // Loose words after the last block have no closing tag that would end them.
  endParagraph({})
  return blocks
}
