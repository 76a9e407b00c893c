/** The server writes the settings into the page, so that one browser build serves every brand. */
export const readBuildSettings = (): unknown => (window as { __BUILD_SETTINGS__?: unknown }).__BUILD_SETTINGS__
