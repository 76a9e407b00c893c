import { Linking } from 'react-native'

let hasReadLaunchLink = false

/** Android may end what is drawn and keep the script; another link may have brought the application back since. */
export function expectLaunchLink(): void {
  hasReadLaunchLink = false
}

/** Calls back with the link that started the application, once each time it is drawn anew, and with every link that arrives later. */
export function followAppLinks(open: (link: string) => void): () => void {
  let hasHeardLink = false
  if (!hasReadLaunchLink) {
    hasReadLaunchLink = true
    // Android names the newest link, which may have been heard by then.
    void Linking.getInitialURL().then((link) => link && !hasHeardLink && open(link))
  }
  const subscription = Linking.addEventListener('url', ({ url }) => {
    hasHeardLink = true
    open(url)
  })
  return () => subscription.remove()
}
