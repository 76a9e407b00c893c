/*
 * Watches who is signed in and, at each change to another member, takes up what was left open:
 * unanswered requests, an unfinished registration and missed returns from outside pages.
 */
import { outsidePage } from '../platform/outsidePage'
import { appStateStore } from '../state/appStateStore'
import { accountId } from '../state/member/accountId'
import { sentNotes } from '../state/requests/sentNotes'
import { unansweredRequests } from '../state/requests/unansweredRequests'
import { followUps } from './followUps'

let known: string | undefined

const reportReturns = () => void import('../features/delivery/orderShipping').then((module) => module.reportMissedReturns())

/**
 * Runs at every state change, hence the comparison. Signing out clears `known`, so the same member
 * is greeted again at the next sign-in.
 */
function greet() {
  const member = accountId(appStateStore.getState())
  if (member === known) return
  known = member
  if (!member) return
  void unansweredRequests.followAll()
  void import('../features/membership/registration/unfinishedRegistration').then(({ unfinishedRegistration }) => unfinishedRegistration.forget())
  reportReturns()
}

/** Whoever is signed in, from the last run or now, hears what has become of requests that were never answered. */
export function followMember(): void {
  // Must precede `greet`, which may follow up requests at once.
  unansweredRequests.install(followUps)
  void sentNotes.removeOld()
  greet()
  appStateStore.subscribe(greet)
  outsidePage.onMissed(() => known && reportReturns())
}
