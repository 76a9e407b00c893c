import { i18n } from '../../../i18n/i18n'
import { documentsFolder } from '../../../platform/documentsFolder'
import { openSound, type Sound, type SoundOptions } from '../../../platform/sound'
import { SOUND_FILES } from './soundFiles'
import type { SoundName } from './soundNames'

/** A sound of the pack that came with the language; what it lacks, or cannot play, is built in. */
export function openAuctionSound(name: SoundName, options: SoundOptions): Sound {
  const ownFile = documentsFolder.find(`${i18n.currentLanguage()}/${name}.mp3`)
  if (!ownFile) return openSound(SOUND_FILES[name], options)
  let isWanted = false
  let sound = openSound(ownFile, {
    ...options,
    onFailure() {
      sound.release()
      sound = openSound(SOUND_FILES[name], options)
      if (isWanted) sound.play()
    },
  })
  return {
    play() {
      isWanted = true
      sound.play()
    },
    stop() {
      isWanted = false
      sound.stop()
    },
    setVolume: (volume) => sound.setVolume(volume),
    release: () => sound.release(),
  }
}
