/*
 * Two cards that list facts about single lifts: heart rate against last time, and the targets for
 * next time. The facts arrive worked out, and each points to its lift by `place`, an index into
 * `workout.exercises`, so list and workout must belong together. An entry whose index finds no
 * lift draws nothing. An empty list would leave a bare heading, so the summary screen leaves the
 * card out then.
 */
import { type GymWorkout, workoutName } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { fmtMass, loadText } from '@/store/mass';
import { unitMark, useUnitFor } from '@/store/units';
import { BrovikIcon, Card, light, MONO, T } from '@/ui';

import { heartChange, type LiftHeart, type NextLift } from './workout-facts';

/** Each lift's average heart rate beside last time's. */
export function HeartByLift({ workout, hearts }: { workout: GymWorkout; hearts: readonly LiftHeart[] }) {
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <BrovikIcon name="heart" size={18} color={light.text2} />
        <T v="h3" role="heading" aria-level={2} style={styles.grow}>
          Heart rate by lift
        </T>
        <T v="cap" muted>
          vs last time
        </T>
      </View>
      {hearts.map((heart) => {
        // The index is also the row's key: the same lift can occur twice in a workout, so its name
        // would not be unique.
        const lift = workout.exercises[heart.place];
        // Without an earlier figure there is no change to tell, and the last column is left out.
        // With 130 now and 126 before it reads "↑ 4".
        const change = heartChange(heart);
        return (
          lift && (
            <View key={heart.place} style={styles.row}>
              <View style={styles.grow}>
                <T style={styles.name}>{lift.name}</T>
                <T v="cap" muted num>
                  {heart.before ? `Last time ${heart.before} avg` : 'First time with heart rate'}
                </T>
              </View>
              <T num style={styles.figure}>
                {heart.avgHr}
              </T>
              <T v="cap" muted>
                bpm
              </T>
              {change && (
                <T v="cap" muted num style={styles.change}>
                  {change}
                </T>
              )}
            </View>
          )
        );
      })}
    </Card>
  );
}

/** What the lifts of this workout ask for next time. */
export function NextProgression({ workout, next }: { workout: GymWorkout; next: readonly NextLift[] }) {
  const unitFor = useUnitFor();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <T v="h3" role="heading" aria-level={2} style={styles.grow}>
          {`${workoutName(workout)} next time`}
        </T>
        <T v="cap" muted>
          progression applied
        </T>
      </View>
      {next.map(({ place, target, usedLb }) => {
        const lift = workout.exercises[place];
        if (!lift) return null;
        // Looked up for each lift, as units can differ between lifts. The old and the new load in
        // a row share it, so they can be compared at a glance.
        const unit = unitFor(lift.name, lift.exerciseId);
        // `usedLb` is tested against undefined because 0 is a real load, as in a bodyweight lift,
        // and must still be shown struck out. A used load of 135 and a target of 140 for 5 stand
        // side by side, the old one crossed through.
        return (
          <View key={place} style={styles.row}>
            <View style={styles.grow}>
              <T style={styles.name}>{lift.name}</T>
              {target.note && (
                <T v="cap" muted>
                  {target.note}
                </T>
              )}
            </View>
            {usedLb !== undefined && (
              <T v="sub" muted num style={styles.used}>
                {fmtMass(usedLb, unit)}
              </T>
            )}
            <T num style={styles.figure}>
              {`${loadText(target.weightLb, unit)} × ${target.reps}${unitMark([target], unit)}`}
            </T>
          </View>
        );
      })}
    </Card>
  );
}

/**
 * `grow` takes the width that the figures leave, and its `minWidth` of 0 lets a long name shrink
 * to fit instead of pushing them out. `change` is at least 36 wide and right-aligned, so that
 * short changes end in line.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { fontSize: 16, lineHeight: 21 },
  used: { marginRight: 4, textDecorationLine: 'line-through' },
  figure: { fontFamily: MONO, fontSize: 15, lineHeight: 20, fontWeight: '600' },
  change: { minWidth: 36, textAlign: 'right' },
});
