/*
 * Renders the browser's own svg, path and circle elements from the props of react-native-svg. The
 * style of the outer one is flattened, because a DOM element takes one plain object.
 */
import type { ComponentType, CSSProperties, SVGProps } from 'react'
import { StyleSheet } from 'react-native'
import type { CircleProps, PathProps, SvgProps } from 'react-native-svg'

/** The browser draws these itself. */
export const Svg: ComponentType<SvgProps> = ({ style, ...props }) => (
  <svg {...(props as SVGProps<SVGSVGElement>)} style={StyleSheet.flatten(style) as CSSProperties} />
)
export const Path: ComponentType<PathProps> = (props) => <path {...(props as SVGProps<SVGPathElement>)} />
export const Circle: ComponentType<CircleProps> = (props) => <circle {...(props as SVGProps<SVGCircleElement>)} />
