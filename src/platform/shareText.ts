import { Share } from 'react-native'

/** Opens the platform's share sheet. What the user does there is the user's own business. */
export async function shareText(message: string): Promise<'offered' | 'copied'> {
  await Share.share({ message })
  return 'offered'
}
