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

/** Site and settings for those who read observable stores. */
export class AppSettingsStore {
  private siteConfig?: SiteDefinition = undefined
  private appSettings?: AppSettingsRecord = undefined
  private bidIncrementCheckboxValue?: boolean = undefined
  private screenObj?: ScreenObject = undefined

  constructor() {
    makeAutoObservable<this, 'siteConfig' | 'appSettings' | 'screenObj'>(
      this,
      { siteConfig: observableRef, appSettings: observableRef, screenObj: observableRef },
      { autoBind: true },
    )
  }

  getSiteConfig() {
    return this.siteConfig
  }
  setSiteConfig(site: SiteDefinition | undefined) {
    this.siteConfig = site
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
}

export const appSettingsStore = new AppSettingsStore()
