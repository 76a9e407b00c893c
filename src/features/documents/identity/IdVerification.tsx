/*
 * Puts the identity check into a form page and leaves the screen on whatever result it ends with.
 * It passes no need, so the check begins with questions, and it offers no sign-out button.
 */
import type { ScreenProps } from '../../../shell/screenProperties'
import { FormPage } from '../../../ui/form/FormPage'
import { Text } from '../../../ui/Text'
import { IdentityCheck } from './IdentityCheck'
import type { IdentityFrameProps } from './IdentityFrame'

const IdentityPage = ({ title, children, foot }: IdentityFrameProps) => (
  <FormPage foot={foot}>
    <Text variant="title" heading={2}>
      {title}
    </Text>
    {children}
  </FormPage>
)

/** The proof of a member's identity as a screen of its own. */
export const IdVerification = ({ navigator }: ScreenProps<'ID_VERIFICATION'>) => (
  <IdentityCheck Frame={IdentityPage} onDone={() => navigator.pop()} />
)
