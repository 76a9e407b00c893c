/*
 * What several screens share is in a file of its own, which the first screen does without. The page names it in a link,
 * so that the browser fetches it when it has nothing better to do; at the latest it comes before the code of the next
 * screen.
 */
type LoadCode = (path: string) => Promise<void>

const runtime = globalThis as { __loadBundleAsync?: LoadCode }
const { __loadBundleAsync: load } = runtime
const link = document.getElementById('sharedCode')

if (load && link) {
  let shared: Promise<void> | undefined
  const loadShared = () =>
    (shared ??= load(link.getAttribute('href')!).catch((error) => {
      shared = undefined
      throw error
    }))
  runtime.__loadBundleAsync = async (path) => {
    await loadShared()
    await load(path)
  }
}

export {}
