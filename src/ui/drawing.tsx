/*
 * Hands on the components of react-native-svg under short names, each typed by the props that it
 * takes.
 */
import type { ComponentType } from 'react'
import Drawing, { Circle as DrawnCircle, Path as DrawnPath, type CircleProps, type PathProps, type SvgProps } from 'react-native-svg'

/** What icons and signs are made of. */
export const Svg: ComponentType<SvgProps> = Drawing
export const Path: ComponentType<PathProps> = DrawnPath
export const Circle: ComponentType<CircleProps> = DrawnCircle
