let hosts: readonly string[] = []

/** Where the device may still hold the session of somebody who has left: requests go there as a guest's, without cookies. */
export const endedSessions = {
  setHosts: (all: readonly string[]): void => void (hosts = all),
  covers: (address: string): boolean => hosts.some((host) => address.startsWith(`${host.replace(/\/+$/, '')}/`)),
}
