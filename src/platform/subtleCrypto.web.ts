/*
 * Gives the browser's built-in encryption the type of the native module.
 */
import type { subtle as native } from './subtleCrypto'

export const subtle = crypto.subtle as unknown as typeof native
