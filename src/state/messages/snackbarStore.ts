import { makeAutoObservable, observableRef } from 'mobx'
import { onMemberLeft } from '../member/memberSession'

export type ToastKind = 'general' | 'warning' | 'success' | 'error'

export interface Toast {
  kind: ToastKind
  text: string
  /** Code of the answer behind an error: some have a message of their own. */
  responseCode?: string | number
  /** Licence category of the lot that was refused. */
  category?: string
}

const ORDER: ToastKind[] = ['general', 'warning', 'success', 'error']

/** Messages that wait for the toast host, at most one of each kind. */
export class SnackbarStore {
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
  showError(text = '', responseCode?: string | number, category?: string) {
    this.add({ kind: 'error', text, responseCode, category })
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
