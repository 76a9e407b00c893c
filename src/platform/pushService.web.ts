/** The member service sends to phones and tablets only. */
export async function registerForPush(): Promise<string | undefined> {
  return undefined
}
