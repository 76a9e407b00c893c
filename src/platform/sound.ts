import { createAudioPlayer, setAudioModeAsync } from 'expo-audio'
import { device } from './device'
import { logFailure } from './logFailure'

export interface Sound {
  /** From the beginning. */
  play(): void
  stop(): void
  /** From 0 to 1. */
  setVolume(volume: number): void
  /** Frees its memory; nothing can be heard of it afterwards. */
  release(): void
}

export interface SoundOptions {
  /** Begins anew each time it ends. */
  isLoop?: boolean
  onEnd?: () => void
  /** The file is damaged or missing. */
  onFailure?: () => void
}

/**
 * On iPhones a call, music and the application are heard side by side. Android does that by itself: there the same request
 * would silence every phone that vibrates.
 */
const mixWithOthers = (): Promise<void> =>
  device.platformName === 'ios'
    ? setAudioModeAsync({ interruptionMode: 'mixWithOthers' }).catch((error) => logFailure('Sounds interrupt others', error))
    : Promise.resolve()

/** A file of the application (`require`), or the address of another one. */
export function openSound(source: number | string, { isLoop = false, onEnd, onFailure }: SoundOptions = {}): Sound {
  const player = createAudioPlayer(source)
  player.loop = isLoop
  const listening = player.addListener('playbackStatusUpdate', (status) => {
    if (status.didJustFinish) onEnd?.()
    if (status.error) onFailure?.()
  })
  let isWanted = false
  // Asked anew by each sound: a video that was watched meanwhile has left the phone sounding even where it is set to be silent.
  let mixing: Promise<void> | undefined
  function begin() {
    if (!isWanted) return
    player.seekTo(0).catch(() => {})
    try {
      player.play()
    } catch (error) {
      // A call may have the sound to itself.
      logFailure('A sound could not be played', error)
    }
  }
  return {
    play() {
      isWanted = true
      mixing ??= mixWithOthers()
      void mixing.then(begin)
    },
    stop() {
      isWanted = false
      player.pause()
    },
    setVolume: (volume) => void (player.volume = volume),
    release() {
      isWanted = false
      listening.remove()
      player.remove()
    },
  }
}
