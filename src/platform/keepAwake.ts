import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'

/** Keeps the screen on until what it gives is called. Browsers may refuse. */
export function keepAwake(reason: string): () => void {
  const asked = activateKeepAwakeAsync(reason).then(() => true, () => false)
  return () => void asked.then((isAwake) => (isAwake ? deactivateKeepAwake(reason) : undefined)).catch(() => {})
}
