/** No browser tells it. */
export const readIpAddress = async (): Promise<string | null> => null
