import { useWindowDimensions } from 'react-native'
import { useRoomWidth } from '../../../ui/roomWidth'

/** From edge to edge; a low screen still shows a whole picture. */
export function useSlideSize() {
  const width = useRoomWidth()
  const { height } = useWindowDimensions()
  return { width, height: Math.round(Math.min(width * 0.75, height * 0.5)) }
}
