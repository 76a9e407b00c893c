/*
 * Draws the remaining time of an open lot as a shrinking arc on a coloured track, with the
 * children in the middle. Ring picks the colours from the standing and mounts TimeLeft only while
 * there is time to show. TimeLeft then redraws itself with every animation frame, without
 * rendering Ring or its children again.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { theme } from '../../../ui/theme'
import { ringProgress } from '../sale/ringProgress'
import type { Block } from '../sale/saleState'
import type { Standing } from './chooseNews'

const STROKE = 8
const CENTRE = 50
/**
 * The stroke lies half outside the radius: 50 - 4 - 1 = 45 puts its outer edge at 49, just inside
 * the view box of 100.
 */
const RADIUS = CENTRE - STROKE / 2 - 1
const LENGTH = 2 * Math.PI * RADIUS

const { tones, colors } = theme
const COLOURS: Record<Standing, { time: string; track: string }> = {
  leads: { time: tones.success.solid, track: '#c4e5cb' },
  trails: { time: tones.danger.solid, track: '#f7cfcf' },
  gone: { time: colors.border, track: colors.border },
  neutral: { time: tones.info.solid, track: colors.border },
}

interface RingProps {
  block: Block
  standing: Standing
  size: number
  children: ReactNode
}

/** The time that is left for a bid, around whatever stands inside. */
export function Ring({ block, standing, size, children }: RingProps) {
  const { time, track } = COLOURS[standing]
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <Svg width={size} height={size} viewBox="0 0 100 100" style={StyleSheet.absoluteFill} aria-hidden>
        <Circle cx={CENTRE} cy={CENTRE} r={RADIUS} fill="none" strokeWidth={STROKE} stroke={track} />
        {block.phase === 'open' && standing !== 'gone' && <TimeLeft key={block.since} {...block} color={time} />}
      </Svg>
      {children}
    </View>
  )
}

function TimeLeft({ since, seconds, color }: Pick<Block, 'since' | 'seconds'> & { color: string }) {
  // Ring keys this component by since, so a new start mounts it anew and this first value is never
  // left over from the previous run.
  const [left, setLeft] = useState(() => 1 - ringProgress(Date.now() - since, seconds))
  useEffect(() => {
    // Each frame asks for the next until nothing is left. The variable holds the latest request,
    // so the cleanup cancels the right one.
    let frame = requestAnimationFrame(function draw() {
      const next = 1 - ringProgress(Date.now() - since, seconds)
      setLeft(next)
      if (next > 0) frame = requestAnimationFrame(draw)
    })
    return () => cancelAnimationFrame(frame)
  }, [since, seconds])
  // Round line caps would leave a dot even at length zero.
  if (left <= 0) return null
  // A quarter left draws about 70.7 of 282.7. The rotation makes the arc begin at the top instead
  // of the right.
  return (
    <Circle
      cx={CENTRE}
      cy={CENTRE}
      r={RADIUS}
      fill="none"
      strokeWidth={STROKE}
      strokeLinecap="round"
      stroke={color}
      strokeDasharray={`${LENGTH * left} ${LENGTH}`}
      transform={`rotate(-90 ${CENTRE} ${CENTRE})`}
    />
  )
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', gap: 3 },
})
