/*
 * Builds the two halves of a screen: the content, loaded on demand, and the frame, ready at once.
 * On a tablet, content with panes is put together from several components; elsewhere the screen's
 * own component is loaded alone. The frame is either a bare members' check or the full layout with
 * its account prompts and an optional paired screen.
 */
import type { ComponentType } from 'react'
import { AccountPrompts } from '../features/account/AccountPrompts'
import { MembersOnly } from '../shell/MembersOnly'
import { ScreenContent } from '../shell/ScreenContent'
import { ScreenLayout } from '../shell/ScreenLayout'
import type { Panes, ScreenComponent } from '../shell/routes'
import { getScreenList, type ScreenRegistration } from '../shell/screenList'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { withListDetailPane } from '../shell/withListDetailPane'
import { withSwitchableDetailPane } from '../shell/withSwitchableDetailPane'
import { isTablet } from '../site/buildSettings'

type LoadComponent = (name: ScreenComponent) => Promise<ComponentType<any>>

/** A page beside a master that everybody may see can still be a member's own. */
function asPage(name: ScreenComponent, Page: ComponentType<any>): ComponentType<any> {
  // The first screen in the list with this component decides; a component that no screen lists is
  // returned unwrapped.
  const forMember = getScreenList().find(({ component }) => component === name)?.forMember
  if (!forMember) return Page
  return (props) => (
    <MembersOnly screen={{ forMember }} navigator={props.navigator}>
      <Page {...props} />
    </MembersOnly>
  )
}

async function composePanes(component: ScreenComponent, panes: Panes<ScreenComponent>, load: LoadComponent) {
  // Loads run side by side and keep the order of the names; one failure fails the whole screen.
  const loadAll = (...names: ScreenComponent[]) => Promise.all(names.map(load))
  switch (panes.kind) {
    case 'listDetail': {
      const [list, detail] = await loadAll(component, panes.detail)
      return withListDetailPane(list, detail, panes.detailStays)
    }
    case 'switchable': {
      // The master comes from the panes, not from the screen's own component. With two pages three
      // components load, and results 1 and 2 become pages 0 and 1, matching `panes.pages`.
      const [master, ...pages] = await loadAll(panes.master, ...panes.pages)
      return withSwitchableDetailPane(master, pages.map((Page, index) => asPage(panes.pages[index], Page)))
    }
  }
}

/** Loads a screen's component, on a tablet with its panes. */
export const composeContent = ({ component, panes }: ScreenRegistration, load: LoadComponent): Promise<ComponentType<any>> =>
  panes && isTablet() ? composePanes(component, panes, load) : load(component)

/** What surrounds a screen. It is there before the screen's own code, so that there is always a way back. */
export function composeFrame(main: ScreenRegistration): ComponentType<ScreenComponentProps> {
  const { screenId, isPlain } = main
  if (isPlain) {
    return (props) => (
      <MembersOnly screen={main} navigator={props.navigator}>
        <ScreenContent screenId={screenId} {...props} />
      </MembersOnly>
    )
  }
  // Looked up once per frame, so another pair shows only after the frame is composed anew.
  const pair = main.pair && getScreenList().find(({ route }) => route === main.pair)
  return (props) => <ScreenLayout main={main} pair={pair || undefined} Prompts={AccountPrompts} screenProps={props} />
}
