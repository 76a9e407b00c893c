/*
 * Shows one contact entry in full: phone numbers, fax, address, website, mail, hours, services and
 * locations, each only if the entry has it. The entry is turned into a list of line descriptions,
 * in which absent details are falsy and get skipped, and the rest become rows that may call, write
 * or open a page. Hours are split at each comma and space, translated part by part, and times such
 * as "8:00 am" are then rewritten by `yardTime`. Where the entry gives quotes, a button leads on
 * to the quote form.
 */
import { useEffect, useState, type ComponentProps } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { yardTime } from '../../../i18n/yardTimes'
import { communicationUtils } from '../../../platform/communicationUtils'
import { composeMail } from '../../../platform/composeMail'
import { openLink } from '../../../platform/openLink'
import { readUserAgent } from '../../../platform/readUserAgent'
import type { ScreenProps } from '../../../shell/screenProperties'
import { useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { FormPage } from '../../../ui/form/FormPage'
import { LineItem } from '../../../ui/LineItem'
import { Text } from '../../../ui/Text'
import type { ContactEntry, ContactLocation, ContactService } from './contactEntries'
import { feedbackMail } from './feedbackMail'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    /**
     * The whole entry travels with the navigation, so this screen does not look it up again.
     */
    CONTACTUS_SUBPAGE: { entry: ContactEntry }
  }
}

/**
 * Taken from the component itself, so the descriptions follow any change to its properties.
 */
type Line = ComponentProps<typeof LineItem>

const { translate, trServiceData } = i18n

/** Days are words of the language; times are written as it writes them. */
const hours = (text: string) =>
  i18n.inSequence(text.split(', ').map((part) => trServiceData(part).replace(/\d\d?:\d\d [ap]m/g, (time) => yardTime(time.toUpperCase()))))

/**
 * Accepts a contact entry as well as one of its services, since the type leaves out the two fields
 * that only matter elsewhere.
 */
function phoneLines(phones: Omit<ContactService, 'name' | 'description'>): Line[] {
  const { memberPhone, memberPhoneDescription, memberPhoneIntl, memberPhoneDescriptionIntl } = phones
  // A list of one or none, so a missing number disappears when spread. `trim` removes the space
  // left behind when there is no charge to mention.
  const line = (label: TextKey, number?: string, charge = ''): Line[] =>
    number ? [{ icon: 'phone', text: number, note: `${translate(label)} ${trServiceData(charge)}`.trim(), onPress: () => communicationUtils.phonecall(number) }] : []
  return [
    ...line('locationDetails.rowTitle.phone', memberPhone, memberPhoneDescription),
    ...line('locationDetails.rowTitle.phoneIntl', memberPhoneIntl, memberPhoneDescriptionIntl),
  ]
}

/** One of those who help, with every way to reach them. */
export function SubPage({ navigator, entry, isTablet }: ScreenProps<'CONTACTUS_SUBPAGE'> & { isTablet?: boolean }) {
  const links = useAppState(({ settings }) => settings.externalLinks)
  // Undefined unless the user is authenticated, even if a member id is still in the state.
  const memberId = useAppState(({ auth }) => (auth.user?.isAuthenticated ? auth.user.memberId : undefined))
  const appVersion = useAppState(({ siteConfig }) => siteConfig.appVersion)
  const userAgent = useUserAgent()

  // Services and locations default to empty lists, so the page can map over them without checking.
  const { website, linkKey, memberTime, memberContent, services = [], locations = [] } = entry
  // The entry's own website comes first and is stored without its scheme, hence the prefix.
  // Otherwise the link is looked up by key; as long as the external links are not there, the
  // result is falsy and the row is missing.
  const page = website ? `https://${website}` : linkKey && links?.[linkKey]
  // In Finnish the local address is used if the entry has one; every other case falls back to the
  // general one, which may itself be missing.
  const mail = i18n.currentLanguage() === 'fi' && entry.localMemberMail ? entry.localMemberMail : entry.memberMail

  // Subject and body are prepared at each render, so a mail started after the user agent has been
  // read includes it in what `feedbackMail` is given.
  function mailLine(label: TextKey, address?: string): Line | undefined {
    if (!address) return undefined
    const { subject, body } = feedbackMail({ memberId, userAgent, appVersion })
    return { icon: 'mail', text: address, note: translate(label), onPress: () => void composeMail(address, subject, body) }
  }

  const sellYourCar = translate('global.requestQuote')
  // Passes on the address chosen above, so a quote goes to the same place as other mail. Without
  // an address it does nothing, and the button is not drawn either.
  const requestQuote = () => mail && navigator.push('REQUESTQUOTE', { mail, phone: entry.memberPhone }, { title: sellYourCar })

  // The order here is the order on the page. The note serves as the key of the row, so no two
  // lines should end up with the same note; that is why the second mail address has a label of its
  // own.
  const lines: (Line | false | '' | undefined)[] = [
    ...phoneLines(entry),
    entry.memberFax && { icon: 'document', text: entry.memberFax, note: translate('locationDetails.rowTitle.fax') },
    entry.address && { icon: 'map-marker', text: entry.address, note: translate('locationDetails.rowTitle.address') },
    page && { icon: 'globe', text: website ?? i18n.translateIfKnown(`contact.${linkKey}`), note: translate('global.website'), endIcon: 'open', onPress: () => void openLink(page) },
    mailLine('registration.email', mail),
    mailLine('accountInfo.arbitrationEmail', entry.memberMail2),
    memberTime && { icon: 'clock', text: hours(memberTime), note: translate('locationDetails.header.hours') },
  ]
  return (
    <FormPage testId="contactSubPage">
      {isTablet && (
        <Text variant="title" heading={1}>
          {translate(entry.title)}
        </Text>
      )}
      {entry.memberDescription && <Text>{trServiceData(entry.memberDescription)}</Text>}
      <Card lines>{lines.map((line) => line && <LineItem key={line.note} {...line} />)}</Card>
      {memberContent && (
        <Card title={translate('contact.memberLicensing')}>
          <Text variant="small">{translate(memberContent)}</Text>
        </Card>
      )}
      {services.map((service) => (
        <Card key={service.name} lines title={trServiceData(service.name)}>
          <LineItem text={trServiceData(service.description)} />
          {phoneLines(service).map((line) => (
            <LineItem key={line.note} {...line} />
          ))}
        </Card>
      ))}
      {locations.map((location) => (
        <LocationCard key={location.name} location={location} note={entry.locationDescription} />
      ))}
      {entry.givesQuotes && mail && <BrandButton text={sellYourCar} onSubmit={requestQuote} testId="requestQuote" />}
    </FormPage>
  )
}

/**
 * The location's own `locationDescription` only decides whether a note appears; the words shown
 * are those of the entry, passed in as `note`.
 */
const LocationCard = ({ location, note }: { location: ContactLocation; note?: string }) => (
  <Card lines title={location.name}>
    <LineItem icon="map-marker" text={location.address} />
    <LineItem icon="clock" text={hours(location.memberTime)} note={location.locationDescription && note ? trServiceData(note) : undefined} />
  </Card>
)

/**
 * Empty until the platform has answered, and it stays empty if reading fails, so the page never
 * waits for it. `void` keeps the promise from being returned to React as a cleanup function.
 */
function useUserAgent(): string {
  const [userAgent, setUserAgent] = useState('')
  useEffect(() => void readUserAgent().then(setUserAgent, () => {}), [])
  return userAgent
}
