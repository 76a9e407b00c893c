import { makeAutoObservable, runInAction } from 'mobx'
import { i18n } from '../../i18n/i18n'
import { pictures } from '../../platform/pictures'
import type { Picture } from '../../platform/pictureTypes'
import type { MemberDocument } from '../../services/documentConverters'
import type { DocumentUpload } from '../../services/backEnds/backEnd'
import { documentsApi } from '../../services/documentsApi'
import type { SiteDefinition } from '../../site/siteDefinition'
import { watchSession } from '../../state/member/memberSession'
import { safeRequest, type Outcome } from '../../state/requests/safeRequest'
import { sizeLimit, tooLargeText, uploadFailureText } from './uploadFailure'

type UploadProgress =
  | { is: 'chosen' }
  | { is: 'sending'; share: number }
  | { is: 'sent'; memberDocumentId?: MemberDocument['memberDocumentId'] }
  | { is: 'refused'; text: string }
  /** Nobody can tell whether it has arrived. */
  | { is: 'unknown'; text: string }
  /** The picture cannot be sent; another one can. */
  | { is: 'unusable'; text: string }

export interface QueuedDocument {
  readonly id: number
  upload: DocumentUpload
  progress: UploadProgress
}

interface Surroundings {
  site: SiteDefinition
  /** Nobody while a visitor registers. */
  memberId?: number
  /** Documents on file as they are now: another tab or device may have added some. */
  readOnFile: () => Promise<readonly MemberDocument[]>
  /** The session has ended while a document was on its way. */
  onExpired: () => void
  /** A document is on file now. */
  onArrived: () => void
  /** All is sent after the form was closed; what is wrong, if anything. */
  onLeft: (failure?: string) => void
}

/** A form that was closed may still be sending; the next one waits for it. */
let turn = Promise.resolve()

const attachmentsOf = (documents: readonly MemberDocument[], id: MemberDocument['memberDocumentId']) =>
  JSON.stringify(documents.find(({ memberDocumentId }) => memberDocumentId === id)?.attachments)

/** Read too late: its form has closed, or its row has gone. */
function leaveOut(picture?: Picture | 'unreadable'): void {
  if (typeof picture === 'object') pictures.forget(picture.uri)
}

/** The documents of one form: chosen, on their way, sent or failed. It lives as long as its form is open. */
export class UploadQueue {
  documents: QueuedDocument[] = []
  isSending = false
  /** A picture is chosen that will join the others in a moment: whoever goes on now would leave it behind. */
  isReading = false
  private isClosed = false
  private lastId = 0
  /** What was on file before the first one went whose fate is open, and how many have come to it since. */
  private before?: readonly MemberDocument[]
  private arrived = 0

  constructor(private readonly around: Surroundings) {
    makeAutoObservable<this, 'around' | 'before' | 'arrived' | 'lastId'>(
      this,
      { around: false, before: false, arrived: false, lastId: false },
      { autoBind: true },
    )
  }

  setReading(isReading: boolean): void {
    this.isReading = isReading
  }

  /** Without a picture for a number that needs none. */
  add(facts: DocumentUpload, picture?: Picture | 'unreadable'): void {
    if (this.isClosed) return leaveOut(picture)
    this.documents.push({ id: (this.lastId += 1), upload: facts, progress: { is: 'chosen' } })
    if (picture) this.setPicture(this.lastId, picture)
  }

  /** In place of one that failed, or that the service would not take. */
  setPicture(id: number, picture: Picture | 'unreadable'): void {
    const document = this.find(id)
    if (!document) return leaveOut(picture)
    this.forgetPicture(document)
    if (picture === 'unreadable') {
      document.progress = { is: 'unusable', text: i18n.translate('documentUpload.unreadable') }
    } else if (picture.bytes > sizeLimit(this.around.site)) {
      pictures.forget(picture.uri)
      document.progress = { is: 'unusable', text: tooLargeText(this.around.site) }
    } else {
      document.upload = { ...document.upload, fileUri: picture.uri }
      document.progress = { is: 'chosen' }
    }
  }

  remove(id: number): void {
    const document = this.find(id)
    if (document) this.forgetPicture(document)
    this.documents = this.documents.filter((other) => other !== document)
  }

  /** The form closes. What was sent off goes on, and its member hears how it ended. */
  close(): void {
    this.isClosed = true
    if (!this.isSending) this.forgetAll()
  }

  private forgetAll(): void {
    this.documents.forEach(this.forgetPicture)
    this.documents = []
  }

  get isComplete(): boolean {
    return this.documents.every(({ progress }) => progress.is === 'sent')
  }

  /** Sends one after another what has not arrived yet; what fails holds up nothing. */
  async send(referenceId?: string): Promise<void> {
    if (this.isSending) return
    this.isSending = true
    const isSameSession = watchSession()
    const sending = turn.then(() => this.sendAll(isSameSession, referenceId))
    turn = sending.catch(() => {})
    return sending
  }

  private async sendAll(isSameSession: () => boolean, referenceId?: string): Promise<void> {
    try {
      if (isSameSession() && this.around.memberId && !this.documents.some(({ progress }) => progress.is === 'unknown')) {
        this.before = await this.around.readOnFile().catch(() => undefined)
        this.arrived = 0
      }
      for (const { id, progress } of this.documents.slice()) {
        if (!isSameSession()) break
        if (progress.is === 'sent' || progress.is === 'unusable' || !this.find(id)) continue
        if (progress.is === 'unknown' && !(await this.mayGoAgain(id))) continue
        await this.sendOne(id, referenceId)
      }
    } finally {
      runInAction(() => (this.isSending = false))
      if (this.isClosed) {
        if (isSameSession()) this.around.onLeft(this.documents.map(({ progress }) => ('text' in progress ? progress.text : '')).find(Boolean))
        this.forgetAll()
      }
    }
  }

  private async sendOne(id: number, referenceId?: string): Promise<void> {
    const { memberId = 0, onExpired } = this.around
    const upload = { ...this.find(id)?.upload, referenceId }
    const report = (progress: UploadProgress) => this.report(id, progress)
    report({ is: 'sending', share: 0 })
    const outcome = await safeRequest({
      kind: 'documentUpload',
      subject: 'documents:upload',
      isStillWanted: 'harmless',
      async send() {
        const answer = await documentsApi.upload(upload, memberId, (share) => report({ is: 'sending', share }))
        if (answer.status === 401 && memberId) onExpired()
        return answer
      },
      proof: documentsApi.hasTaken,
      // A connection that breaks can send a file twice, and the second one is refused.
      readAgain: async ({ result }) => (result === 'done' ? undefined : this.lookFor(upload)),
    })
    if (outcome?.result === 'done') this.countIn(upload)
    report(outcome ? this.progressAfter(outcome) : { is: 'chosen' })
  }

  private progressAfter(outcome: Outcome): UploadProgress {
    if (outcome.result === 'done') return { is: 'sent', memberDocumentId: outcome.data?.memberDocumentId }
    if (outcome.result === 'unknown') return { is: 'unknown', text: i18n.translate('documentUpload.notKnown') }
    return { is: 'refused', text: uploadFailureText(outcome.answer, this.around.site) }
  }

  /** After a lost answer nothing is sent twice, as long as that can be found out. */
  private async mayGoAgain(id: number): Promise<boolean> {
    const upload = this.find(id)?.upload
    if (!upload) return false
    if (!this.before) return true
    const found = await this.lookFor(upload).catch(() => undefined)
    if (found === 'done') {
      this.countIn(upload)
      this.report(id, { is: 'sent' })
    }
    // Another picture in the same place does no harm.
    return found === 'refused' || (!found && !!upload.replaced)
  }

  private countIn({ replaced }: DocumentUpload): void {
    if (!replaced) this.arrived += 1
    this.around.onArrived()
  }

  /** Whether a document has arrived whose answer was lost; nothing where that does not show. */
  private async lookFor({ replaced }: DocumentUpload): Promise<'done' | 'refused' | undefined> {
    if (!this.before) return undefined
    const now = await this.around.readOnFile()
    if (replaced) {
      const { memberDocumentId } = replaced
      // A new picture may take the number of the old one along, and its day.
      return attachmentsOf(now, memberDocumentId) === attachmentsOf(this.before, memberDocumentId) ? undefined : 'done'
    }
    return now.length > this.before.length + this.arrived ? 'done' : 'refused'
  }

  /** Its row may have gone meanwhile, with the whole form. */
  private report(id: number, progress: UploadProgress): void {
    const document = this.find(id)
    if (!document) return
    document.progress = progress
    if (progress.is === 'sent') this.forgetPicture(document)
  }

  private find(id: number): QueuedDocument | undefined {
    return this.documents.find((document) => document.id === id)
  }

  /** The copy on the device; the member's own picture stays. */
  private forgetPicture(document: QueuedDocument): void {
    const { fileUri, ...facts } = document.upload
    if (!fileUri) return
    pictures.forget(fileUri)
    document.upload = facts
  }
}
