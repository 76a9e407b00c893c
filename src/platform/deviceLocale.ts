/** Language and country as the device is set, such as "de-AT". */
export const deviceLocale = (): string => Intl.DateTimeFormat().resolvedOptions().locale
