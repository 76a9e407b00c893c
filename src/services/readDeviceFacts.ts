import { device } from '../platform/device'
import { readIpAddress } from '../platform/ipAddress'

/** How this device names itself to the services. */
export async function readDeviceFacts(): Promise<{ deviceId: string; ip: string }> {
  const [id, ip] = await Promise.all([device.uniqueId().catch(() => null), readIpAddress().catch(() => null)])
  return { deviceId: id ?? 'NO ID - ERROR', ip: ip ?? '' }
}
