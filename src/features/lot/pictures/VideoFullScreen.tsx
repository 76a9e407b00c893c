/*
 * Plays a lot's video on the whole screen with a player of its own. The place reached in the small
 * player arrives as seconds, and playback starts from there once the video is ready. The close
 * button pops the screen.
 */
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../../i18n/i18n'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useOrientation } from '../../../shell/useOrientation'
import { PictureButton } from './PictureButton'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    VIDEO_FULLSCREEN: VideoOpening
  }
}

interface VideoOpening {
  source: string
  /** Seconds from the start. */
  currentTime?: number
}

export function VideoFullScreen({ source, currentTime = 0, navigator }: ScreenProps<'VIDEO_FULLSCREEN'>) {
  const { top, left } = useSafeAreaInsets()
  const player = useVideoPlayer(source, (video) => {
    video.loop = true
  })
  useEffect(() => {
    // A seek has to wait until the source is loaded. The listener removes itself first, because
    // the status can become ready again after buffering and would then skip ahead once more.
    // seekBy is relative: from 0, a currentTime of 42 leads to second 42.
    const loading = player.addListener('statusChange', ({ status }) => {
      if (status !== 'readyToPlay') return
      loading.remove()
      player.seekBy(currentTime)
      player.play()
    })
    // Covers leaving before the video was ever ready.
    return () => loading.remove()
  }, [player, currentTime])
  useOrientation('any')
  return (
    <View style={styles.screen}>
      <VideoView player={player} contentFit="contain" nativeControls fullscreenOptions={{ enable: false }} style={styles.video} />
      <View style={[styles.close, { top: top + 8, left: left + 8 }]}>
        <PictureButton icon="close" label={i18n.translate('global.close')} onPress={() => navigator.pop()} testId="closeVideo" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  video: { flex: 1 },
  close: { position: 'absolute' },
})
