/*
 * Reads and installs the build settings on import, and throws at once when there are none.
 */
import { device } from '../platform/device'
import { readBuildSettings } from '../platform/readBuildSettings'
import { installBuildSettings, type BuildSettingValues } from '../site/buildSettings'

const values = readBuildSettings()
if (!values) throw new Error('The application has no build settings: see "Building for a phone" in the README')
installBuildSettings(values as BuildSettingValues, device.isTablet)
