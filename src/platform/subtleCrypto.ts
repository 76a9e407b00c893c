/** The encryption that browsers bring along. */
export { subtle } from 'react-native-quick-crypto'
