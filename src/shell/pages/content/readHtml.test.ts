/*
 * Feeds HTML strings to `readHtml` and compares the complete list of blocks that comes back. The
 * first test covers the layout of an ordinary page; the second puts unwanted markup between two
 * paragraphs and checks that its neighbours are unharmed.
 */
import { expect, test } from 'vitest'
import { readHtml } from './readHtml'

test('a page as people write it becomes headings, paragraphs, lists and pictures', () => {
  const blocks = readHtml(`
    <html><head><title>Sale</title><style>p { color: red }</style></head><body>
      <h2>Winter &amp; spring</h2>
      Loose words <b>that <i>count</i></b><br>on two lines
      <ol><li>First</li><li><p>Second</p><ul><li>Deeper</li></ul></li></ol>
      <a href="https://example.com/sale"><img src="https://example.com/a.jpg" alt="A car" width="300" height="100"></a>
      <p> </p>
    </body></html>`)
  // The blank paragraph and the line breaks between tags leave no block. The second item keeps its
  // "2." although its words stand in a paragraph of their own, and 300 by 100 becomes the ratio 3.
  expect(blocks).toEqual([
    { kind: 'heading', level: 2, words: [{ text: 'Winter & spring' }] },
    {
      kind: 'paragraph',
      words: [
        { text: 'Loose words ' }, { text: 'that ', strong: true }, { text: 'count', strong: true, slanted: true }, { text: '\n' }, { text: 'on two lines' },
      ],
    },
    { kind: 'paragraph', depth: 1, marker: '1.', words: [{ text: 'First' }] },
    { kind: 'paragraph', depth: 1, marker: '2.', words: [{ text: 'Second' }] },
    { kind: 'paragraph', depth: 2, marker: '•', words: [{ text: 'Deeper' }] },
    { kind: 'picture', source: 'https://example.com/a.jpg', name: 'A car', ratio: 3, link: 'https://example.com/sale' },
  ])
})

test.each([
  ['a script', '<script>steal()</script>', ''],
  ['a style', '<style>p { display: none }</style>', ''],
  ['a frame', '<iframe src="https://example.com">steal()</iframe>', ''],
  ['a link that is a script', '<a href="java&#10;script:steal()">Press</a>', 'Press'],
  ['a link to another application', '<a href="vyrdaapp://LOTDETAILS/1">Press</a>', 'Press'],
  ['a link over an open line', '<a href="http://example.com">Press</a>', 'Press'],
  ['a picture that is a script', '<img src="javascript:steal()" onerror="steal()">', ''],
])('of %s only the words get through', (_, html, words) => {
  // The comparison covers whole blocks, so a `link` left on "Press" would fail the test as surely
  // as a wrong word.
  expect(readHtml(`<p>Before</p>${html}<p>After</p>`)).toEqual(
    ['Before', words, 'After'].filter(Boolean).map((text) => ({ kind: 'paragraph', words: [{ text }] })),
  )
})
