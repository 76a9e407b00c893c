import type { TextStyle, ViewStyle } from 'react-native'
import { BRAND_CONFIG, type BrandCode } from '../site/buildSettings'

/**
 * What differs between the brands. Every pair of text and ground reaches a contrast of 4.5 to 1,
 * hence a red a shade deeper than that of the second brand's logo.
 */
const brands = {
  QXVLUS: {
    /** Logo, navigation bar. */
    brand: '#005abc',
    onBrand: '#ffffff',
    /** The main button of a screen, ticks, chosen options. */
    primary: '#005abc',
    primaryHovered: '#004fa6',
    primaryPressed: '#00448f',
    onPrimary: '#ffffff',
    /** Ground of chosen rows and quiet notes. */
    primarySoft: '#eaf3fd',
    /** Brand-coloured words and outlines on a light ground. */
    brandText: '#005abc',
    link: '#005abc',
    accent: '#2980b9',
  },
  WRKHUS: {
    brand: '#e3242b',
    onBrand: '#ffffff',
    primary: '#e3242b',
    primaryHovered: '#cb1b22',
    primaryPressed: '#b3141a',
    onPrimary: '#ffffff',
    primarySoft: '#fff2f2',
    brandText: '#d01c23',
    /** Not the brand's red: that would read as an error. */
    link: '#1f5bba',
    accent: '#dd0000',
  },
  DEZUVI: {
    brand: '#4a4947',
    onBrand: '#ffffff',
    primary: '#f6bc25',
    primaryHovered: '#f0b113',
    primaryPressed: '#e3a506',
    onPrimary: '#33322f',
    primarySoft: '#fff2d2',
    brandText: '#4a4947',
    link: '#1f5bba',
    accent: '#f6bc25',
  },
}

const neutrals = {
  /** Behind cards and lists. */
  background: '#f3f5f8',
  /** Cards, lists, fields, panels. */
  surface: '#ffffff',
  surfaceHovered: '#f7f9fb',
  surfacePressed: '#eceff3',
  /** Skeletons, tracks, disabled buttons. */
  sunken: '#e4e8ed',
  border: '#dde2e9',
  /** Outlines that tell where a control is: 3 to 1 against white. */
  borderStrong: '#848e9c',
  text: '#1b2530',
  textMuted: '#56616f',
  textDisabled: '#8a93a0',
  inverse: '#ffffff',
  /** Over the screen while a panel or a dialog is open. */
  scrim: 'rgba(15, 23, 32, 0.5)',
}

/** Meanings that look the same in every brand: words, quiet ground and outline, and a full ground for white words. */
const tones = {
  neutral: { text: '#46515e', soft: '#edf0f4', border: '#cfd6de', solid: '#56616f' },
  info: { text: '#0d5db8', soft: '#e8f2fd', border: '#b5d3f4', solid: '#0d5db8' },
  success: { text: '#17692c', soft: '#e7f5ea', border: '#aed9b8', solid: '#1c7c35' },
  warning: { text: '#8f4300', soft: '#fff3e2', border: '#f4cf9d', solid: '#b45309' },
  danger: { text: '#b3191f', soft: '#fdecec', border: '#f3bcbe', solid: '#c9242b' },
}

export type Tone = keyof typeof tones

const type = {
  /** One big figure or word on a screen: a price, a result. */
  display: { fontSize: 32, lineHeight: 40, fontWeight: '700', letterSpacing: -0.5 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: '700', letterSpacing: -0.3 },
  heading: { fontSize: 20, lineHeight: 28, fontWeight: '700', letterSpacing: -0.2 },
  subheading: { fontSize: 17, lineHeight: 24, fontWeight: '600' },
  body: { fontSize: 16, lineHeight: 24, fontWeight: '400' },
  bodyStrong: { fontSize: 16, lineHeight: 24, fontWeight: '600' },
  small: { fontSize: 14, lineHeight: 20, fontWeight: '400' },
  /** Names of fields, buttons of a row, column heads. */
  label: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
  caption: { fontSize: 12, lineHeight: 16, fontWeight: '400' },
  captionStrong: { fontSize: 12, lineHeight: 16, fontWeight: '600' },
} satisfies Record<string, TextStyle>

export type TypeName = keyof typeof type

/** Steps of a grid of 8 points, with a half step for what belongs together. */
const spacing = { xs: 4, sm: 8, md: 16, lg: 24, xl: 32, xxl: 48 }

const radii = { sm: 4, md: 8, lg: 12, xl: 20, round: 999 }

const shadows = {
  /** Cards. */
  low: { boxShadow: '0 1px 2px rgba(20, 32, 48, 0.06), 0 1px 4px rgba(20, 32, 48, 0.05)' },
  /** What floats over a screen: menus, sticky bars. */
  middle: { boxShadow: '0 2px 6px rgba(20, 32, 48, 0.08), 0 6px 20px rgba(20, 32, 48, 0.10)' },
  /** Dialogs and panels. */
  high: { boxShadow: '0 8px 24px rgba(20, 32, 48, 0.14), 0 24px 64px rgba(20, 32, 48, 0.20)' },
} satisfies Record<string, ViewStyle>

export function createTheme(brandCode: BrandCode) {
  const brandColors = brands[brandCode] ?? brands.QXVLUS
  return {
    colors: { ...neutrals, ...brandColors },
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

const { colors } = theme

/** The brand's values under the names that the route table and the older screens read. */
export const variables = {
  brandColor: colors.brand,
  accentColor: colors.accent,
  navStyles: {
    navBarTextColor: colors.onBrand,
    navBarButtonColor: colors.onBrand,
    navBarBackgroundColor: colors.brand,
    statusBarColor: colors.brand,
    toolBarColor: colors.brand,
    navigationBarColor: colors.brand,
  },
}
