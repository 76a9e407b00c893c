import { BRAND_CONFIG, type BrandCode } from '../site/buildSettings'
import names from './brandNames.json'

/** What people call the brand; without a code, the one that this build serves. */
export const brandName = (brand: BrandCode = BRAND_CONFIG.USER_DEFAULT_SITECODE) => names[brand]
