import { existsSync, mkdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Locator, Page } from '@playwright/test'
import { PASSWORD } from '../../sandbox/data/members'
import { siteOf } from '../../sandbox/data/sites'
import type { Lot } from '../../sandbox/data/lots'
import type { Standing } from '../../sandbox/data/world'
import type { Failure } from '../../sandbox/server/failures'
import type { Sandbox } from '../../sandbox/startSandbox'
import { LANGUAGES, readTable } from '../../scripts/translations.mjs'
import { languageRegistry } from '../../src/i18n/languageRegistry'
import { findCutWords } from './findCutWords'
import type { Profile } from './profiles'

/** One file of `walks/`: a way through some screens that takes a picture of each. */
export interface Walk {
  /** Begins as after an installation, with the introduction and the choice of a country. */
  isFirstStart?: boolean
  /** Shows what only this site has. */
  at?: Pick<Profile, 'site' | 'language'>
  go: (tour: Tour) => Promise<void>
}

/** What a walk found wrong. */
interface Finding {
  picture: string
  words: string
}

/** A country's name in a list to choose from. */
function countryIn({ language }: Profile, name: string): string {
  const file = join(import.meta.dirname, `../../src/i18n/countries/${languageRegistry.getLanguage(language)}.json`)
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8'))[name.toLowerCase()] : name
}

/** A text as a site words it, else as its language does. */
function textIn({ site, language }: Profile, key: string): string {
  const code = language.toLowerCase()
  const tables = [`${code}.${site.toLowerCase()}`, code, Object.keys(LANGUAGES[languageRegistry.getLanguage(code)] ?? {})[0] ?? code, 'en-us'].map(readTable)
  return tables.map((table) => table[key]).find(Boolean) ?? key
}

const BUSY = '[role=progressbar]:visible, [data-testid=lotSkeleton]:visible, [data-testid=loadingSpinner]:visible'

/** Somebody who goes through the application with a camera. */
export class Tour {
  readonly pictures: string[] = []
  readonly failures: string[] = []
  readonly cut: Finding[] = []
  readonly isTablet: boolean

  constructor(
    readonly page: Page,
    readonly profile: Profile,
    readonly sandbox: Sandbox,
    /** Where the pictures go, and how their names begin. */
    private readonly folder: string,
    private readonly prefix: string,
  ) {
    this.isTablet = profile.width >= 768
    mkdirSync(folder, { recursive: true })
  }

  /** Does something, waits until the screen stands still, and takes a picture. What fails stops neither walk nor picture. */
  async step(name: string, act: () => Promise<unknown> = async () => {}, { settle = true } = {}): Promise<void> {
    try {
      await act()
      if (settle) await this.settle()
      await this.shoot(name)
    } catch (error) {
      this.failures.push(`${this.prefix}-${name}: ${String(error).split('\n').slice(0, 3).join(' ')}`)
      await this.shoot(`${name}-FAILED`).catch(() => {})
    }
  }

  private async shoot(name: string): Promise<void> {
    const picture = join(this.folder, `${this.prefix}-${name}.png`)
    // What was pressed last would look as if a mouse still lay on it.
    await this.page.mouse.move(this.profile.width - 1, 0)
    await this.page.screenshot({ path: picture })
    this.pictures.push(picture)
    for (const words of await this.page.evaluate(findCutWords)) this.cut.push({ picture, words })
  }

  wait = (time: number) => this.page.waitForTimeout(time)

  /** Until nothing on the screen says that it is loading, and movements have ended. */
  async settle(): Promise<void> {
    await this.wait(250)
    const busy = this.page.locator(BUSY)
    for (let tries = 0; tries < 25 && (await busy.count()); tries += 1) await this.wait(200)
    await this.wait(450)
  }

  /** Screens below the one in front stay in the page. */
  control = (id: string | RegExp): Locator => this.page.getByTestId(id).filter({ visible: true }).first()
  tap = (id: string | RegExp) => this.control(id).click()
  isThere = (id: string) => this.control(id).isVisible()
  press = (name: string | RegExp) => this.page.getByRole('button', { name }).filter({ visible: true }).first().click()
  /** How a control with one of these texts begins, in the language of this tour. */
  says = (...keys: string[]) => new RegExp(`^(${keys.map((key) => textIn(this.profile, key).replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('|')})`)

  /** Chooses from an open list of countries. */
  chooseCountry = (name: string) => this.page.getByRole('radio', { name: countryIn(this.profile, name) }).click()
  row = (position = 0) => this.page.locator('[data-testid^="lot_"]:visible').nth(position)
  back = () => this.page.goBack()

  async scroll(distance: number, x = this.isTablet ? 0.6 : 0.5): Promise<void> {
    await this.page.mouse.move(this.profile.width * x, this.profile.height * 0.4)
    await this.page.mouse.wheel(0, distance)
  }

  /** Starts the application anew, at its home screen or at what a link opens. */
  async open(link = ''): Promise<void> {
    const brand = this.profile.brand ? `brand=${this.profile.brand}&` : ''
    const trial = this.profile.isOnTrial ? 'trial&' : ''
    await this.page.goto(`${this.sandbox.address}/?${brand}${trial}visit=${Math.random()}${link && `&link=vyrdaapp://${link}`}`)
    await this.settle()
  }

  home = () => this.open()

  /** A lot of this site that is in some state, for the member who is signed in as anna. */
  findLot(state: 'upcoming' | 'open' | 'live' | 'sold', standing: Standing, fits: (lot: Lot) => boolean = isPlain): Lot | undefined {
    const world = this.sandbox.world()
    const anna = world.members.find(({ user }) => user === 'anna')!
    return world
      .lotsOf(siteOf(this.profile.site)!)
      .filter((lot) => world.stateOf(lot) === state && world.standing(lot, anna) === standing && fits(lot))
      .slice(0, 3)
      .at(-1)
  }

  openLot = (lot: Lot | number) => this.open(`LOTDETAILS/${typeof lot === 'number' ? lot : lot.number}`)

  async signIn(user: string, { answers = true } = {}): Promise<void> {
    await this.home()
    if (await this.isThere('signout')) {
      await this.tap('signout')
      await this.settle()
      await this.home()
    }
    await this.tap('signin')
    await this.control('usernameField').fill(user)
    await this.control('passwordField').fill(PASSWORD)
    await this.tap('signInSubmit')
    if (answers) await this.control('signout').waitFor()
    await this.settle()
  }

  async search(words: string): Promise<void> {
    await this.tap('dashboardSearchBar')
    await this.control('searchBarAutoComplete').fill(words)
    await this.page.keyboard.press('Enter')
  }

  /** Requests whose path holds the words fail, or take their time, until they heal. */
  async fail(failure: Failure): Promise<void> {
    await this.tellSandbox('POST', 'failures', failure)
  }
  heal = () => this.tellSandbox('DELETE', 'failures')

  tellSandbox(method: string, subject: string, body?: unknown) {
    return fetch(`${this.sandbox.address}/sandbox/${subject}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body ? JSON.stringify(body) : undefined,
    })
  }
}

/** Neither sealed nor offered in another way than by bids. */
const isPlain = (lot: Lot) => !lot.byOwner && !lot.sealed && lot.buyNow <= lot.currentBid + 1000
