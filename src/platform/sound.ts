import { createAudioPlayer } from 'expo-audio'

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

/** A file of the application (`require`), or the address of another one. */
export function openSound(source: number | string, { isLoop = false, onEnd, onFailure }: SoundOptions = {}): Sound {
  const player = createAudioPlayer(source)
  player.loop = isLoop
  const listening = player.addListener('playbackStatusUpdate', (status) => {
    if (status.didJustFinish) onEnd?.()
    if (status.error) onFailure?.()
  })
  return {
    play() {
      player.seekTo(0).catch(() => {})
      player.play()
    },
    stop: () => player.pause(),
    setVolume: (volume) => void (player.volume = volume),
    release() {
      listening.remove()
      player.remove()
    },
  }
}
