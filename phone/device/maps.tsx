import { useEffect, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'

/** Maps are drawn by the platform: here what stands on them lies in a plain view. */
export function Map({ 'aria-label': label, onDidFinishLoadingMap, children }: ViewProps & { onDidFinishLoadingMap?: () => void }) {
  useEffect(() => onDidFinishLoadingMap?.(), [onDidFinishLoadingMap])
  return <View aria-label={label}>{children}</View>
}

export const Marker = ({ children }: { children: ReactNode }) => <View>{children}</View>

export const Camera = () => null
