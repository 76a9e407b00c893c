import { Component } from 'react'
import { Navigator } from './Navigator'

export interface ScreenProps {
  navigatorID?: string
  navigatorEventID?: string
  screenInstanceID?: string
}

/** Base of every registered screen: owns the screen's navigator for as long as the screen is open. */
export class Screen<Props extends ScreenProps = ScreenProps> extends Component<Props> {
  navigator?: Navigator

  constructor(props: Props) {
    super(props)
    const { navigatorID, navigatorEventID = '', screenInstanceID = '' } = props
    if (navigatorID) this.navigator = new Navigator(navigatorID, navigatorEventID, screenInstanceID)
  }

  override componentWillUnmount() {
    this.navigator?.cleanup()
    this.navigator = undefined
  }
}
