import type { ComponentType } from 'react'
import type { ScreenComponentProps } from '../shell/screenRegistry'
import { getScreenList, type Panes, type ScreenComponent, type ScreenRegistration } from '../shell/screenList'
import { isTablet } from '../site/buildSettings'
import { AppStateScreenLayout } from './AppStateScreenLayout'
import { RootStoreScreenLayout } from './RootStoreScreenLayout'
import { withListDetailPane } from './withListDetailPane'
import { withLiveAuctionPanes } from './withLiveAuctionPanes'
import { withSwitchableDetailPane } from './withSwitchableDetailPane'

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

const loadContent = ({ component, panes }: ScreenRegistration, load: LoadComponent) =>
  panes && isTablet() ? composePanes(component, panes, load) : load(component)

/** Builds a screen out of its components, its tablet panes and its layout. */
export async function composeScreen(
  registration: ScreenRegistration,
  load: LoadComponent,
  store: object,
): Promise<ComponentType<any>> {
  const { layout, route, pair } = registration
  const Screen: ComponentType<any> = await loadContent(registration, load)
  if (layout === 'none') return Screen
  if (layout === 'rootStore') {
    return (props: ScreenComponentProps) => <RootStoreScreenLayout Screen={Screen} route={route} store={store} screenProps={props} />
  }
  const main = { Screen, route }
  const paired = pair && getScreenList().find((other) => other.route === pair)
  const other = paired && { Screen: await loadContent(paired, load), route: pair }
  return (props: ScreenComponentProps) => <AppStateScreenLayout main={main} pair={other} screenProps={props} />
}
