import { I18nManager } from 'react-native'
import { logFailure } from './logFailure'

/** All screens are drawn from left to right. The application speaks Arabic, for which an iPhone would mirror them. */
export function keepLeftToRight(): void {
  try {
    I18nManager.allowRTL(false)
  } catch (error) {
    logFailure('The layout may be mirrored', error)
  }
}
