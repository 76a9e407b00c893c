/**
 * Names where a picture comes from and describes the encoded copy handed back.
 */
export type PictureSource = 'camera' | 'library'

export interface Picture {
  uri: string
  bytes: number
}
