/*
 * Draws the card that heads a workout's summary, in one of two forms. Without a record it shows
 * the workout's name, exercise count and date; with one, the first record's lift, load and
 * estimated max take over and a burst of strokes is drawn behind them. The caller hands in the
 * finished records, and `fresh` changes no more than the wording of the pill.
 */
import { counted, dotted, type GymWorkout, loggedExercises, type NewPR, workoutName } from '@brovik/shared';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { maximumBasis } from '@/gym/exercises/lift-history';
import { exerciseCount, shortDate } from '@/gym/session';
import { fmtMass, wholeChange, wholeMass } from '@/store/mass';
import { useUnitFor } from '@/store/units';
import { Card, light, Pill, T, Title } from '@/ui';

export interface HeroCardProps {
  workout: GymWorkout;
  /** Largest gain first. */
  records: readonly NewPR[];
  /** It was saved just now. */
  fresh: boolean;
}

/** What the workout was, or the record that it set. */
export function HeroCard({ workout, records, fresh }: HeroCardProps) {
  const unitFor = useUnitFor();
  // The first record gets the headline and the rest are merely counted, so the order of the list
  // decides what is shown. An empty list leaves `record` undefined, which picks the plain form.
  const [record, ...more] = records;
  if (!record)
    return (
      <Card level={2} style={styles.card}>
        <View>
          <Pill icon="check" label={fresh ? 'Workout complete' : shortDate(workout.date)} />
        </View>
        <Title style={styles.title}>{workoutName(workout)}</Title>
        <T v="sub" muted center>
          {dotted(
            workout.exercises.length > 0 && exerciseCount(loggedExercises(workout)),
            shortDate(workout.date),
          )}
        </T>
      </Card>
    );

  const { name, key, weightLb, reps, e1rm, prev } = record;
  const unit = unitFor(name, key);
  // Worked out in the unit that the lift is shown in. Zero or less drops the "up" part from the
  // line below.
  const gain = wholeChange(prev, e1rm, unit);
  const others = more.length > 0 ? ` · ${counted(more.length, 'more PR')}` : '';
  return (
    <Card level={2} style={styles.card}>
      <Burst />
      <View>
        <Pill icon="trophy" label={fresh ? 'New PR' : `PR · ${shortDate(workout.date)}`} />
      </View>
      <Title style={styles.title}>{`${name} ${fmtMass(weightLb, unit)}\u00a0×\u00a0${reps}`}</Title>
      <T v="sub" muted num center>
        {`est. max ${wholeMass(e1rm, unit)} ${unit}${maximumBasis(key)}${gain > 0 ? ` · up ${gain}` : ''}${others}`}
      </T>
    </Card>
  );
}

const BURST = { width: 338, height: 60 };
/** The directions, from straight up, in which strokes and dots fly off. */
const RAYS = [-66, -54, -40, -24, 24, 40, 54, 66];

function Burst() {
  // Turns an angle and a distance into a point, measured from the middle of the bottom edge.
  // Sideways distance is stretched 1.9 times, so equal distances lie on a flat arc. SVG's y grows
  // downwards, hence the minus: `at(0, 60)` is x 169, y 0, the middle of the top edge.
  const at = (degrees: number, far: number) => {
    const angle = (degrees * Math.PI) / 180;
    return { x: BURST.width / 2 + Math.sin(angle) * far * 1.9, y: BURST.height - Math.cos(angle) * far };
  };
  return (
    <View aria-hidden style={styles.burst}>
      <Svg {...BURST} opacity={0.9}>
        {RAYS.map((degrees, place) => {
          const isShort = place % 2 === 0;
          // Before the stretch, strokes at even places run from 52 to 60 and the others from 44 to
          // 54. The first, at -66 degrees, starts near x 79, y 39.
          const [from, to] = [at(degrees, isShort ? 52 : 44), at(degrees, isShort ? 60 : 54)];
          const dot = at(degrees + 9, isShort ? 46 : 54);
          // `place % 3` is 0 at places 0, 3 and 6, which take the second stroke colour.
          return (
            <Fragment key={degrees}>
              <Path
                d={`M${from.x} ${from.y}L${to.x} ${to.y}`}
                stroke={place % 3 ? light.accent : light.muscleEnough}
                strokeWidth={3}
                strokeLinecap="round"
              />
              <Circle cx={dot.x} cy={dot.y} r={2.5} fill={isShort ? light.muscleSome : light.accent} />
            </Fragment>
          );
        })}
      </Svg>
    </View>
  );
}

/**
 * The burst is positioned absolutely, so it takes no part in the card's layout or gaps, and it
 * lets touches through.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingVertical: 24, overflow: 'hidden' },
  title: { textAlign: 'center' },
  burst: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
});
