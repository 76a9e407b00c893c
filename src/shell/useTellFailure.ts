import { useEffect } from 'react'
import { useAppDispatch } from '../state/appStateStore'
import { errorActions } from '../state/messages/errorActions'

/** For a query whose screen goes on without it, and has no place to say why: the failure is told as a message. */
export function useTellFailure(error: unknown): void {
  const dispatch = useAppDispatch()
  useEffect(() => {
    if (error) dispatch(errorActions.handleError(error))
  }, [dispatch, error])
}
