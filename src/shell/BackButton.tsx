import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import { BarButton } from './BarButton'
import { navigation } from './navigation'

/** Does what the back key of a phone and the back button of a browser do. */
export const BackButton = ({ leavesSheet }: { leavesSheet?: boolean }) => (
  <BarButton
    id="backPress"
    title={i18n.translate(leavesSheet ? 'global.close' : 'global.backButton')}
    icon={leavesSheet ? 'close' : device.platformName === 'ios' ? 'chevron-left' : 'arrow-left'}
    onPress={navigation.goBack}
  />
)
