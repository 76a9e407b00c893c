/*
 * Lists the contact entries of the current site and opens the chosen one. Inside a list-and-detail
 * pane, recognized by `selectRow` being passed, a choice fills the pane beside the list; otherwise
 * it pushes a screen of its own.
 */
import { useEffect, useEffectEvent } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { ScreenProps } from '../../../shell/screenProperties'
import type { ListPaneProps } from '../../../shell/withListDetailPane'
import { useAppState } from '../../../state/appStateStore'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { LineItem } from '../../../ui/LineItem'
import { PaneMenu } from '../../../ui/PaneMenu'
import { CONTACT_US_ENTRIES, type ContactEntry } from './contactEntries'

/** Everybody who helps the members of this site. A tablet shows the first one at once. */
export function ContactUs({ navigator, selectedIndex, selectRow }: ScreenProps<'CONTACTUS'> & Partial<ListPaneProps>) {
  // A site without a code, or without entries, gets an empty list.
  const entries = useAppState(({ siteConfig }) => CONTACT_US_ENTRIES[siteConfig.siteCode ?? '']) ?? []

  // The title's text key doubles as the row's id, so titles must be unique within a site.
  function open(entry: ContactEntry) {
    if (selectRow) selectRow(entry.title, { id: entry.title, entry })
    else navigator.push('CONTACTUS_SUBPAGE', { entry }, { title: i18n.translate(entry.title) })
  }
  // An effect event, so the effect can run once on mount without listing `open` and the entries as
  // dependencies. Later renders therefore do not throw the member back to the first entry.
  const openFirst = useEffectEvent(() => selectRow && entries[0] && open(entries[0]))
  useEffect(() => void openFirst(), [])

  const rows = entries.map((entry) => (
    <LineItem
      key={entry.title}
      text={i18n.translate(entry.title)}
      chosen={selectRow && entry.title === selectedIndex}
      endIcon="chevron-right"
      onPress={() => open(entry)}
      testId={entry.title}
    />
  ))
  if (selectRow) return <PaneMenu testId="contactUs">{rows}</PaneMenu>
  return (
    <FormPage testId="contactUs">
      <Card lines>{rows}</Card>
    </FormPage>
  )
}
