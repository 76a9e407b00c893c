import { ScreenInSight } from '../ui/screenInSight'
import { Screen, type ScreenProps } from './Screen'
import { getScreen } from './screenRegistry'

interface RegisteredScreenProps extends ScreenProps {
  screenId: string
  passProps?: object
  /** Part of the screen can be seen. */
  inSight: boolean
}

/** Draws what is registered for a screen id and gives it its navigator. */
export class RegisteredScreen extends Screen<RegisteredScreenProps> {
  override componentDidMount() {
    this.navigator?.listen()
  }

  override render() {
    const { screenId, passProps, inSight } = this.props
    const { Frame } = getScreen(screenId)
    return (
      <ScreenInSight value={inSight}>
        <Frame testID={screenId} {...passProps} navigator={this.navigator} />
      </ScreenInSight>
    )
  }
}
