/*
 * Draws a finished `MuscleView`: the coloured body pair, its legends, a row for each muscle with a
 * segmented bar, and a closing note. The counting is done before it gets here; this code only
 * turns sets into lengths, all against `WEEKLY_SETS_MAX`, so bars can be compared with each other
 * and with the scale above them. Muscles without a weekly target come in a block of their own, and
 * empty blocks are left out.
 */
import { clamp, WEEKLY_SETS_MAX, WEEKLY_SETS_MIN } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { HAIRLINE, light, Pill, T, useMotion } from '@/ui';
import { BodyPair } from '@/ui/figures';
import { MovingView } from '@/ui/moving';

import { growing } from './growing';
import { fmtSets, labelOf } from './muscle-goals';
import type { MuscleBar, MuscleView } from './muscle-view';
import { Swatches } from './swatches';

export interface MuscleViewCardProps {
  view: MuscleView;
  sex: 'female' | 'male';
  /**
   * With a plan each muscle may have its own goal, so the scale drops the one shared "optimal"
   * mark.
   */
  planned: boolean;
  /** The bars fill up from nothing. */
  grows?: boolean;
  /**
   * Of the body pair only; the rows take what they need.
   */
  height?: number;
}

/** The coloured body with its legends, and a bar for each muscle. */
export const MuscleViewBody = ({ view, sex, planned, grows, height = 170 }: MuscleViewCardProps) => (
  <>
    <BodyPair sex={sex} fills={view.fills} height={height} />
    {view.legends.map((items) => (
      <Swatches key={items[0]?.label} items={items} />
    ))}
    <View>
      {view.bars.length > 0 && <VolumeScale planned={planned} />}
      {view.bars.map((bar) => (
        <MuscleRow key={bar.muscle} {...bar} grows={grows} />
      ))}
      {view.others && view.others.length > 0 && (
        <>
          <View style={styles.divider}>
            <T v="cap" muted>
              Also worked · no weekly target
            </T>
          </View>
          {view.others.map((bar) => (
            <MuscleRow key={bar.muscle} {...bar} />
          ))}
        </>
      )}
      {view.foot && (
        <View style={styles.divider}>
          <T v="cap" muted>
            {view.foot}
          </T>
        </View>
      )}
    </View>
  </>
);

/** What the bars' length means. */
const VolumeScale = ({ planned }: { planned: boolean }) => (
  <View style={styles.scale}>
    <T style={styles.scaleText}>0</T>
    {!planned && <T style={[styles.scaleText, styles.strong]}>{WEEKLY_SETS_MIN} optimal</T>}
    <T style={styles.scaleText}>{WEEKLY_SETS_MAX} max results</T>
  </View>
);

/**
 * `sets` is the number written out, while `parts` give the bar its length and colours. An
 * undefined `goal` leaves the tick out.
 */
const MuscleRow = ({ muscle, caption, sets, goal, badge, parts, grows }: MuscleBar & { grows?: boolean }) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <View style={styles.name}>
        <T style={styles.label}>{labelOf(muscle)}</T>
        {caption && (
          <T v="cap" muted>
            {caption}
          </T>
        )}
      </View>
      {badge && (
        <View>
          <Pill {...badge} />
        </View>
      )}
      <T num style={styles.sets}>
        {fmtSets(sets)}
      </T>
    </View>
    <SegmentBar parts={parts} goal={goal} grows={grows} />
  </View>
);

/** Sets on a track that ends where more bring nothing; a tick marks the goal. */
function SegmentBar({ parts, goal, grows }: Pick<MuscleBar, 'parts' | 'goal'> & { grows?: boolean }) {
  // With reduced motion the bars appear at their final length at once.
  const { reduce } = useMotion();
  // Clamped, so half of `WEEKLY_SETS_MAX` gives "50%" and a goal beyond the maximum puts its tick
  // at the right end. Parts are clamped one by one; what they exceed together is cut off by the
  // track's hidden overflow.
  const share = (sets: number) => `${clamp(sets / WEEKLY_SETS_MAX, 0, 1) * 100}%` as const;
  return (
    <View>
      <View style={styles.track}>
        <MovingView style={[styles.parts, grows && !reduce && growing]}>
          {parts.map(({ sets, color }) => (
            <View key={color} style={{ width: share(sets), backgroundColor: color }} />
          ))}
        </MovingView>
      </View>
      {goal !== undefined && <View style={[styles.goal, { left: share(goal) }]} />}
    </View>
  );
}

/**
 * The goal tick is a sibling of the track, not its child, because the track hides overflow: 14
 * high from top -3, it sticks out 3 above and below the 8 high track.
 */
const styles = StyleSheet.create({
  scale: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: 6 },
  scaleText: { fontSize: 11, lineHeight: 14, color: light.text2 },
  // Stands over the middle of the bars, whatever the texts beside it take.
  strong: {
    position: 'absolute',
    left: 0,
    right: 0,
    textAlign: 'center',
    fontWeight: '700',
    color: light.text,
  },

  row: { gap: 8, paddingTop: 10, paddingBottom: 14, borderTopWidth: HAIRLINE, borderColor: light.hairline },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  label: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  sets: { minWidth: 34, fontSize: 17, lineHeight: 22, fontWeight: '700', textAlign: 'right' },

  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: light.track },
  parts: { flexDirection: 'row', height: 8, width: '100%' },
  goal: { position: 'absolute', top: -3, width: 2, height: 14, marginLeft: -1, backgroundColor: light.text },
  divider: { paddingVertical: 10, borderTopWidth: HAIRLINE, borderColor: light.hairline },
});
