import { computed, makeObservable, observableRef, runInAction } from 'mobx'
import type { Member } from '../appState'

const NOBODY: Member = Object.freeze({})

/**
 * The signed-in member as observers see it. It follows the `auth` branch of the app state by itself,
 * so there is nothing to set here: change the member by dispatching an action.
 */
class AuthStore {
  private user = NOBODY

  constructor() {
    makeObservable<this, 'user'>(this, { user: observableRef, isBasic: computed })
  }

  getIsAuthenticated(): boolean {
    return Boolean(this.user.isAuthenticated)
  }

  /** An empty record while nobody is signed in. */
  getUserDetails(): Member {
    return this.user
  }

  get isBasic(): boolean {
    return Boolean(this.user.details?.roles?.includes('ROLE_BASIC'))
  }

  /** For the app state store alone. */
  follow(user: Member | null | undefined) {
    runInAction(() => (this.user = user?.isAuthenticated ? user : NOBODY))
  }
}

export const authStore = new AuthStore()
