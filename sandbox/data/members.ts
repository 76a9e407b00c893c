/** Everybody signs in with this password; one of the back ends wants at least eight characters. */
export const PASSWORD = 'sandbox1'

export interface Member {
  user: string
  /** What this member is there to show. */
  purpose: string
  number: number
  firstName: string
  lastName: string
  email: string
  membership: 'BASIC' | 'PREMIER' | 'GUEST'
  /** Sign-in is refused with this code. */
  refused?: 'ACCOUNT_LOCKED' | 'ACCOUNT_SUSPENDED'
  passwordExpired?: boolean
  termsOpen?: boolean
  emailMissing?: boolean
  questionsMissing?: boolean
  suspended?: boolean
  pending?: boolean
  downgraded?: boolean
  /** Days until the membership ends; negative when it has. */
  daysLeft?: number
  textConsentOpen?: boolean
  marketingOpen?: boolean
  identityOpen?: boolean
  bankSetupOpen?: boolean
  /** Has added a bank account, to which two small amounts were sent. */
  bankAmountsOpen?: boolean
  bankTermsOpen?: boolean
  /** What is done of a registration that is not through; absent for everybody else. */
  registration?: { isPaid: boolean; isInformed: boolean }
  /** Chosen when registering; the sample members share one. */
  password?: string
  /** Just paid for by somebody who stays a guest until his papers are there; it can be paid back. */
  refundable?: 'BASIC' | 'PREMIER'
  /** A membership that the App Store sells. */
  isDigital?: boolean
  /** On file in Finland, and to be confirmed by a bank. */
  socialSecurityNumber?: string
  /** Bids and purchases are refused for want of a licence. */
  noLicence?: boolean
  /** May buy vehicles that are only good for parts; the others are refused them. */
  buysBreakers?: boolean
  /** How much a member may win in one sale, or commit there in advance. */
  allowance?: { lots: number; amount: number }
  /** Is put out of the live auction for membership fees. */
  feesDue?: boolean
  /** May watch the live auctions of the newer sites, but not bid. */
  inactive?: boolean
  /** Has bids, purchases, offers and invoices. */
  busy?: boolean
  /** Buys for others: invoices name the bidder. */
  broker?: boolean
  /** Bids for somebody else's account. */
  bidder?: boolean
  /** Titles are issued to the company of this name. */
  company?: string
  /** Has begun to pay by wire or bank transfer. */
  transferOpen?: boolean
  /** Number of vehicles bought and not paid yet. */
  purchases?: number
  /** Security on file; what was not paid online does not go back online. */
  deposit?: { amount: number; online: boolean }
  /** Money on the account that belongs to no invoice. */
  funds?: number
  /** Number of saved searches at the start. */
  savedSearches?: number
  /** Documents in every state, not only a good one. */
  papers?: boolean
}

type Seed = Omit<Member, 'number' | 'email' | 'lastName' | 'membership' | 'firstName'> & Partial<Member>

const SEEDS: Seed[] = [
  { user: 'anna', purpose: 'bids, purchases, offers, invoices and a watch list; start here', lastName: 'Becker', busy: true, buysBreakers: true, savedSearches: 3 },
  { user: 'ben', purpose: 'new member: every list is empty', lastName: 'Carter' },
  { user: 'password', purpose: 'must change an expired password', firstName: 'Paula', lastName: 'Reyes', passwordExpired: true },
  { user: 'terms', purpose: 'has not accepted the member terms', firstName: 'Theo', lastName: 'Marsh', termsOpen: true },
  { user: 'text', purpose: 'is asked to consent to text messages', firstName: 'Tess', lastName: 'Lindqvist', textConsentOpen: true },
  { user: 'email', purpose: 'has no e-mail address on file', firstName: 'Emil', lastName: 'Novak', emailMissing: true },
  { user: 'questions', purpose: 'has no security questions (Germany, Spain, Finland)', firstName: 'Quentin', lastName: 'Ferrer', questionsMissing: true },
  { user: 'identity', purpose: 'must verify identity (United States, Canada)', firstName: 'Ida', lastName: 'Holm', identityOpen: true },
  { user: 'bank', purpose: 'is offered electronic bank payment', firstName: 'Bianca', lastName: 'Rossi', bankSetupOpen: true, busy: true },
  { user: 'bankterms', purpose: 'must accept the terms of electronic bank payment', firstName: 'Boris', lastName: 'Petrov', bankTermsOpen: true },
  { user: 'licence', purpose: 'may not bid: no licence on file', firstName: 'Liam', lastName: 'Walsh', membership: 'BASIC', noLicence: true },
  { user: 'guest', purpose: 'guest account without a membership', firstName: 'Greta', lastName: 'Olsen', membership: 'GUEST', noLicence: true },
  { user: 'pending', purpose: 'registration waits for documents', firstName: 'Pedro', lastName: 'Alonso', pending: true, suspended: true },
  { user: 'unfinished', purpose: 'has not finished the registration', firstName: 'Una', lastName: 'Byrne', membership: 'GUEST', registration: { isPaid: false, isInformed: false }, noLicence: true },
  { user: 'expiring', purpose: 'membership ends in 12 days', firstName: 'Ewan', lastName: 'Fraser', membership: 'BASIC', daysLeft: 12 },
  { user: 'ended', purpose: 'membership has ended', firstName: 'Edda', lastName: 'Krüger', daysLeft: -3 },
  { user: 'suspended', purpose: 'signed in, but suspended for an unpaid invoice', firstName: 'Sana', lastName: 'Haddad', suspended: true, busy: true },
  { user: 'downgraded', purpose: 'went back to a guest account when the documents ran out', firstName: 'Dora', lastName: 'Silva', membership: 'GUEST', downgraded: true, noLicence: true, deposit: { amount: 250, online: true } },
  { user: 'collector', purpose: 'has as many saved searches as allowed', firstName: 'Cole', lastName: 'Turner', savedSearches: 20 },
  { user: 'locked', purpose: 'cannot sign in: account locked', firstName: 'Lotte', lastName: 'Vos', refused: 'ACCOUNT_LOCKED' },
  { user: 'limited', purpose: 'may win two lots for 3,000 in a live auction', firstName: 'Lina', lastName: 'Moss', allowance: { lots: 2, amount: 3000 } },
  { user: 'fees', purpose: 'is signed out by a live auction: membership fees are due', firstName: 'Fay', lastName: 'Doyle', feesDue: true },
  { user: 'inactive', purpose: 'has an inactive account in live auctions (Germany, Spain, Finland)', firstName: 'Ines', lastName: 'Kraft', inactive: true },
  { user: 'closed', purpose: 'cannot sign in: account suspended', firstName: 'Clara', lastName: 'Moreau', refused: 'ACCOUNT_SUSPENDED' },
  { user: 'deposit', purpose: 'basic member with a deposit of 100.50, which can be refunded', firstName: 'Denise', lastName: 'Porter', membership: 'BASIC', deposit: { amount: 100.5, online: true } },
  { user: 'check', purpose: 'basic member who paid the deposit by check', firstName: 'Chester', lastName: 'Moss', membership: 'BASIC', deposit: { amount: 300, online: false } },
  { user: 'owing', purpose: 'basic member with current and overdue invoices and every kind of payment method', firstName: 'Owen', lastName: 'Grant', membership: 'BASIC', purchases: 4, deposit: { amount: 500, online: true }, funds: 250 },
  { user: 'funds', purpose: 'has more money on the account than is owed', firstName: 'Fiona', lastName: 'Hale', purchases: 2, funds: 90000 },
  { user: 'ssn', purpose: 'has a social security number that a bank has to confirm (Finland)', firstName: 'Sanna', lastName: 'Niemi', socialSecurityNumber: '131052-308T', noLicence: true },
  { user: 'broker', purpose: 'broker: invoices name the bidder', firstName: 'Bruno', lastName: 'Lang', purchases: 3, broker: true },
  { user: 'amounts', purpose: 'confirms a bank account with two small amounts: 0.12 and 0.34', firstName: 'Amy', lastName: 'Pound', bankAmountsOpen: true },
  { user: 'transfer', purpose: 'has begun to pay by wire or bank transfer', firstName: 'Tamsin', lastName: 'Wells', transferOpen: true },
  { user: 'bidder', purpose: "bids for somebody else's account", firstName: 'Bill', lastName: 'Hartley', bidder: true },
  { user: 'company', purpose: 'buys as a company', firstName: 'Cora', lastName: 'Nash', company: 'Nash Motors Ltd' },
  { user: 'informed', purpose: 'has paid for the membership, and gives address and documents next', firstName: 'Ines', lastName: 'Parker', registration: { isPaid: true, isInformed: false }, noLicence: true },
  { user: 'payment', purpose: 'has given address and documents, and pays for the membership next', firstName: 'Petra', lastName: 'Quinn', membership: 'GUEST', registration: { isPaid: false, isInformed: true }, noLicence: true },
  { user: 'waiting', purpose: 'registers, and waits for a wire or bank transfer to arrive', firstName: 'Wanda', lastName: 'Hill', membership: 'GUEST', registration: { isPaid: false, isInformed: true }, transferOpen: true, noLicence: true },
  { user: 'marketing', purpose: 'is asked by which ways to get advertisements (United Kingdom, Ireland)', firstName: 'Maud', lastName: 'Ellis', marketingOpen: true },
  { user: 'papers', purpose: 'has documents that are good, about to expire, waiting and refused', firstName: 'Pia', lastName: 'Lund', papers: true },
  { user: 'refund', purpose: 'guest who has just paid for a membership, and can have it paid back', firstName: 'Rita', lastName: 'Funke', membership: 'GUEST', refundable: 'BASIC', noLicence: true },
]

export function makeMembers(): Member[] {
  return SEEDS.map((seed, index) => ({
    membership: 'PREMIER',
    firstName: seed.user[0]!.toUpperCase() + seed.user.slice(1),
    lastName: '',
    email: seed.emailMissing ? '' : `${seed.user}@example.com`,
    number: 100101 + index * 11,
    ...seed,
  }))
}

/** Bidders who are nobody's sample member. */
export const strangerNumber = (pick: number) => 900000 + pick
