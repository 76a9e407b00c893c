import type { TextStyle, ViewStyle } from 'react-native'
import { BRAND_CONFIG, type BrandCode } from '../site/buildSettings'
import brandColors from './brandColors.json'

/**
 * What differs between the brands. Grounds are white and grey: the brand's colour marks the band of the home screen, the
 * one main button and what is chosen. Every pair of text and ground reaches a contrast of 4.5 to 1.
 */
const brands = {
  QXVLUS: {
    /** Logo, the band of the home screen. */
    brand: brandColors.QXVLUS,
    onBrand: '#ffffff',
    /** The main button of a screen, ticks. */
    primary: '#005abc',
    primaryHovered: '#004fa6',
    primaryPressed: '#00448f',
    onPrimary: '#ffffff',
    /** Words, icons and outlines of what is chosen, and its ground. */
    chosen: '#005abc',
    chosenSoft: '#e8f1fc',
    link: '#005abc',
  },
  WRKHUS: {
    brand: brandColors.WRKHUS,
    onBrand: '#ffffff',
    // Ink: red is left to the logo, the band and alarms.
    primary: '#1b2530',
    primaryHovered: '#33404e',
    primaryPressed: '#000000',
    onPrimary: '#ffffff',
    chosen: '#1b2530',
    chosenSoft: '#e9edf1',
    link: '#1f5bba',
  },
  DEZUVI: {
    brand: brandColors.DEZUVI,
    onBrand: '#ffffff',
    primary: '#f6bc25',
    primaryHovered: '#f0b113',
    primaryPressed: '#e3a506',
    onPrimary: '#33322f',
    chosen: '#4a4947',
    chosenSoft: '#fff2d2',
    link: '#1f5bba',
  },
}

const neutrals = {
  /** Behind cards and lists. */
  background: '#f2f4f7',
  /** Cards, lists, fields, panels. */
  surface: '#ffffff',
  surfaceHovered: '#f7f9fb',
  /** Quiet buttons, pressed rows, skeletons, tracks. */
  sunken: '#eceff3',
  border: '#e1e5eb',
  /** Outlines that tell where a control is: 3 to 1 against white. */
  borderStrong: '#848e9c',
  text: '#1b2530',
  textMuted: '#56616f',
  textDisabled: '#8a93a0',
  inverse: '#ffffff',
  /** Over the screen while a panel or a dialog is open. */
  scrim: 'rgba(15, 23, 32, 0.5)',
}

/**
 * Colour means news: good, act now, money due, wait. Words, quiet ground and outline, and a full ground for white words.
 */
const tones = {
  neutral: { text: '#56616f', soft: '#eceff3', border: '#e1e5eb', solid: '#56616f' },
  info: { text: '#0d5db8', soft: '#e8f2fd', border: '#b5d3f4', solid: '#0d5db8' },
  success: { text: '#17692c', soft: '#e7f5ea', border: '#aed9b8', solid: '#1c7c35' },
  warning: { text: '#8f4300', soft: '#fff3e2', border: '#f4cf9d', solid: '#b45309' },
  danger: { text: '#b3191f', soft: '#fdecec', border: '#f3bcbe', solid: '#c9242b' },
}

export type Tone = keyof typeof tones

const type = {
  /** One big figure or word on a screen: a price, a result. */
  display: { fontSize: 32, lineHeight: 40, fontWeight: '700', letterSpacing: -0.6 },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '700', letterSpacing: -0.4 },
  heading: { fontSize: 20, lineHeight: 26, fontWeight: '700', letterSpacing: -0.3 },
  subheading: { fontSize: 17, lineHeight: 24, fontWeight: '600', letterSpacing: -0.2 },
  body: { fontSize: 16, lineHeight: 24, fontWeight: '400' },
  bodyStrong: { fontSize: 16, lineHeight: 24, fontWeight: '600' },
  small: { fontSize: 14, lineHeight: 20, fontWeight: '400' },
  /** Names of fields, buttons of a row, column heads. */
  label: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
  /** Words to press that have no ground: in a bar, beside a heading. */
  action: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  /** Facts of a row, hints and mistakes under a field. */
  note: { fontSize: 13, lineHeight: 18, fontWeight: '400' },
  noteStrong: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: '400' },
  captionStrong: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
} satisfies Record<string, TextStyle>

export type TypeName = keyof typeof type

/** `md` is the distance from a screen's edge. */
const spacing = { xs: 4, sm: 8, ms: 12, md: 16, lg: 24, xl: 32, xxl: 48 }

/** `control`: buttons, fields, banners. `small`: tick boxes and skeletons. */
const radii = { small: 6, picture: 10, control: 12, card: 14, sheet: 20, round: 999 }

const shadows = {
  /** Cards. */
  low: { boxShadow: '0 1px 2px rgba(20, 32, 48, 0.06), 0 1px 4px rgba(20, 32, 48, 0.05)' },
  /** What floats over a screen: menus, sticky bars. */
  middle: { boxShadow: '0 2px 6px rgba(20, 32, 48, 0.08), 0 6px 20px rgba(20, 32, 48, 0.10)' },
  /** Dialogs and panels. */
  high: { boxShadow: '0 8px 24px rgba(20, 32, 48, 0.14), 0 24px 64px rgba(20, 32, 48, 0.20)' },
} satisfies Record<string, ViewStyle>

export function createTheme(brandCode: BrandCode) {
  const ownColors = brands[brandCode] ?? brands.QXVLUS
  return {
    colors: { ...neutrals, ...ownColors },
    tones,
    type,
    spacing,
    radii,
    shadows,
    /** The least height and width of what can be pressed. */
    target: 44,
    /** No line of text or form grows wider than this on a tablet. */
    readableWidth: 640,
  }
}

export type Theme = ReturnType<typeof createTheme>
export type ColorName = keyof Theme['colors']

/** The look of this build's brand, whatever site its user has chosen. */
export const theme = createTheme(BRAND_CONFIG.USER_DEFAULT_SITECODE)
