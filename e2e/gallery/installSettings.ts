/*
 * Installs the test settings as soon as it is imported, with the brand put over theirs and QXVLUS
 * as default.
 */
import { testSettings } from '../../scripts/vitestSetup'
import { device } from '../../src/platform/device'
import { installBuildSettings, type BrandCode } from '../../src/site/buildSettings'

/** The page's address chooses the brand: `?brand=WRKHUS`. */
const brand = new URLSearchParams(window.location.search).get('brand') ?? 'QXVLUS'
installBuildSettings({ ...testSettings, brandForApp: brand as BrandCode }, device.isTablet)
