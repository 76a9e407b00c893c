import Constants from 'expo-constants'

/** How this device's browser names itself to web sites. */
export const readUserAgent = async (): Promise<string> => (await Constants.getWebViewUserAgentAsync()) ?? ''
