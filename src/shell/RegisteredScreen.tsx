import { Suspense, useEffect, type ReactNode } from 'react'
import { i18n } from '../i18n/i18n'
import { ErrorGuard } from '../ui/ErrorGuard'
import { ErrorState } from '../ui/ErrorState'
import { ScreenInSight } from '../ui/screenInSight'
import { navigation } from './navigation'
import { Screen, type ScreenProps } from './Screen'
import { WithScreenCode } from './screenRegistry'

interface RegisteredScreenProps extends ScreenProps {
  screenId: string
  passProps?: object
  /** The screen is the one on top. */
  visible: boolean
  /** Another screen on top may leave this one in sight. */
  inSight?: boolean
  /** Shown while the screen's code is loaded. */
  loading: ReactNode
}

/** Draws the component registered for a screen id and gives it its navigator. */
export class RegisteredScreen extends Screen<RegisteredScreenProps> {
  override render() {
    const { screenId, passProps, visible, inSight = visible, loading, navigatorEventID = '' } = this.props
    return (
      <ErrorGuard fallback={(retry) => <ScreenFailed onRetry={retry} />}>
        <Suspense fallback={loading}>
          <WithScreenCode screenId={screenId} loading={loading}>
            {(Component) => (
              <>
                <ScreenInSight value={inSight}>
                  <Component testID={screenId} {...passProps} navigator={this.navigator} />
                </ScreenInSight>
                <Appearance channel={navigatorEventID} visible={visible} />
              </>
            )}
          </WithScreenCode>
        </Suspense>
      </ErrorGuard>
    )
  }
}

/** In a browser the code of a screen comes over the network when the screen first opens. */
const ScreenFailed = ({ onRetry }: { onRetry: () => void }) => (
  <ErrorState
    title={i18n.translate('global.screenFailed')}
    text={i18n.translate('global.checkConnection')}
    onRetry={onRetry}
    style={{ flex: 1 }}
  />
)

/** Stands beside the component, so that its events come when the component is there to hear them. */
function Appearance({ channel, visible }: { channel: string; visible: boolean }) {
  useEffect(() => {
    if (!visible) return
    navigation.sendEvent(channel, { type: 'ScreenChangedEvent', id: 'didAppear' })
    return () => navigation.sendEvent(channel, { type: 'ScreenChangedEvent', id: 'didDisappear' })
  }, [channel, visible])
  return null
}
