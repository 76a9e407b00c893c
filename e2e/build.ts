/** What the journeys go through; runs once, before the first of them. */
export default async function build() {
  const { buildBrowserApp, buildGallery } = await import('../scripts/buildBrowserApp.mjs')
  await Promise.all([buildBrowserApp(), buildGallery()])
}
