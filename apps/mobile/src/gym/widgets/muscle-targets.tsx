/*
 * Shows how far a person's weekly sets go towards the goal of each target muscle, as a card with a
 * sentence, a coloured body and bars. The goals come first, from the user's program or the
 * standard ones, and the count, the colours, the legend and the badges are then worked out from
 * that one choice, so they agree. Muscles without a weekly goal go to `others` as plain bars.
 */
import { type MuscleSets, TARGET_MUSCLES } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { SourcesInfo } from '@/sources/sources-info';
import { Card, T } from '@/ui';

import { MuscleViewBody } from './muscle-card';
import {
  countReached,
  muscleGoals,
  untargetedMuscles,
  zoneBadge,
  zoneFills,
  zoneLegend,
} from './muscle-goals';
import { wholeBar } from './muscle-view';
import { useVolumeGoal } from './use-volume-goal';

export interface MuscleTargetsProps {
  /**
   * These must be sets a week in both spans, an average for the month, because they are held
   * against weekly goals.
   */
  sets: MuscleSets;
  sex: 'female' | 'male';
  span: 'week' | 'month';
  /** Somebody else's sets: the user's own plan says nothing about them. */
  standard?: boolean;
}

/**
 * Built once, as goals without a plan are the same on each render.
 */
const STANDARD = muscleGoals();

/** Each muscle's sets a week against its target. */
export function MuscleTargets({ sets, sex, span, standard }: MuscleTargetsProps) {
  // Called even when `standard` is set, since React needs the same hooks in the same order on each
  // render.
  const own = useVolumeGoal();
  const goals = standard ? STANDARD : own;
  const lead = `${countReached(TARGET_MUSCLES, sets, goals)} of ${TARGET_MUSCLES.length} muscles hit optimal`;
  const view = {
    lead,
    fills: zoneFills(sets, goals),
    legends: [zoneLegend(goals)],
    bars: TARGET_MUSCLES.map((muscle) => ({
      ...wholeBar(muscle, sets[muscle] ?? 0),
      goal: goals.goal(muscle),
      badge: zoneBadge(sets[muscle] ?? 0, goals.goal(muscle)),
      caption: goals.hasTarget(muscle) ? `Target ${goals.goal(muscle)} a week` : undefined,
    })),
    others: untargetedMuscles(sets).map((muscle) => wholeBar(muscle, sets[muscle] ?? 0)),
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <T v="h3" style={styles.title}>
          Sets per muscle
        </T>
        <T v="cap" muted>
          {span === 'week' ? 'last 7 days' : 'a week, last 4 weeks'}
        </T>
      </View>
      <View style={styles.lead}>
        <T v="cap" muted>
          {lead}
        </T>
        <SourcesInfo topic="sets" />
      </View>
      <MuscleViewBody view={view} sex={sex} planned={goals.planned} height={190} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  title: { flex: 1 },
  lead: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
