import { i18n } from '../../../i18n/i18n'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { LineItem } from '../../../ui/LineItem'
import { CONTACT_US_ENTRIES } from './contactEntries'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    CONTACTUS: {}
  }
}

/** Everybody who helps the members of this site. */
export function ContactUs({ navigator }: ScreenProps<'CONTACTUS'>) {
  const entries = useAppState(({ siteConfig }) => CONTACT_US_ENTRIES[siteConfig.siteCode ?? '']) ?? []
  return (
    <FormPage testId="contactUs">
      <Card lines>
        {entries.map((entry) => {
          const title = i18n.translate(entry.title)
          return <LineItem key={entry.title} text={title} onPress={() => navigator.push('CONTACTUS_SUBPAGE', { entry }, { title })} testId={entry.title} />
        })}
      </Card>
    </FormPage>
  )
}
