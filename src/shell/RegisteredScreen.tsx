import { Suspense, useEffect, type ReactNode } from 'react'
import { ScreenOnTop } from '../ui/screenOnTop'
import { navigation } from './navigation'
import { Screen, type ScreenProps } from './Screen'
import { getScreen } from './screenRegistry'

interface RegisteredScreenProps extends ScreenProps {
  screenId: string
  passProps?: object
  visible: boolean
  /** Shown while the screen's code is loaded. */
  loading: ReactNode
}

/** Draws the component registered for a screen id and gives it its navigator. */
export class RegisteredScreen extends Screen<RegisteredScreenProps> {
  override render() {
    const { screenId, passProps, visible, loading, navigatorEventID = '' } = this.props
    const Component = getScreen(screenId)
    return (
      <Suspense fallback={loading}>
        <ScreenOnTop value={visible}>
          <Component testID={screenId} {...passProps} navigator={this.navigator} />
        </ScreenOnTop>
        <Appearance channel={navigatorEventID} visible={visible} />
      </Suspense>
    )
  }
}

/** Stands beside the component, so that its events come when the component is there to hear them. */
function Appearance({ channel, visible }: { channel: string; visible: boolean }) {
  useEffect(() => {
    if (!visible) return
    navigation.sendEvent(channel, { type: 'ScreenChangedEvent', id: 'didAppear' })
    return () => navigation.sendEvent(channel, { type: 'ScreenChangedEvent', id: 'didDisappear' })
  }, [channel, visible])
  return null
}
