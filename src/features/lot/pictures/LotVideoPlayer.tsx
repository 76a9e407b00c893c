import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { Navigator } from '../../../shell/Navigator'
import { PictureButton } from './PictureButton'

interface LotVideoPlayerProps {
  source: string
  /** The reader has turned to a picture: the sound of the video stops too, and no key finds its controls. */
  isAside: boolean
  navigator: Navigator
  style?: StyleProp<ViewStyle>
}

/** The lot's video among its pictures. On the whole screen it goes on where it was. */
export function LotVideoPlayer({ source, isAside, navigator, style }: LotVideoPlayerProps) {
  const player = useVideoPlayer(source, (video) => {
    video.loop = true
  })
  useEffect(() => {
    if (isAside) player.pause()
  }, [player, isAside])
  const openFullScreen = () => {
    player.pause()
    navigator.push('VIDEO_FULLSCREEN', { source, currentTime: player.currentTime })
  }
  return (
    <View style={style} testID="lotVideo">
      <VideoView player={player} contentFit="contain" nativeControls={!isAside} fullscreenOptions={{ enable: false }} style={styles.video} />
      {!isAside && (
        <View style={styles.fullScreen}>
          <PictureButton
            icon="fullscreen"
            label={i18n.translate('global.fullscreen')}
            onPress={openFullScreen}
            testId="videoFullScreen"
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  video: { flex: 1 },
  fullScreen: { position: 'absolute', top: 8, right: 8 },
})
