import { piecesOf } from '../i18n/fillText'
import { Text, type TextProps } from './Text'

interface Gap {
  text: string
  /** Makes a link of the words; others stand out. */
  onPress?: () => void
  /** Of a link that leads on, not one that explains the sentence. */
  isStrong?: boolean
  testId?: string
}

interface SentenceProps extends Omit<TextProps, 'children'> {
  text: string
  /** What fills "#{name}". */
  gaps: Readonly<Record<string, Gap>>
}

const STRONG = { body: 'bodyStrong', small: 'label', note: 'noteStrong', caption: 'caption' } as const

/** A text with links, or words that stand out, wherever its language has them. */
export const Sentence = ({ text, gaps, variant = 'body', ...look }: SentenceProps & { variant?: keyof typeof STRONG }) => (
  <Text variant={variant} {...look}>
    {piecesOf(text).map((piece) => {
      const gap = gaps[piece.slice(2, -1)]
      if (!gap) return piece
      if (!gap.onPress) return <Text key={piece} variant={STRONG[variant]}>{gap.text}</Text>
      return (
        <Text key={piece} variant={gap.isStrong ? STRONG[variant] : variant} color="link" role="link" onPress={gap.onPress} testID={gap.testId}>
          {gap.text}
        </Text>
      )
    })}
  </Text>
)
