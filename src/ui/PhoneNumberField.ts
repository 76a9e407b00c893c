import { laterPart } from '../platform/laterPart'

/** All countries' rules for telephone numbers are heavy: they come with the first dialog that asks for one. */
export const PhoneNumberField = laterPart(async () => (await import('./PhoneNumberInput')).PhoneNumberInput)
