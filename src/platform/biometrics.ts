import { authenticateAsync, AuthenticationType, isEnrolledAsync, supportedAuthenticationTypesAsync } from 'expo-local-authentication'
import { device } from './device'

/** One platform names what it checks; the other shows every kind as a fingerprint. */
export type BiometricMethod = 'FaceID' | 'TouchID' | 'fingerprint'

export const biometrics = {
  /** How the device recognises its owner; null when it cannot, or has not been taught to. */
  async method(): Promise<BiometricMethod | null> {
    if (!(await isEnrolledAsync())) return null
    if (device.platformName !== 'ios') return 'fingerprint'
    const kinds = await supportedAuthenticationTypesAsync()
    return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID'
  },

  /** Asks the owner to prove who they are; the device's passcode will do too. */
  authenticate: async (reason: string): Promise<boolean> => (await authenticateAsync({ promptMessage: reason })).success,
}
