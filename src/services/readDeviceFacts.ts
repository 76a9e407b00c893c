import { device } from '../platform/device'
import { readIpAddress } from '../platform/ipAddress'

/** Stable for an installation; what the services know of a device that tells none. */
export const readDeviceId = async (): Promise<string> => (await device.uniqueId().catch(() => null)) ?? 'NO ID - ERROR'

/** How this device names itself to the services. */
export async function readDeviceFacts(): Promise<{ deviceId: string; ip: string }> {
  const [deviceId, ip] = await Promise.all([readDeviceId(), readIpAddress().catch(() => null)])
  return { deviceId, ip: ip ?? '' }
}
