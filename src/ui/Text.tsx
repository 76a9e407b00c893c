import { isValidElement, type ReactNode } from 'react'
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native'
import { readsFromRight } from '../i18n/readingOrder'
import { device } from '../platform/device'
import { theme, type ColorName, type Tone, type TypeName } from './theme'
import { typeface } from './typeface'

export interface TextProps extends NativeTextProps {
  variant?: TypeName
  color?: ColorName
  /** Colours the words by their meaning; wins over `color`. */
  tone?: Tone
  center?: boolean
  /** Figures of equal width, for amounts below each other and times that run. */
  figures?: boolean
  /** Makes the text a heading for a screen reader, of this level. */
  heading?: 1 | 2 | 3
}

/** A browser's keyboard would pass over words that can be pressed. */
const reachedByKeys = (press: () => void) => ({
  tabIndex: 0,
  onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => nativeEvent.key === 'Enter' && press(),
})

const ARABIC = /[\u0600-\u06ff]/g

function wordsIn(children: ReactNode): string {
  if (Array.isArray(children)) return children.map(wordsIn).join('')
  if (isValidElement<{ children?: ReactNode }>(children)) return wordsIn(children.props.children)
  return typeof children === 'string' ? children : ''
}

/** Words that fill several lines of a phone at their size, and are not English before an Arabic link. */
function isArabicParagraph(children: ReactNode, size: number): boolean {
  const words = wordsIn(children)
  return words.length * size > 650 && (words.match(ARABIC) ?? []).length > words.length / 2
}

/** All words of the application: one type scale, not enlarged by the system's font setting. */
export function Text({ variant = 'body', color = 'text', tone, center, figures, heading, style, ...rest }: TextProps) {
  const { onPress } = rest
  return (
    <NativeText
      allowFontScaling={false}
      {...(device.isWeb && onPress && reachedByKeys(onPress as () => void))}
      {...(heading && { role: 'heading', 'aria-level': heading })}
      {...rest}
      style={[
        typeface,
        theme.type[variant],
        { color: tone ? theme.tones[tone].text : theme.colors[color] },
        // As on phones: a browser would align Arabic to the right, away from what stands below it.
        device.isWeb && { textAlign: 'left' },
        readsFromRight() && isArabicParagraph(rest.children, theme.type[variant].fontSize) && { textAlign: 'right', writingDirection: 'rtl' },
        center && { textAlign: 'center' },
        figures && { fontVariant: ['tabular-nums'] },
        style,
      ]}
    />
  )
}
