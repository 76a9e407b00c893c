import NetInfo from '@react-native-community/netinfo'

/** Tells whether there is a connection, now and whenever that changes; returns the way to stop. */
export function watchReachability(onChange: (connected: boolean) => void): () => void {
  let last: boolean | null = null
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected === null || isConnected === last) return
    last = isConnected
    onChange(isConnected)
  })
}
