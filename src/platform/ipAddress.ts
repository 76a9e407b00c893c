import NetInfo from '@react-native-community/netinfo'

/** The device's own address in its network; null where the platform tells none. */
export async function readIpAddress(): Promise<string | null> {
  const network = await NetInfo.fetch()
  return network.type === 'wifi' ? network.details.ipAddress : null
}
