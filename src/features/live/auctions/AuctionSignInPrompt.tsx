/*
 * Shows a sheet with two ways on for a guest, signing in and registering, and for some readers a
 * link to a guide. Both buttons run through one shared guard, which closes the sheet, records the
 * choice and then opens the next screen. The link stays outside that guard, so it leaves the sheet
 * open and can be pressed again.
 */
import { useRef } from 'react'
import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import type { Navigator } from '../../../shell/Navigator'
import { openRegistration } from '../../../shell/openRegistration'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'

interface AuctionSignInPromptProps {
  navigator: Navigator
  onClose: () => void
}

/** Live sales are for members: a guest signs in or becomes one. */
export function AuctionSignInPrompt({ navigator, onClose }: AuctionSignInPromptProps) {
  const dispatch = useAppDispatch()
  const site = useAppState(({ siteConfig }) => siteConfig)
  const links = useAppState(({ settings }) => settings.externalLinks) ?? {}
  const language = useAppState(({ settings }) => settings.userLanguageCode)
  const isPressed = useRef(false)
  // Both buttons share the one ref, so after a press on either, a second press on any of them does
  // nothing. A ref changes at once, while state would still hold the old value for a quick second
  // press.
  const once = (act: () => void) => () => {
    if (isPressed.current) return
    isPressed.current = true
    onClose()
    act()
  }
  // Becomes an address only if the site names a guide, the language is one of the two, and the
  // settings hold a link under that name. Otherwise it is falsy and no link is drawn.
  const guide = site.auctionGuide && ['en-US', 'en-CA'].includes(language ?? '') && links[site.auctionGuide]
  return (
    <Sheet title={i18n.translate('auction.loginModalHeader')} onClose={onClose}>
      <Text>{i18n.translate('auction.loginModalText')}</Text>
      {guide && (
        <Text variant="label" color="link" role="link" onPress={() => void openLink(guide)}>
          {i18n.translate('auction.loginModalJoinLinkText')}
        </Text>
      )}
      <BrandButton
        text={i18n.translate('global.signIn')}
        onSubmit={once(() => {
          dispatch(trackingActions.trackAuctionSignIn())
          navigator.push('SIGN_IN_2')
        })}
        testId="auctionSignIn"
      />
      <BrandButton
        kind="quiet"
        text={i18n.translate(site.isGlobalStack ? 'auction.loginModalButtonText' : 'sidebar.register')}
        onSubmit={once(() => {
          dispatch(trackingActions.trackAuctionRegister())
          openRegistration(navigator, { backScreen: 'AUCTIONS' })
        })}
        testId="auctionRegister"
      />
    </Sheet>
  )
}
