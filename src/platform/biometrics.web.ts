import type { BiometricMethod } from './biometrics'

/** A page is told nothing about the owner of its device. */
export const biometrics = {
  method: async (): Promise<BiometricMethod | null> => null,
  keep: (_key: string, _text: string, _reason: string): Promise<void> => Promise.reject(new Error('A browser has no key store')),
  read: async (_key: string, _reason: string): Promise<string | null> => null,
}
