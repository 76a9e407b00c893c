/*
 * Holds whether a modal is shown, the function that builds its content and the style that goes
 * with it, as MobX observables. Showing and hiding each set all three fields in one action, so
 * observers react after the last assignment and see no half-changed dialog. Methods are bound, so
 * they can be passed on as callbacks.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

type BuildView = () => ReactNode

/** The one dialog of the screens that read observable stores; showing another replaces it. */
export class LayoutStore {
  private showsModal = false
  private innerView?: BuildView = undefined
  private innerViewStyle?: StyleProp<ViewStyle> = undefined

  constructor() {
    // Just the references are observed, so the function and the style are kept as handed in. The
    // private fields are named in the type argument because TypeScript would otherwise reject
    // their overrides.
    makeAutoObservable<this, 'innerView' | 'innerViewStyle'>(
      this,
      { innerView: observableRef, innerViewStyle: observableRef },
      { autoBind: true },
    )
  }

  getShowLayoutModalWrapper() {
    return this.showsModal
  }
  getModalWrapperInnerView() {
    return this.innerView
  }
  getModalInnerViewStyle() {
    return this.innerViewStyle
  }

  showLayoutModalWrapper(innerView: BuildView, style?: StyleProp<ViewStyle>) {
    this.innerViewStyle = style
    this.innerView = innerView
    this.showsModal = true
  }
  hideLayoutModal() {
    this.showsModal = false
    this.innerView = undefined
    this.innerViewStyle = undefined
  }
}

export const layoutStore = new LayoutStore()
