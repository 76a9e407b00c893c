import latin from '@fontsource-variable/inter/files/inter-latin-wght-normal.woff2'
import latinExtended from '@fontsource-variable/inter/files/inter-latin-ext-wght-normal.woff2'
import { Asset } from 'expo-asset'

const face = (file: number, range: string) =>
  `@font-face { font-family: Inter; font-weight: 100 900; font-display: fallback; src: url("${Asset.fromModule(file).uri}") format("woff2"); unicode-range: ${range} }`

const rules = document.createElement('style')
rules.textContent =
  face(latin, 'U+0-FF, U+131, U+152-153, U+2BB-2BC, U+2C6, U+2DA, U+2DC, U+2000-206F, U+20AC, U+2122, U+2191, U+2193, U+2212') +
  face(latinExtended, 'U+100-130, U+132-151, U+154-2BA, U+1E00-1E9F, U+20A0-20AB, U+20AD-20C0')
document.head.append(rules)
// Begins now, not with the first words on the screen: they would change their width before the reader's eyes.
void document.fonts.load('16px Inter')

export const typeface = { fontFamily: 'Inter, System' }
