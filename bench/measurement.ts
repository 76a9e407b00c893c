export interface Measurement {
  name: string
  /** The measured value by its yardstick's. */
  ratio: number
  bound?: number
}
