import { lazy } from 'react'

/** All countries' rules for telephone numbers are heavy: they come with the first dialog that asks for one. */
export const PhoneNumberField = lazy(async () => ({ default: (await import('./PhoneNumberInput')).PhoneNumberInput }))
