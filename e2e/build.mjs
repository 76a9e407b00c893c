import { buildBrowserApp, buildGallery } from '../scripts/buildBrowserApp.mjs'

/** What the journeys go through. `npm test` begins with it beside other tests; else it runs before the first of them. */
export default async function build() {
  // What goes to members is what a build machine has to try.
  await Promise.all([buildBrowserApp({ isSmall: Boolean(process.env.CI) }), buildGallery()])
}
