/*
 * Shows the score of each target muscle on a pair of figures and in rows that open to tell the
 * reason. MuscleScores holds which row is open and how far the reading of missing reasons has
 * come; MuscleRow draws from these and reports presses back. If a check-in has no reasons at all,
 * opening a row has useScans read them from the photos. The result comes back through the scan
 * prop, not through state kept here.
 */
import {
  type BodyScan,
  clamp,
  GYM_MUSCLE_LABEL,
  GYM_MUSCLES,
  type GymMuscle,
  TARGET_MUSCLES,
  type TargetMuscle,
} from '@brovik/shared';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { shortDate } from '@/gym/session';
import { growing, Swatches } from '@/gym/widgets';
import { THIS_DEVICE } from '@/native/this-device';
import { BrovikIcon, Card, HAIRLINE, light, Press, T, useMotion } from '@/ui';
import { BodyPair } from '@/ui/figures';
import { MovingView } from '@/ui/moving';

import { DeltaPill } from '../delta-pill';
import { PhotosNotOnPhone } from '../scan-api';
import { useScans } from '../scan-store';
import { SCORE_LEGEND } from '../score-legend';
import { scanFills, seen, signed } from '../scores';

/** How far the photos have been read for the reasons of older scores. */
type Reading = 'idle' | 'reading' | 'failed' | 'not_here';

/**
 * Shown in an open row whose muscle has no reason of its own. The idle text therefore also covers
 * a check-in where other muscles did get one.
 */
const READING_TEXT: Record<Reading, string> = {
  idle: 'No reason came back for this one.',
  reading: "Reading this check-in's photos for why. Your scores stay as they are.",
  failed: "Couldn't read the photos. Close this and open it again to try again.",
  not_here: `This check-in's photos aren't on ${THIS_DEVICE}, so it has no reasons.`,
};

/**
 * The muscles without a row of their own; alsoLine puts them in one sentence below the list.
 */
const OTHERS = GYM_MUSCLES.filter((muscle) => !TARGET_MUSCLES.some((target) => target === muscle));

/** "Also: traps 61 · forearms not visible" */
function alsoLine(scan: BodyScan): string {
  // A score is rounded as in the rows, so 61.4 reads "traps 61". A muscle that wasn't seen is
  // still named, so that its absence isn't taken for an oversight.
  const each = OTHERS.map((muscle) => {
    const result = seen(scan, muscle);
    return `${GYM_MUSCLE_LABEL[muscle].toLowerCase()} ${result ? Math.round(result.score) : 'not visible'}`;
  });
  return `Also: ${each.join(' · ')}`;
}

/**
 * Without a previous check-in, the rows show no change and the heading has no date to compare
 * with.
 */
export interface MuscleScoresProps {
  scan: BodyScan;
  previous?: BodyScan;
  /** The figures come up now. */
  grows: boolean;
}

/** Every muscle's score, its change and, at a press, the reason for it. */
export function MuscleScores({ scan, previous, grows }: MuscleScoresProps) {
  const sex = useGymData((gym) => gym.sex);
  const [open, setOpen] = useState<GymMuscle>();
  const [reading, setReading] = useState<Reading>('idle');
  // One reason is enough to count the check-in as read. Muscles that lack one then show the idle
  // text, and opening them starts no request.
  const hasReasons = Object.values(scan.muscles).some(({ reason }) => reason);

  // Goes back to idle on success, since the reasons then show from the scan itself. If none came
  // back, opening a row later asks again.
  const readReasons = async () => {
    setReading('reading');
    try {
      await useScans.getState().explain(scan.id);
      setReading('idle');
    } catch (error) {
      // Photos that aren't here won't turn up by asking again, so that state ends the attempts
      // while this card is mounted. Other errors count as failed and leave the next opening free
      // to retry.
      setReading(error instanceof PhotosNotOnPhone ? 'not_here' : 'failed');
    }
  };
  // One row is open at a time: pressing the open one closes it, pressing another moves to that. In
  // this handler open still has its value from before the press, so the last check reads on
  // opening and not on closing.
  const press = (muscle: TargetMuscle) => {
    setOpen(open === muscle ? undefined : muscle);
    // Leaves out the reading state so that opening a second row while the first request runs
    // doesn't send another. Both rows then wait for the same answer.
    const isUnread = !hasReasons && reading !== 'reading' && reading !== 'not_here';
    if (open !== muscle && isUnread) void readReasons();
  };
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          By muscle
        </T>
        {previous && (
          <T v="cap" muted>
            vs {shortDate(previous.date)}
          </T>
        )}
      </View>
      <BodyPair sex={sex} fills={scanFills(scan)} height={180} />
      <Swatches items={SCORE_LEGEND} />
      <View>
        {TARGET_MUSCLES.map((muscle) => (
          <MuscleRow
            key={muscle}
            muscle={muscle}
            scan={scan}
            previous={previous}
            grows={grows}
            open={open === muscle}
            reading={reading}
            onPress={() => press(muscle)}
          />
        ))}
      </View>
      <View style={styles.also}>
        <T v="cap" muted>
          {alsoLine(scan)}
        </T>
        {!hasReasons && reading !== 'not_here' && (
          <T v="cap" muted>
            {`Check-ins from now on come with these. Older ones read their photos the first time you open a muscle, if the photos are on ${THIS_DEVICE}.`}
          </T>
        )}
      </View>
    </Card>
  );
}

/**
 * Takes the card's own props as well, because each row works out its score and change from the two
 * check-ins itself.
 */
interface MuscleRowProps extends MuscleScoresProps {
  muscle: TargetMuscle;
  open: boolean;
  reading: Reading;
  onPress: () => void;
}

/**
 * One muscle as a single press target. An unseen muscle is dimmed and disabled, has a dash for its
 * score and an empty bar. The bar's width is held to 0–100%, and it grows in just when the card
 * says so and reduced motion is off.
 */
function MuscleRow({ muscle, scan, previous, grows, open, reading, onPress }: MuscleRowProps) {
  const { reduce } = useMotion();
  const label = GYM_MUSCLE_LABEL[muscle];
  const result = seen(scan, muscle);
  const before = seen(previous, muscle);
  // Stays undefined for an unseen muscle, which is what brings up the dash. A real score of 0 is
  // shown as 0.
  const score = result && Math.round(result.score);
  // Needs the muscle to be seen in both check-ins. It is taken from the unrounded scores, so it
  // can differ from the numbers on screen: 61.4 after 60.6 is a change of 0.8, though both round
  // to 61. Since 0 is a valid change, the checks below compare with undefined.
  const change = result && previous && before && result.score - before.score;
  // Undefined or false when there is no change to tell; the filter in the label then drops it, so
  // no empty sentence is read out.
  const since = previous && change !== undefined && `${signed(change)} since ${shortDate(previous.date)}`;
  return (
    <Press
      aria-label={
        result
          ? [`${label}, ${score}`, open ? 'Hide why' : 'Why this score', since].filter(Boolean).join('. ')
          : `${label}, not visible in these photos`
      }
      aria-expanded={open}
      disabled={!result}
      feedback="tick"
      onPress={onPress}
      style={[styles.row, !result && styles.unseen]}
      hoveredStyle={styles.hovered}
      pressedStyle={styles.pressed}
    >
      <View style={styles.line}>
        <T style={styles.muscle}>{label}</T>
        {change !== undefined && (
          <View>
            <DeltaPill delta={change} />
          </View>
        )}
        {!result && (
          <T v="cap" muted>
            not visible in these photos
          </T>
        )}
        <T num style={styles.score}>
          {score ?? '—'}
        </T>
        {result && (
          <View style={[styles.badge, open && styles.badgeOpen]}>
            <View style={{ transform: [{ rotate: open ? '-90deg' : '90deg' }] }}>
              <BrovikIcon name="chev" size={12} color={open ? light.accent : light.text2} />
            </View>
          </View>
        )}
      </View>
      <View style={styles.track}>
        <MovingView style={grows && !reduce && growing}>
          <View style={[styles.bar, { width: `${clamp(result?.score ?? 0, 0, 100)}%` }]} />
        </MovingView>
      </View>
      {open && result && (
        <View style={styles.why}>
          {!result.reason && reading === 'reading' && <ActivityIndicator size={14} color={light.text2} />}
          <T v="cap" muted style={styles.fill}>
            {result.reason ?? READING_TEXT[reading]}
          </T>
        </View>
      )}
    </Press>
  );
}

/**
 * The track hides its overflow so that the bar keeps to the rounded ends while it grows.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  fill: { flex: 1 },
  row: { gap: 8, paddingVertical: 10, borderRadius: 8 },
  unseen: { opacity: 0.55 },
  hovered: { backgroundColor: light.hover },
  pressed: { opacity: 0.7 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  muscle: { flex: 1, fontSize: 15, lineHeight: 20, fontWeight: '600' },
  score: { minWidth: 26, fontSize: 17, lineHeight: 22, fontWeight: '700', textAlign: 'right' },
  badge: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.fill,
  },
  badgeOpen: { backgroundColor: light.accentSoft },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: light.track },
  bar: { height: 8, borderRadius: 4, backgroundColor: light.accent },
  why: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  also: { gap: 6, paddingTop: 10, borderTopWidth: HAIRLINE, borderColor: light.hairline },
});
