/** This run of the application. What an earlier one has sent is waited for by nobody. */
export const ownRun = {
  id: String(Date.now()),
  /** Tabs of a browser are runs beside each other; on a phone there is one. */
  isAlive: async (id: string): Promise<boolean> => id === ownRun.id,
}
