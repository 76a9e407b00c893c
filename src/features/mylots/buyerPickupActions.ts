import { ACTION_TYPES } from '../../state/actionTypes'

export const buyerPickupActions = {
  /** Keeps a transporter's address among the last ones that the member has used. */
  addNewTransporter: (address: string) => ({ type: ACTION_TYPES.ADD_NEW_TRANSPORTER, response: address }),
}
