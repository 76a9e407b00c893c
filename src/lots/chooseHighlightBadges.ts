interface LetterBadge {
  code: string
  letter: string
  circle: string
  ink: string
  slanted?: boolean
  onLotPageOnly?: boolean
}

const WHITE = '#ffffff'

/** The more telling ones first. */
const letterBadges: readonly LetterBadge[] = [
  { code: 'ADDL-INFO', letter: 'A', circle: '#687395', ink: WHITE },
  { code: 'CERT-D', letter: 'R', circle: '#92b342', ink: WHITE },
  { code: 'FEATURED', letter: 'F', circle: '#009966', ink: WHITE },
  { code: 'FAST', letter: 'F', circle: '#660066', ink: WHITE, slanted: true },
  { code: 'CERT-E', letter: 'E', circle: '#6699cc', ink: WHITE },
  { code: 'CERT-S', letter: 'S', circle: '#003366', ink: WHITE },
  { code: 'HYB', letter: 'H', circle: '#006666', ink: WHITE },
  { code: 'QARVELDIRE', letter: 'Q', circle: '#009999', ink: WHITE },
  { code: 'DONA', letter: 'D', circle: '#005abc', ink: WHITE },
  { code: 'SBR', letter: 'B', circle: '#990066', ink: WHITE },
  { code: 'OFS', letter: 'O', circle: '#996699', ink: WHITE },
  { code: 'KIVO-LOT', letter: 'Ki', circle: '#005abc', ink: WHITE, onLotPageOnly: true },
  { code: 'KTW', letter: 'K', circle: '#9999cc', ink: WHITE },
  { code: 'SITE-WH', letter: 'W', circle: '#ff3300', ink: WHITE },
  { code: 'SITE-VY', letter: 'V', circle: '#231F20', ink: '#F6BC25', slanted: true },
  { code: 'QXVL-ALL-AUC', letter: 'Q', circle: '#005abc', ink: WHITE },
]

const pictureCodes = ['MUNT', 'MOTA']

/**
 * Which highlights of a lot show as letters and which as pictures. The lot page has room for more than a row of a list,
 * where some sites show no pictures.
 */
export function chooseHighlightBadges(saleIcons: readonly string[], hidesPictures: boolean, onLotPage = false) {
  const isShown = ({ code, onLotPageOnly }: LetterBadge) => saleIcons.includes(code) && (onLotPage || !onLotPageOnly)
  return {
    letters: letterBadges.filter(isShown).slice(0, onLotPage ? 3 : 2),
    pictures: hidesPictures && !onLotPage ? [] : pictureCodes.filter((code) => saleIcons.includes(code)),
  }
}
