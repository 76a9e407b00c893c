import { useQuery } from '@tanstack/react-query'
import { useQueryScope } from '../../../shell/useQueryScope'
import { useAppDispatch } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { useSavedMethods } from '../../payments/methods/useSavedMethods'
import { bankAccountState, type BankAccountState } from './bankAccountState'

/** The member's bank account, and how far it has come. What the service wants of the member is asked for anew each time. */
export function useBankAccount() {
  const dispatch = useAppDispatch()
  const alerts = useQuery({ ...useQueryScope('accountAlerts'), queryFn: () => dispatch(AuthActions.readAccountAlerts()) })
  const methods = useSavedMethods()

  const read = (alert: typeof alerts.data, saved: typeof methods.data) => {
    const account = saved?.find(({ paymentAccountType }) => paymentAccountType === 'EPAY')
    return { account, state: bankAccountState(alert?.ePay, account) }
  }
  const { account, state } = read(alerts.data, methods.data)
  return {
    account,
    state,
    isPending: alerts.isPending || methods.isPending,
    /**
     * Without fresh alerts nobody can tell what is next: the last ones may ask for what has been done since. And the
     * amounts are those of an account.
     */
    error: alerts.error ?? (state === 'enterAmounts' && !account ? methods.error : null),
    /** After a request that moves the account on: how far it is now. */
    async readAgain(): Promise<BankAccountState> {
      const [alert, saved] = await Promise.all([alerts.refetch(), methods.refetch()])
      return read(alert.data, saved.data).state
    },
  }
}
