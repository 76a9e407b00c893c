import type { IOSConfig } from 'expo/config-plugins'

type PrivacyManifest = Parameters<typeof IOSConfig.PrivacyInfo.mergePrivacyInfo>[1]

/** What the application learns of a member, as the App Store names it. All of it belongs to the member, none is for advertising. */
const LEARNT = [
  'Name', 'EmailAddress', 'PhoneNumber', 'PhysicalAddress', 'PaymentInfo', 'PurchaseHistory', 'SensitiveInfo', 'PhotosorVideos',
  'PreciseLocation', 'SearchHistory', 'UserID', 'DeviceID',
]
const MEASURED = ['ProductInteraction']

const learnt = (name: string, purpose: string) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${name}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: [`NSPrivacyCollectedDataTypePurpose${purpose}`],
})

/** Facts of the phone that the libraries read, with Apple's codes for the reason. */
const READ: Record<string, string[]> = {
  UserDefaults: ['CA92.1'],
  FileTimestamp: ['0A2A.1', '3B52.1', 'C617.1'],
  DiskSpace: ['85F4.1', 'E174.1'],
  SystemBootTime: ['35F9.1'],
}

export const privacyManifest: PrivacyManifest = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: [...LEARNT.map((name) => learnt(name, 'AppFunctionality')), ...MEASURED.map((name) => learnt(name, 'Analytics'))],
  NSPrivacyAccessedAPITypes: Object.entries(READ).map(([name, reasons]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${name}`,
    NSPrivacyAccessedAPITypeReasons: reasons,
  })),
}
