interface Size {
  width: number
  height: number
}

/** A picture as wide as such a room would lack wheels and roof of its car. */
export const isSlit = ({ width, height }: Size) => width > 3 * height

/** To the edges of its room, or the whole car with ground at its sides. */
export const pictureFit = (room: Size) => (isSlit(room) ? 'contain' : 'cover')
