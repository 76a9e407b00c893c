interface Versions {
  /** The highest build that should be updated. */
  need?: number
  /** The highest build that has to be. */
  must?: number
}

const DAY = 86_400_000

/** Whether this build is outdated: told once a day, or insisted on. */
export function versionNotice(build: number, { need = 0, must = 0 }: Versions, lastShown: number, now: number) {
  if (build > need) return undefined
  if (build <= must) return 'forced'
  return now - lastShown >= DAY ? 'offered' : undefined
}
