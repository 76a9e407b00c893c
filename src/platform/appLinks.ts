import { Linking } from 'react-native'

let hasReadLaunchLink = false

/** Calls back with the link that started the application, once a run, and with every link that arrives later. */
export function followAppLinks(open: (link: string) => void): () => void {
  if (!hasReadLaunchLink) {
    hasReadLaunchLink = true
    void Linking.getInitialURL().then((link) => link && open(link))
  }
  const subscription = Linking.addEventListener('url', ({ url }) => open(url))
  return () => subscription.remove()
}
