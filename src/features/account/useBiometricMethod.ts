import { useEffect, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { biometrics, type BiometricMethod } from '../../platform/biometrics'

/** How the device can recognise its owner: undefined until it has answered, null when it cannot. */
export function useBiometricMethod(): BiometricMethod | null | undefined {
  const [method, setMethod] = useState<BiometricMethod | null>()
  useEffect(() => {
    biometrics.method().then(setMethod, () => setMethod(null))
  }, [])
  return method
}

export const nameOfMethod = (method: BiometricMethod) => (method === 'fingerprint' ? i18n.translate('fingerprint') : method)

/** A text of the string tables about the device's own way, such as "Use your FaceID to log in?". */
export const translateFor = (method: BiometricMethod, key: TextKey) =>
  i18n.translate(key).replaceAll('#{biometrics}', nameOfMethod(method))
