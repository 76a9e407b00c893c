import { logFailure } from '../logFailure'

/** Browsers begin with so coarse a picture that the fine bars of a vehicle's number run into one another. */
export function sharpenSight(): void {
  for (const { srcObject } of document.querySelectorAll('video')) {
    const [track] = srcObject instanceof MediaStream ? srcObject.getVideoTracks() : []
    track?.applyConstraints({ width: { ideal: 1920 }, height: { ideal: 1080 } }).catch((error) => logFailure('The camera keeps its coarse picture', error))
  }
}
