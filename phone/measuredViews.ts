import { jest } from '@jest/globals'
import type { Component, ComponentClass } from 'react'
import { StyleSheet, type LayoutChangeEvent, type ViewProps } from 'react-native'
import { SCREEN } from './device/device'

const ROW_HEIGHT = 48

function heightOf({ style }: ViewProps): number {
  const { flex, height, position } = StyleSheet.flatten(style) ?? {}
  if (typeof height === 'number') return height
  return flex || position === 'absolute' ? SCREEN.height : ROW_HEIGHT
}

/** Nothing is laid out here, but drawers, panels, lists and pickers wait for their size: what fills its place gets the screen's, the rest that of a row. */
function measured(name: string, size: (props: ViewProps) => number) {
  jest.doMock(`react-native/Libraries/Components/${name}/${name}`, () => {
    const view = jest.requireActual<{ default: ComponentClass<ViewProps> }>(`@react-native/jest-preset/jest/mocks/${name}`)
    Object.assign(view.default.prototype, {
      componentDidMount(this: Component<ViewProps>) {
        const layout = { x: 0, y: 0, width: SCREEN.width, height: size(this.props) }
        this.props.onLayout?.({ nativeEvent: { layout }, persist() {} } as LayoutChangeEvent)
      },
      measureInWindow(this: Component<ViewProps>, tell: (x: number, y: number, width: number, height: number) => void) {
        tell(0, 0, SCREEN.width, size(this.props))
      },
    })
    return view
  })
}

export function measureViews(): void {
  measured('View', heightOf)
  measured('ScrollView', () => SCREEN.height)
}
