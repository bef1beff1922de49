/*
 * Shows which muscles a lift trains: a body figure beside a heading, one sentence and a row of
 * chips. The sentence and the chips are both worked out from the lift's primary and secondary
 * muscles, but separately, so each sets its own limit on how many helpers it names. The stored sex
 * and the view chosen for the lift decide how the figure is drawn.
 */
import { type Exercise, GYM_MUSCLE_LABEL, type GymMuscle, sessionIntensity } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { useGymData } from '@/gym/data';
import { viewFor } from '@/gym/widgets';
import { Card, Chip, Chips, T } from '@/ui';
import { BodyFigure } from '@/ui/figures';

const label = (muscle: GymMuscle) => GYM_MUSCLE_LABEL[muscle];

/** "Chest first; triceps and shoulders help. Keep your elbows in." */
function targetsLine({ primary, secondary, cue }: Exercise): string {
  // A muscle listed as both primary and secondary counts as primary only, so the sentence can't
  // call it a helper too.
  const helpers = secondary.filter((muscle) => !primary.includes(muscle));
  const help = helpers.slice(0, 2).map((muscle) => label(muscle).toLowerCase());
  // Only the first primary muscle is named here; the chips show the others.
  const first = `${primary.slice(0, 1).map(label)} first`;
  return `${first}${help.length > 0 ? `; ${help.join(' and ')} help` : ''}.${cue ? ` ${cue}.` : ''}`;
}

/** The muscles that a lift trains. */
export function LiftTargets({ lift }: { lift: Exercise }) {
  const sex = useGymData((gym) => gym.sex);
  // Up to three helpers get a chip, where the sentence stops at two. Without the filter a muscle
  // in both lists would appear twice, once switched on and once plain.
  const helpers = lift.secondary.filter((muscle) => !lift.primary.includes(muscle)).slice(0, 3);
  return (
    <Card style={styles.card}>
      <BodyFigure sex={sex} view={viewFor(lift)} height={140} intensity={sessionIntensity([lift.id])} />
      <View style={styles.words}>
        <T v="h3">Targets</T>
        <T v="sub" muted>
          {targetsLine(lift)}
        </T>
        <Chips>
          {lift.primary.map((muscle) => (
            <Chip key={muscle} small on label={label(muscle)} />
          ))}
          {helpers.map((muscle) => (
            <Chip key={muscle} small label={label(muscle)} />
          ))}
        </Chips>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, minWidth: 0, gap: 8 },
});
