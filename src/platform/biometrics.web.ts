import type { BiometricMethod } from './biometrics'

/** A page is told nothing about the owner of its device. */
export const biometrics = {
  method: async (): Promise<BiometricMethod | null> => null,
  authenticate: async (_reason: string): Promise<boolean> => false,
}
