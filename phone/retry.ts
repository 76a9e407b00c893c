import { jest } from '@jest/globals'

// A busy build machine may keep a phone waiting once; what fails twice is a fault.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true })
