import { useQuery } from '@tanstack/react-query'
import { useQueryScope } from '../../shell/useQueryScope'
import { useTellFailure } from '../../shell/useTellFailure'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'

/**
 * The signed-in member, read again by the account's first screen: parts of the record are not kept on the device. The
 * state holds it for everybody, so it shows what is known while the service is asked.
 */
export function useMemberRecord() {
  const dispatch = useAppDispatch()
  const member = useAppState((state) => state.auth.user) ?? {}
  const { isPending, error } = useQuery({
    ...useQueryScope('memberRecord'),
    queryFn: async () => {
      await dispatch(AuthActions.readMemberRecord())
      return true
    },
  })
  useTellFailure(error)
  return { member, isPending }
}
