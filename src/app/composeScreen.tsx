import type { ComponentType } from 'react'
import { AccountPrompts } from '../features/account/AccountPrompts'
import { ScreenLayout } from '../shell/ScreenLayout'
import { getScreenList, type Panes, type ScreenComponent, type ScreenRegistration } from '../shell/screenList'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { withListDetailPane } from '../shell/withListDetailPane'
import { withLiveAuctionPanes } from '../shell/withLiveAuctionPanes'
import { withSwitchableDetailPane } from '../shell/withSwitchableDetailPane'
import { isTablet } from '../site/buildSettings'

type LoadComponent = (name: ScreenComponent) => Promise<ComponentType<any>>

async function composePanes(component: ScreenComponent, panes: Panes<ScreenComponent>, load: LoadComponent) {
  const loadAll = (...names: ScreenComponent[]) => Promise.all(names.map(load))
  switch (panes.kind) {
    case 'listDetail': {
      const [list, detail] = await loadAll(component, panes.detail)
      return withListDetailPane(list, detail)
    }
    case 'switchable': {
      const [master, ...pages] = await loadAll(panes.master, ...panes.pages)
      return withSwitchableDetailPane(master, pages)
    }
    case 'liveAuction': {
      const [remainingLots, liveAuction, lotDetails] = await loadAll(panes.remainingLots, component, panes.lotDetails)
      return withLiveAuctionPanes(remainingLots, liveAuction, lotDetails)
    }
  }
}

async function loadScreen(registration: ScreenRegistration, load: LoadComponent) {
  const { component, panes } = registration
  const Component: ComponentType<any> = panes && isTablet() ? await composePanes(component, panes, load) : await load(component)
  return { ...registration, Component }
}

/** Builds a screen out of its components, its tablet panes and the layout. */
export async function composeScreen(registration: ScreenRegistration, load: LoadComponent): Promise<ComponentType<any>> {
  const main = await loadScreen(registration, load)
  if (main.isPlain) return main.Component
  const paired = main.pair && getScreenList().find(({ route }) => route === main.pair)
  const pair = paired && (await loadScreen(paired, load))
  return (props: ScreenComponentProps) => <ScreenLayout main={main} pair={pair} Prompts={AccountPrompts} screenProps={props} />
}
