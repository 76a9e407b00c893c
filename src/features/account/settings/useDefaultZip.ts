/*
 * Keeps typed text apart from the stored ZIP code and dispatches it on `save`, which also runs
 * when `onLeavingScreen` calls it or the hook unmounts.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { onLeavingScreen } from '../../../platform/appActivity'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { settingsActions } from '../../../state/site/settingsActions'

/** The ZIP code from which vehicles nearby are looked for. Only what somebody has typed becomes the member's own choice. */
export function useDefaultZip() {
  const dispatch = useAppDispatch()
  const stored = useAppState(({ settings, siteConfig }) => settings.userDefaultZipCode || siteConfig.defaultLocationZipCode || '')
  const isBritish = useAppState(({ siteConfig }) => siteConfig.hasBritishPostcodes)
  const [typed, setTyped] = useState<string>()
  // Undefined means nothing to save, while an empty text is a change and is stored. A ref lets
  // `save` keep its identity between key presses, so the effect's cleanup doesn't run and save on
  // every one.
  const unsaved = useRef<string>(undefined)

  const save = useCallback(() => {
    if (unsaved.current !== undefined) dispatch(settingsActions.setDefaultZipCode(unsaved.current.trim()))
    unsaved.current = undefined
  }, [dispatch])

  useEffect(() => {
    const stop = onLeavingScreen(save)
    return () => {
      stop()
      save()
    }
  }, [save])

  return {
    zip: typed ?? stored,
    change(text: string) {
      unsaved.current = isBritish ? i18n.writePostcodeUK(text) : text
      setTyped(unsaved.current)
    },
    save,
  }
}
