import { commonApi } from '../../services/commonApi'
import { showBusy } from '../../ui/busyOverlay'

/** The point from which distances to a ZIP code are measured; nothing for a code that nobody knows. */
export async function locateZip(zip: string): Promise<string | undefined> {
  const done = showBusy()
  try {
    const { data } = await commonApi.getGeoData(zip)
    const place = data?.[0]
    return place && `${place.latitude},${place.longitude}`
  } catch {
    return undefined
  } finally {
    done()
  }
}
