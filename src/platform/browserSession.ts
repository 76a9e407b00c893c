/** Whom the services take this browser for. */
export interface BrowserSession {
  /** Absent while nobody is signed in. */
  memberId?: string
  siteCode?: string
  /** Sites of one host share the session. */
  apiHost?: string
}

/** Tabs of a browser share one session at the services; on a phone the application has one to itself. */
export const browserSession = {
  read: (): BrowserSession | undefined => undefined,
  write: (_session: BrowserSession): void => {},
  /** Calls back when another tab has written. */
  watch: (_onChange: () => void): void => {},
}
