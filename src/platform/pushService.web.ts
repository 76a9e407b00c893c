import { readBuildSettings } from './readBuildSettings'

export const askForPush = async (): Promise<boolean> => true

/** The member service sends to phones and tablets only; a build for trying it out names a token of its own. */
export const registerForPush = async (): Promise<string | undefined> =>
  (readBuildSettings() as { browserPushToken?: string } | undefined)?.browserPushToken

export function unregisterFromPush(): void {}

export const finishPushRemoval = async (): Promise<void> => {}
