import { onMemberLeft } from '../../../state/member/memberSession'

/** What the member has offered in this session, by lot: the global stack does not tell it afterwards. */
export const acceptedOffers = new Map<number, number>()

onMemberLeft(() => acceptedOffers.clear())
