import { counted, type GymWorkout, loggedExercises, type NewPR } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { shortDate } from '@/gym/session';
import { fmtMass, wholeMass } from '@/store/mass';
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
  const [record, ...more] = records;
  if (!record)
    return (
      <Card level={2} style={styles.card}>
        <View>
          <Pill icon="check" label={fresh ? 'Workout complete' : shortDate(workout.date)} />
        </View>
        <Title style={styles.title}>{workout.title}</Title>
        <T v="sub" muted center>
          {`${counted(loggedExercises(workout).length, 'exercise')} · ${shortDate(workout.date)}`}
        </T>
      </Card>
    );

  const { name, key, weightLb, reps, e1rm, prev } = record;
  const unit = unitFor(name, key);
  const others = more.length > 0 ? ` · ${counted(more.length, 'more PR')}` : '';
  return (
    <Card level={2} style={styles.card}>
      <Burst />
      <View>
        <Pill icon="trophy" label="New PR" />
      </View>
      <Title style={styles.title}>{`${name} ${fmtMass(weightLb, unit)} × ${reps}`}</Title>
      <T v="sub" muted num center>
        {`est. max ${wholeMass(e1rm, unit)} ${unit} · up ${wholeMass(e1rm - prev, unit)}${others}`}
      </T>
    </Card>
  );
}

/** Strokes and dots that fly off from the middle of the card's top. */
const RAYS = [-78, -62, -44, -24, 24, 44, 62, 78];

function Burst() {
  const at = (degrees: number, far: number): [number, number] => {
    const angle = (degrees * Math.PI) / 180;
    return [169 + Math.sin(angle) * far * 1.9, 62 - Math.cos(angle) * far];
  };
  return (
    <View aria-hidden style={styles.burst}>
      <Svg width={338} height={60} opacity={0.9}>
        {RAYS.map((degrees, place) => {
          const [near, far] = place % 2 ? [44, 54] : [52, 60];
          const [x, y] = at(degrees, far + 12);
          return (
            <Path
              key={degrees}
              d={`M${at(degrees, near).join(' ')}L${at(degrees, far).join(' ')}M${x} ${y}`}
              stroke={place % 3 ? light.accent : light.muscleEnough}
              strokeWidth={3}
              strokeLinecap="round"
            />
          );
        })}
        {RAYS.map((degrees, place) => {
          const [x, y] = at(degrees + 9, place % 2 ? 62 : 46);
          return (
            <Circle
              key={degrees}
              cx={x}
              cy={y}
              r={place % 2 ? 2 : 2.75}
              fill={place % 2 ? light.accent : light.muscleSome}
            />
          );
        })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingVertical: 24, overflow: 'hidden' },
  title: { textAlign: 'center' },
  burst: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
});
