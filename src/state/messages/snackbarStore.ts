import { makeAutoObservable, observableRef } from 'mobx'
import type { ExternalLinkKey } from '../../site/externalLinks'
import { onMemberLeft } from '../member/memberSession'

export type ToastKind = 'general' | 'warning' | 'success' | 'error'

export interface MessagePart {
  text: string
  /** The words open this page. */
  link?: ExternalLinkKey
}

export interface Toast {
  kind: ToastKind
  text: string
  /** In place of the text, where some of its words lead somewhere. */
  parts?: readonly MessagePart[]
}

const ORDER: ToastKind[] = ['general', 'warning', 'success', 'error']

/** Messages that wait for the toast host, at most one of each kind. */
class SnackbarStore {
  private pending: Partial<Record<ToastKind, Toast>> = {}

  constructor() {
    makeAutoObservable<this, 'pending'>(this, { pending: observableRef }, { autoBind: true })
  }

  showGeneralMessage(text = '') {
    this.add({ kind: 'general', text })
  }
  showWarningMessage(text = '') {
    this.add({ kind: 'warning', text })
  }
  showSuccess(text = '') {
    this.add({ kind: 'success', text })
  }
  /** Without a text the host says that something went wrong. */
  showError(text = '', parts?: readonly MessagePart[]) {
    this.add({ kind: 'error', text, parts })
  }

  /** What to show next. */
  getToast(): Toast | undefined {
    return ORDER.map((kind) => this.pending[kind]).find(Boolean)
  }
  hideSnackbar() {
    this.pending = {}
  }

  private add(toast: Toast) {
    this.pending = { ...this.pending, [toast.kind]: toast }
  }
}

export const snackbarStore = new SnackbarStore()

onMemberLeft(snackbarStore.hideSnackbar)
