/*
 * Puts made-up build settings in place and replaces the global `fetch`, so that code under test
 * finds its settings and requests to the invented hosts fail at once. Both happen while the module
 * loads, with no function to call. `testSettings` is also exported, for code that needs the same
 * values.
 */
import { installBuildSettings, type BuildSettingValues } from '../src/site/buildSettings'

/**
 * The argument becomes the first part of the host and the paths stay the same, so the iOS and
 * Android links differ by host alone.
 */
const stores = (store: string) => ({
  QXVLUS: `https://${store}.example.test/qarvel`,
  WRKHUS: `https://${store}.example.test/wreckhaven`,
  DEZUVI: `https://${store}.example.test/vyrda`,
})

/**
 * Every host in here holds `.example.test`, the text by which the `fetch` below knows it; a host
 * without it would be asked over the network.
 */
export const testSettings: BuildSettingValues = {
  brandForApp: 'QXVLUS',
  apiHosts: {
    C3_API_HOST: 'https://api.example.test',
    G1_DE_API_HOST: 'https://api-de.example.test',
    G1_ES_API_HOST: 'https://api-es.example.test',
    G1_IN_API_HOST: 'https://api-in.example.test',
    G1_FI_API_HOST: 'https://api-fi.example.test',
  },
  domains: {
    US_DESKTOP_DOMAIN: 'https://us.example.test',
    CA_DESKTOP_DOMAIN: 'https://ca.example.test',
    MEA_DESKTOP_DOMAIN: 'https://mea.example.test',
    IE_DESKTOP_DOMAIN: 'https://ie.example.test',
    UK_DESKTOP_DOMAIN: 'https://uk.example.test',
    WH_DESKTOP_DOMAIN: 'https://wreckhaven.example.test',
    VYR_DESKTOP_DOMAIN: 'https://vyrda.example.test',
    GERMANY_DESKTOP_DOMAIN: 'https://de.example.test',
    SPAIN_DESKTOP_DOMAIN: 'https://es.example.test',
    INDIA_DESKTOP_DOMAIN: 'https://in.example.test',
    BRAZIL_MOBILE_DOMAIN: 'https://m.br.example.test',
    BRAZIL_DESKTOP_DOMAIN: 'https://br.example.test',
    FINLAND_DESKTOP_DOMAIN: 'https://fi.example.test',
  },
  tireSearchDomain: 'https://tires.example.test',
  geoIpAddress: 'https://geoip.example.test/json',
  cardTokeniserAddress: 'https://cards.example.test/tokens',
  walletPage: 'https://pay.example.test/wallet',
  videoPage: 'https://videos.example.test/embed/{videoId}',
  videoApiHost: 'https://videos.example.test',
  videoApiKey: 'video-key',
  imageHosts: { SwiftStackImageHost: 'https://objects.example.test/', ImageHost: 'https://images.example.test/' },
  pictureScheme: 'https://',
  senderIds: { main: '100000000001', secondBrand: '100000000002' },
  storeLinks: { ios: stores('ios-store'), android: stores('android-store') },
  applicationId: 'test.example.member',
  vinToken: 'a-token-for-tests-only!',
}

installBuildSettings(testSettings, () => false)

// These hosts are nobody's. A real network takes its time to say so: the failure would be logged behind the end of the test.
const { fetch } = globalThis
// A `Request` turned into a string does not show its address, so its `url` is read instead.
// `TypeError` is what a real `fetch` rejects with when the network fails. Other addresses go to
// the `fetch` kept above; calling the global one here would call this function again without end.
globalThis.fetch = (address, options) =>
  String(address instanceof Request ? address.url : address).includes('.example.test') ? Promise.reject(new TypeError('There is no such host')) : fetch(address, options)
