import type { TextKey } from '../../i18n/textKey'
export interface IntroSlide {
  key: 'welcome1' | 'welcome2' | 'welcome3' | 'welcome4'
  /** Translation keys. */
  title: TextKey
  text: TextKey
}

const SLIDES: IntroSlide[] = [
  { key: 'welcome1', title: 'global.globalAuctionNetwork', text: 'global.screen1Dek' },
  { key: 'welcome2', title: 'auctions.liveAuctions', text: 'global.screen2Dek' },
  { key: 'welcome3', title: 'global.watchlists', text: 'global.screen3Dek' },
  { key: 'welcome4', title: 'global.pushNotifications', text: 'global.screen4Dek' },
]

/** The global stack sends no push notifications. */
export const introSlides = (isGlobalStack?: boolean) => (isGlobalStack ? SLIDES.slice(0, 3) : SLIDES)

export type IntroAction = 'chooseRegion' | 'next' | 'allowNotifications' | 'finish'

/** What the main button of a slide does. Only one platform asks before it sends notifications. */
export function introAction(index: number, slides: readonly IntroSlide[], asksForPush: boolean): IntroAction {
  if (index === 0) return 'chooseRegion'
  if (index < slides.length - 1) return 'next'
  return asksForPush && slides[index].key === 'welcome4' ? 'allowNotifications' : 'finish'
}

/** Set when the introduction was left before a site was chosen: it never comes back then. */
const LEFT_WITHOUT_SITE = 'savingUser'

/** What is stored once the introduction of this version has been seen. */
export const introMarker = (appVersion?: string) => appVersion?.split(' ')[0] || LEFT_WITHOUT_SITE

export const showsIntro = (stored: string | null, appVersion?: string) =>
  stored !== LEFT_WITHOUT_SITE && stored !== introMarker(appVersion)
