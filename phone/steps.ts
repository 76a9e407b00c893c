import { Platform, StyleSheet } from 'react-native'
import type { TestInstance } from 'test-renderer'
import { NEXT_YEAR } from '../sandbox/data/clock'
import { PASSWORD } from '../sandbox/data/members'
import { emit } from './device/device'

type Library = typeof import('@testing-library/react-native/pure')
type Name = string | RegExp

/** Each start of the application has modules of its own, this library among them. */
export const library = (): Library => require('@testing-library/react-native/pure')

function isHidden({ props: drawn }: TestInstance): boolean {
  // An animation writes past the component.
  const props = { ...drawn, ...drawn.jestAnimatedProps?.value }
  const style = { ...StyleSheet.flatten(drawn.style), ...drawn.jestAnimatedStyle?.value }
  const { 'aria-hidden': ariaHidden, accessibilityElementsHidden, importantForAccessibility } = props
  return ariaHidden || accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants' || style.display === 'none'
}

/** What lies under a dialog, or on a screen that another one covers, is out of sight. */
const isInSight = (element: TestInstance | null): boolean => !element || (!isHidden(element) && isInSight(element.parent))

const allInSight = (fits: (element: TestInstance) => boolean) => library().screen.container.queryAll(fits).filter(isInSight)

/** In place of the whole tree. */
function readScreen(): string {
  const ownText = ({ children }: TestInstance) => children.filter((part) => typeof part === 'string').join('')
  return allInSight(({ type, props }) => type === 'Text' || props.testID)
    .map((each) => (each.type === 'Text' ? ownText(each) : `[${each.props.testID}]`))
    .join(' ')
}

/** Waits for the one that is in sight; a failure points to the line of the test. */
function find(what: Name, search: (screen: Library['screen']) => TestInstance[]): Promise<TestInstance> {
  const { screen, waitFor } = library()
  const [, ...callers] = new Error().stack!.split('\n').filter((line) => !line.includes(__filename))
  let count = 0
  const look = () => {
    const found = search(screen).filter(isInSight)
    count = found.length
    if (count !== 1) throw new Error()
    return found[0]
  }
  const onTimeout = (error: Error) => {
    error.stack = [`${count} in sight of: ${what}`, '', `In sight: ${readScreen()}`, ...callers].join('\n')
    return error
  }
  return waitFor(look, { onTimeout })
}

const withHidden = { includeHiddenElements: true }
export const button = (name: Name) => find(name, (screen) => screen.queryAllByRole('button', { name, ...withHidden }))
export const text = (shown: Name) => find(shown, (screen) => screen.queryAllByText(shown, withHidden))
export const control = (testId: Name) => find(testId, (screen) => screen.queryAllByTestId(testId, withHidden))

/** The system draws the bar of a screen, so its title is no text of the application. */
export const title = (shown: string) =>
  library().waitFor(() => {
    const titles = allInSight(({ type }) => type === 'RNSScreenStackHeaderConfig').map(({ props }) => props.title)
    if (!titles.includes(shown)) throw new Error(`No screen in sight is called "${shown}", but ${titles.join(', ')}`)
  })

function isOutOfReach(element: TestInstance | null): boolean {
  if (!element) return false
  const { style, pointerEvents = StyleSheet.flatten(style)?.pointerEvents, accessibilityState } = element.props
  return pointerEvents === 'none' || accessibilityState?.disabled || isOutOfReach(element.parent)
}

/** Waits, as a person does, until the control can be pressed. */
async function inReach(found: Promise<TestInstance>): Promise<TestInstance> {
  const element = await found
  await library().waitFor(() => {
    if (isOutOfReach(element)) throw new Error('The control does not answer')
  })
  return element
}

export const press = async (found: Promise<TestInstance>) => library().userEvent.press(await inReach(found))

export async function type(found: Promise<TestInstance>, words: string, options?: { submitEditing: boolean }) {
  const field = await inReach(found)
  await library().userEvent.clear(field)
  await library().userEvent.type(field, words, options)
}

export async function typeCard(nameOnCard = 'Nora Lind') {
  const card = { cardNumber: '4242424242424242', cardExpiry: `12${NEXT_YEAR.slice(-2)}`, cardCode: '739', nameOnCard }
  for (const [field, answer] of Object.entries(card)) await type(control(field), answer)
}

/** By the key of a phone that has one, elsewhere by the system's own button or a swipe: then the screen is gone already. */
export async function goBack() {
  const { act, fireEvent } = library()
  if (Platform.OS === 'android') return act(async () => emit('hardwareBackPress'))
  // A modal is a stack of its own: with its only screen the whole of it goes.
  const isUncovering = ({ parent }: TestInstance) => parent!.children.length > 1
  const top = allInSight(({ type }) => /^RNS(Modal)?Screen$/.test(type)).findLast(isUncovering)
  await fireEvent(top!, 'dismissed', { nativeEvent: { dismissCount: 1 } })
}

/** From another application, or the phone's settings. */
export function returnToApplication() {
  for (const app_state of ['background', 'active']) emit('appStateDidChange', { app_state })
}

export const webPage = () => find('a web page', ({ container }) => container.queryAll(({ type }) => type === 'RNCWebView'))

/** What a screen reader was told in this run. */
export const announcements = (): string[] =>
  require('react-native').AccessibilityInfo.announceForAccessibilityWithOptions.mock.calls.map(([words]: [string]) => words)

/** A page inside the application wants to go somewhere. */
export const webPageAsks = async (address: string) =>
  library().fireEvent(await webPage(), 'shouldStartLoadWithRequest', { nativeEvent: { url: address, lockIdentifier: 1 } })

/** Through the introduction of a first start to the home screen. */
export async function chooseRegion(region?: string) {
  await press(button(/^Skip all and view App/))
  if (region) {
    await press(control('vehicleRegion'))
    await press(text(region))
  }
  await press(control('applyRegion'))
}

/** From the home screen and back to it. */
export async function signIn(user = 'anna') {
  await press(control('signin'))
  await type(control('usernameField'), user)
  await type(control('passwordField'), PASSWORD)
  await press(control('signInSubmit'))
  // A question may lie over it by then.
  await library().screen.findByTestId('signout', withHidden)
}

/** Looks a lot up from the home screen, and stays on its page. */
export async function bidOn(lotNumber: number, amount: number) {
  await press(control('dashboardSearchBar'))
  await type(control('searchBarAutoComplete'), String(lotNumber), { submitEditing: true })
  await press(control('bidBarButton'))
  const maximum = library().within(await control('maxBidViewContainer'))
  await type(maximum.findByTestId('bidTextInputBox'), String(amount))
  await press(control('maxBidButton'))
  await press(control('confirmCommitment'))
  await text(/^You have successfully placed your bid/)
  await press(control('closeOutcome'))
  await text('Winning')
}
