/*
 * Gathers the colours of the map; land follows the theme.
 */
import { theme } from '../theme'

const { colors } = theme

export const mapColors = { water: '#dbe6f0', land: colors.surfaceHovered, coast: '#bccbd9', country: '#a3b2c2', state: '#d8dee7', place: '#8595a6' }
