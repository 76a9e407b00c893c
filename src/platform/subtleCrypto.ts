import { subtle as native } from 'react-native-quick-crypto'

/** The part of the browsers' encryption that both platforms have. */
export const subtle: Pick<typeof native, 'importKey' | 'encrypt'> = native
