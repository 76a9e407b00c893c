import { makeAutoObservable, observableRef } from 'mobx'
import type { SiteDefinition } from '../../site/siteDefinition'
import type { Position, ServiceRecord } from '../appState'

export interface AppSettingsRecord {
  siteCode?: string
  languageCode?: string
  /** Link key to absolute web address. */
  externalLinks?: Readonly<Record<string, string>>
  /** Switches of the site, such as `ENABLE_WESTERN_UNION_ALERT`. */
  clientConfigs?: ServiceRecord
  /** The version service's word on whether to ask for a rating. */
  showReview?: { reviewFlag?: string }
  digitalMembershipProductType?: ServiceRecord
  userLocation?: Position
}

/** The screen last shown; the shell keeps richer records. */
export interface ScreenObject {
  screen: string
  backScreen?: string
  [field: string]: unknown
}

/** Action creators of all groups, each already bound to the app state store. */
export type BoundActions = Readonly<Record<string, (...args: any[]) => any>>

/** Site, settings and the title bar of the screens that read observable stores. */
export class AppSettingsStore {
  private siteConfig?: SiteDefinition = undefined
  private boundActions?: BoundActions = undefined
  private appSettings?: AppSettingsRecord = undefined
  private bidIncrementCheckboxValue?: boolean = undefined
  private screenObj?: ScreenObject = undefined
  private screenTitle = ''
  private screenRightButtons?: readonly object[] = undefined

  constructor() {
    makeAutoObservable<this, 'siteConfig' | 'boundActions' | 'appSettings' | 'screenObj' | 'screenRightButtons'>(
      this,
      {
        siteConfig: observableRef,
        boundActions: observableRef,
        appSettings: observableRef,
        screenObj: observableRef,
        screenRightButtons: observableRef,
      },
      { autoBind: true },
    )
  }

  getSiteConfig() {
    return this.siteConfig
  }
  setSiteConfig(site: SiteDefinition | undefined) {
    this.siteConfig = site
  }

  /** Nothing before start-up has bound the actions. */
  getBoundActions() {
    return this.boundActions
  }
  setBoundActions(actions: BoundActions) {
    this.boundActions = actions
  }

  getAppSettings() {
    return this.appSettings
  }
  setAppSettings(changes?: AppSettingsRecord) {
    this.appSettings = { ...this.appSettings, ...changes }
  }
  resetAppSettings() {
    this.appSettings = undefined
  }

  getBidIncrementCheckboxValue() {
    return this.bidIncrementCheckboxValue
  }
  setBidIncrementCheckboxValue(value: boolean | undefined) {
    this.bidIncrementCheckboxValue = value
  }

  getScreenObj() {
    return this.screenObj
  }
  setScreenObj(screen: ScreenObject | undefined) {
    this.screenObj = screen
  }

  getScreenTitle() {
    return this.screenTitle
  }
  setScreenTitle(title: string) {
    this.screenTitle = title
  }

  /** An empty list removes the buttons; no list leaves them to the route. */
  getScreenRightButtons() {
    return this.screenRightButtons
  }
  setScreenRightButtons(buttons: readonly object[] | undefined) {
    this.screenRightButtons = buttons
  }

  resetScreenObjAndTitle() {
    this.screenObj = undefined
    this.screenTitle = ''
    this.screenRightButtons = []
  }
}

export const appSettingsStore = new AppSettingsStore()
