/*
 * Draws the card of the program that the user follows, or an invitation to pick a split where
 * there is none. Week, length and next session come from the plan, while the program itself only
 * decides the title and whether it came from a check-in.
 */
import { counted, dotted, type GymProgramState } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Card, light, Pill, T, Title } from '@/ui';

import { openGym } from '../gym-href';
import { shortDate, type TodayPlan, weekText } from '../session';
import { MadeForYou } from '../widgets';
import { planTitle } from './plan-title';

export const NoProgram = () => (
  <Card level={2} style={styles.card}>
    <T v="cap" muted>
      No program yet
    </T>
    <Title>Pick a split</Title>
    <T v="sub" muted>
      Brovik builds each session from it and moves the numbers up as you hit them.
    </T>
  </Card>
);

/**
 * A program made from a check-in is named after its split, so four planned days give "Upper /
 * Lower"; another keeps its own name.
 */
export const currentTitle = (program: GymProgramState, { programName }: TodayPlan) =>
  program.madeFrom ? planTitle(program) : programName;

/** The program that the user follows, and how far through its weeks. */
export function CurrentProgram({ program, plan }: { program: GymProgramState; plan: TodayPlan }) {
  // The bar fills places below `week`: in week 3 of 8 that is 0, 1 and 2, the current week
  // included. Once `isOver`, the "of 8" and the badge go.
  const { week, weeks, isOver, daysPerWeek, next } = plan;
  // Without it, the card has no check-in line and can't be pressed.
  const { madeFrom } = program;
  return (
    <Card level={2} style={styles.card} onPress={madeFrom && openGym('/gym/plan')}>
      <View style={styles.top}>
        <T v="cap" muted num style={styles.grow}>
          {`Current · ${weekText(plan)}${isOver ? '' : ` of ${weeks}`}`}
        </T>
        {!isOver && <Pill kind="ok" label="Active" />}
      </View>
      {madeFrom && (
        <View style={styles.made}>
          <MadeForYou />
          <T v="cap" muted>
            From your {shortDate(madeFrom.date)} check-in
          </T>
        </View>
      )}
      <Title>{currentTitle(program, plan)}</Title>
      <T v="sub" muted>
        {dotted(counted(daysPerWeek, 'day'), next && `next: ${next}`)}
      </T>
      <View aria-hidden style={styles.weeks}>
        {Array.from({ length: weeks }, (_, place) => (
          <View key={place} style={[styles.week, place < week && styles.past]} />
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  made: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  weeks: { flexDirection: 'row', gap: 4, marginTop: 10 },
  week: { flex: 1, height: 6, borderRadius: 3, backgroundColor: light.track },
  past: { backgroundColor: light.accent },
});
