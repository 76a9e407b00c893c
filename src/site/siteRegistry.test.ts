/*
 * Checks the registry together with the build settings, link expansion and the check of
 * `siteFields`. The tests run against the real site definitions, with addresses taken from the
 * shared test settings. Some tests install settings of their own, which makes the registry build
 * its sites anew at the next access, so the shared ones have to be put back after each test.
 */
import { afterEach, describe, expect, it, test } from 'vitest'
import { testSettings } from '../../scripts/vitestSetup'
import { installBuildSettings } from './buildSettings'
import { expandExternalLinks, fillLink } from './externalLinks'
import { pageLevelConfig } from './pageLevelConfig'
import { faultOfSiteFields } from './siteFields'
import { siteRegistry } from './siteRegistry'

// The second argument answers whether the device is a tablet; false stands for a phone.
afterEach(() => installBuildSettings(testSettings, () => false))

/**
 * Can be taken off the registry because the method does not use `this`.
 */
const site = siteRegistry.getSiteBySiteCode

describe('getSiteBySiteCode', () => {
  // An unknown or missing code gives an empty record rather than an error, hence the undefined
  // `siteCode`.
  test.each([
    ['QXVLIN', 'QXVLUS'],
    ['QXVLFI', 'QXVLFI'],
    ['XX', undefined],
    [undefined, undefined],
  ])('%s is served as %s', (code, served) => expect(site(code).siteCode).toBe(served))

  it('gives every caller a record of its own', () => {
    // Only a top-level field is changed: the record is a shallow copy, and its nested blocks are
    // shared with the registry.
    site('QXVLUK').company = 'changed'
    expect(site('QXVLUK').company).toBe('REVUVOVE')
    expect(siteRegistry.siteCodes.UK.company).toBe('REVUVOVE')
  })

  test.each([
    ['QXVLCA', [201, 202, 203, 204, 205, 206]],
    ['QXVLIE', [440]],
    ['QXVLMEA', [470, 475, 480]],
    ['WRKHUS', [311, 312, 313]],
    ['DEZUVI', [311, 312, 313]],
  ])('%s filters by yard and has yards to fall back to', (code, yards) => {
    expect(site(code)).toMatchObject({ isFilterByYard: true, defaultSiteYards: yards })
  })

  it('lays a site over the defaults one level deep', () => {
    expect(site('QXVLCA').lotdetails).toEqual(pageLevelConfig.lotdetails)
    // This site brings its own `lotdetails`, which pushes out the default block, `asIs` included,
    // instead of merging with it.
    expect(site('DEZUVI').lotdetails?.lotinfo).not.toHaveProperty('asIs')
    expect(site('QXVLUS')).toMatchObject({ voiceSearchModalName: '2015 Ford F150', lotswon: { showCoe: false } })
  })

  it('offers the redesigned lot page on phones only, and not on every site', () => {
    // A function, because the sites must be read again after other settings are installed; a list
    // made once would keep the phone's answer.
    const redesigned = () =>
      Object.values(siteRegistry.siteCodes).filter((each) => each.enableLotRedesign).map((each) => each.siteCode)
    // Nine of the twelve built sites, India's own definition among the twelve.
    expect(redesigned()).toHaveLength(9)
    expect(redesigned()).not.toContain('DEZUVI')
    installBuildSettings(testSettings, () => true)
    expect(redesigned()).toEqual([])
  })

  it('lets an address of the build win over the domain', () => {
    // Spreading makes a new settings object, and a new object is what causes the rebuild. The
    // mobile address is looked up under another name, so it keeps its domain.
    installBuildSettings({ ...testSettings, webAddressOverrides: { GERMANY_WEB_URL: 'https://new.example.test' } }, () => false)
    expect(site('QXVLDE')).toMatchObject({
      defaultBaseURL: 'https://new.example.test',
      defaultMobileBaseURL: testSettings.domains.GERMANY_DESKTOP_DOMAIN,
    })
  })
})

describe('fields that a build replaces', () => {
  it('lays them over the definition; a block is replaced as a whole', () => {
    const siteFields = { QXVLUK: { enableCad: false, documents: { extendedMessage: true } } }
    installBuildSettings({ ...testSettings, siteFields }, () => false)
    // `enableMds` is not among the replaced fields and shows that the rest of the definition
    // remains.
    expect(site('QXVLUK')).toMatchObject({ enableCad: false, enableMds: true })
    // `toEqual` is needed here: `toMatchObject` would also pass if other fields of the old block
    // were left over.
    expect(site('QXVLUK').documents).toEqual({ extendedMessage: true })
    expect(site('QXVLIE').enableCad).toBe(true)
  })

  // An undefined fault means that the fields are accepted. India is refused because it is served
  // from the definition of the United States, so fields under its own code would have no effect.
  test.each([
    [undefined, undefined],
    [{ QXVLUS: { enableCad: false, documents: { docCheck: true } } }, undefined],
    [{ QXVLIN: { enableCad: false } }, /names "QXVLIN"; it takes DEZUVI/],
    [{ QXVLUS: { isGlobalStack: true } }, /gives QXVLUS "isGlobalStack"; it takes enableCad/],
    [{ QXVLUS: { enableCad: 'false' } }, /a "enableCad" that is no boolean/],
  ])('%j', (fields, fault) => expect(faultOfSiteFields(fields)).toEqual(fault && expect.stringMatching(fault)))
})

it('lists the countries of the main brand that can be chosen', () => {
  // The order counts as well, since the chooser shows the sites as they come.
  expect(siteRegistry.getMobileSitesList().map((entry) => entry.countryCode)).toEqual(
    ['US', 'CA', 'UK', 'MEA', 'IE', 'DE', 'ES', 'FI', 'BR'],
  )
})

describe('external links', () => {
  // The last row shows a placeholder that the site does not fill: `{lang}` stays, although a
  // language was chosen.
  test.each([
    ['QXVLUK', 'en', 'privacyPolicy', 'https://uk.example.test/en/Content/UK/en/Privacy-Policy'],
    ['QXVLUK', 'en', 'privacyPolicyUK', 'https://uk.example.test/Content/UK/en/Privacy-Policy'],
    ['QXVLUK', undefined, 'webURL', 'https://uk.example.test'],
    ['QXVLES', undefined, 'HELP', 'https://es.example.test/es-ES/help'],
    ['QXVLUS', 'es', 'licensingRequirements', 'https://us.example.test/{lang}/helpWithLicensing'],
  ] as const)('%s in %s: %s', (code, language, key, link) => {
    expect(expandExternalLinks(site(code), 'android', language)[key]).toBe(link)
  })

  it('names the platform', () => {
    expect(expandExternalLinks(site('QXVLUK'), 'ios').MEMBERFEES).toMatch(/cid=mobileapp_ios_webview_memberfees$/)
  })

  it('keeps a value from changing the address it is put into', () => {
    const link = expandExternalLinks(site('QXVLUS'), 'android').updatePassword
    // "$&" would insert the matched placeholder if the value were given to `replace` as a string;
    // the callback in `fillLink` prevents that.
    const filled = new URL(fillLink(link, { username: 'a&b=c', password: '$&#?/ü' }))
    // Comparing all parameters also shows that the "&" in either value did not start a third one.
    expect(Object.fromEntries(filled.searchParams)).toEqual({ current: '$&#?/ü', eid: 'a&b=c' })
  })
})
