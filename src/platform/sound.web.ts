import { Asset } from 'expo-asset'
import type { Sound, SoundOptions } from './sound'

export function openSound(source: number | string, { isLoop = false, onEnd, onFailure }: SoundOptions = {}): Sound {
  const media = new Audio(typeof source === 'string' ? source : Asset.fromModule(source).uri)
  media.loop = isLoop
  media.onended = () => onEnd?.()
  media.onerror = () => onFailure?.()
  return {
    play() {
      media.currentTime = 0
      // A page that nobody has touched yet may not sound; nor one that is stopped at once.
      media.play().catch(() => {})
    },
    stop: () => media.pause(),
    setVolume: (volume) => void (media.volume = volume),
    release() {
      Object.assign(media, { onended: null, onerror: null })
      media.pause()
      media.removeAttribute('src')
    },
  }
}
