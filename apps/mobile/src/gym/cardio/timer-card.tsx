/*
 * Draws a position that its caller has worked out and keeps no time itself. A steady phase counts
 * up towards its planned time and may pass it; the other kinds count down and name what follows.
 */
import { type CardioPhase, clock } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, light, Pill, T } from '@/ui';

import { PHASE_COLOR, phaseLabel } from './phase-look';
import type { Position } from './timeline';

/** Where the run stands: its phase, the time, and all phases side by side. */
export function TimerCard({ position, elapsed }: { position: Position; elapsed: number }) {
  const { phases, index, left } = position;
  const phase = phases[index];
  if (!phase) return null;
  // Counting up rounds down and counting down rounds up, so 0:00 shows at the start of the one and
  // only at the end of the other.
  const isSteady = phase.kind === 'steady';
  return (
    <Card style={styles.card}>
      {/* Each part as it begins: every second of the clock would be too much to hear. */}
      <View aria-live="polite">
        <Pill label={phaseLabel(phase)} kind={phase.kind === 'rest' ? 'ok' : 'accent'} />
      </View>
      <T v="big" role="timer" style={styles.clock}>
        {clock(isSteady ? Math.floor(elapsed) : Math.ceil(left))}
      </T>
      <T v="sub" muted num center>
        {isSteady ? planned(phase.sec, elapsed) : next(phases[index + 1])}
      </T>
      <View aria-hidden style={styles.bar}>
        {phases.map(({ kind, sec }, at) => {
          // With 60 of 240 s left the current part is 75% full. One of 0 s counts as full, which
          // avoids dividing by zero.
          const done = at < index ? 1 : at > index ? 0 : sec > 0 ? 1 - left / sec : 1;
          return (
            <View key={at} style={[styles.part, { flexGrow: Math.max(1, sec) }]}>
              <View style={[styles.fill, { width: `${done * 100}%`, backgroundColor: PHASE_COLOR[kind] }]} />
            </View>
          );
        })}
      </View>
    </Card>
  );
}

/**
 * The hint comes once the planned time is passed, not on reaching it.
 */
const planned = (sec: number, elapsed: number) =>
  `of ${clock(sec)}${elapsed > sec ? ' · keep going or finish' : ''}`;

const next = (phase?: CardioPhase) =>
  phase ? `Then ${phase.label.toLowerCase()} · ${clock(phase.sec)}` : 'Last one';

/**
 * A basis of 0 lets the parts' widths follow their seconds alone.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 4, paddingTop: 20 },
  clock: { fontSize: 76, lineHeight: 86, fontWeight: '600' },
  bar: { alignSelf: 'stretch', flexDirection: 'row', gap: 3, marginTop: 16 },
  part: {
    flexBasis: 0,
    minWidth: 2,
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: light.track,
  },
  fill: { height: '100%' },
});
