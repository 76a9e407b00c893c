import { useCallback, useEffect, useRef, useState } from 'react'
import type { DeferredAction } from '../../state/appState'
import { appStateStore, useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { signInWithBiometrics } from './signInWithBiometrics'
import { useBiometricMethod } from './useBiometricMethod'

/**
 * Signs in, in whatever way is given, and tells why it was refused. `isPart` of a screen that has other things to show, it
 * asks for nothing by itself, and what it has begun goes on without it.
 */
export function useSignIn(isPart = false) {
  const dispatch = useAppDispatch()
  const usesBiometrics = useAppState((state) => Boolean(state.settings.biometricEnroll))
  const method = useBiometricMethod()
  const isAsking = useRef(false)
  const [refusal, setRefusal] = useState<string>()

  const ask = useCallback(
    async (signIn: DeferredAction<Promise<void>>) => {
      isAsking.current = true
      // What went wrong the last time is no answer to this one.
      setRefusal(undefined)
      dispatch(snackbarActions.closeSnackBar())
      await dispatch(signIn)
      isAsking.current = false
      // Stands with the fields that it is about, not over the lower edge of the screen.
      const { auth, snackBar } = appStateStore.getState()
      if (!auth.hasError || !snackBar.message) return
      setRefusal(snackBar.message.displayText)
      dispatch(snackbarActions.closeSnackBar())
    },
    [dispatch],
  )

  // Whoever leaves does not wait for the answer any more, nor does any other screen. What another one has begun goes on.
  useEffect(
    () => () => {
      const isWaiting = isAsking.current && appStateStore.getState().auth.isLoading
      if (isWaiting && !isPart) dispatch(AuthActions.giveUpLogin())
    },
    [dispatch, isPart],
  )

  const asksAtOnce = useRef(!isPart && usesBiometrics)
  useEffect(() => {
    if (!method || !asksAtOnce.current) return
    asksAtOnce.current = false
    void ask(signInWithBiometrics(method))
  }, [ask, method])

  return { method, refusal, ask }
}
