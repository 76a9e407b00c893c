import { commonApi } from '../../services/commonApi'
import { describeFailure } from '../../state/messages/errorActions'
import { showBusy } from '../../ui/busyOverlay'

/** The point from which distances to a ZIP code are measured; neither for a code that nobody knows. */
export async function locateZip(zip: string): Promise<{ latlng?: string; failure?: string }> {
  const done = showBusy()
  try {
    const { data } = await commonApi.getGeoData(zip)
    const place = data?.[0]
    return place ? { latlng: `${place.latitude},${place.longitude}` } : {}
  } catch (error) {
    return { failure: describeFailure(error) }
  } finally {
    done()
  }
}
