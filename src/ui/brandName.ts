import { BRAND_CONFIG, type BrandCode } from '../site/buildSettings'

const NAMES: Record<BrandCode, string> = { QXVLUS: 'Qarvel', WRKHUS: 'Wreckhaven', DEZUVI: 'Vyrda' }

/** What people call the brand; without a code, the one that this build serves. */
export const brandName = (brand: BrandCode = BRAND_CONFIG.USER_DEFAULT_SITECODE) => NAMES[brand]
