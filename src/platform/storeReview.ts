import * as StoreReview from 'expo-store-review'

/** Lets the platform ask for a rating; false where it has no such dialog. */
export async function requestStoreReview(): Promise<boolean> {
  if (!(await StoreReview.isAvailableAsync())) return false
  await StoreReview.requestReview()
  return true
}
