import { ACTION_TYPES } from './actionTypes'

export const routeActions = {
  setCurrentRoute: (screenId: string) => ({ type: ACTION_TYPES.SET_CURRENT_ROUTE, response: screenId }),
}
