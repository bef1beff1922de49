/*
 * Renders the days of a drafted plan, closed ones as rows with a short summary and open ones as
 * cards with their lifts. Days and lifts are addressed by their index in the draft, and that index
 * goes to `onOpen` and into the swap screen's parameters. Which days are open is the caller's
 * state; a tap on a closed row only asks for it.
 */
import {
  counted,
  dotted,
  EXERCISE_BY_ID,
  GYM_MUSCLE_LABEL,
  liftTier,
  type TemplateExercise,
  type WorkoutTemplate,
} from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { openGym } from '@/gym/gym-href';
import { liftName } from '@/gym/programs/program-changes';
import { mainMuscles, templateMinutes } from '@/gym/session';
import { BrovikIcon, Card, Group, HAIRLINE, light, Press, Row, T } from '@/ui';

import type { ScanPlanDraft } from './scan-plan';

interface PlanDaysProps {
  draft: ScanPlanDraft;
  /**
   * Indexes into `draft.days`, not ids.
   */
  open: readonly number[];
  onOpen: (day: number) => void;
}

const FEW = 3;

/**
 * Five lifts give three names and `+2`. With three or fewer the rest is 0 or below, and no count
 * is added.
 */
function fewLifts({ exercises }: WorkoutTemplate): string {
  const names = exercises.slice(0, FEW).map(({ exerciseId }) => liftName(exerciseId));
  const more = exercises.length - FEW;
  return [...names, ...(more > 0 ? [`+${more}`] : [])].join(' · ');
}

/** Neighbouring closed days stand together. */
function runsOf(days: readonly WorkoutTemplate[], open: readonly number[]): number[][] {
  // Five days with day 2 open become [0, 1], [2] and [3, 4].
  const runs: number[][] = [];
  for (const at of days.keys()) {
    const before = runs.at(-1);
    // Checking the first day of the run is enough. An open day neither joins a run nor lets
    // another join it, so a run that begins with a closed day holds closed days only.
    if (before && !open.includes(at) && !open.includes(before[0] ?? 0)) before.push(at);
    else runs.push([at]);
  }
  return runs;
}

/** The days of the plan, the open ones with their lifts. */
export const PlanDays = ({ draft, open, onOpen }: PlanDaysProps) =>
  runsOf(draft.days, open).map((run) => {
    const [first = 0] = run;
    const day = draft.days[first];
    // An open day stands alone in its run, so `first` is the whole of it.
    if (day && open.includes(first)) return <DayCard key={day.id} day={day} at={first} draft={draft} />;
    return (
      <Group key={day?.id}>
        {run.flatMap((at) => {
          // The rows are keyed by the day's id, but the tap passes on the index, which is what
          // `open` holds.
          const closed = draft.days[at];
          return closed
            ? [
                <Row
                  key={closed.id}
                  label={closed.name}
                  sub={fewLifts(closed)}
                  chevron={false}
                  trail={<Unfold />}
                  onPress={() => onOpen(at)}
                />,
              ]
            : [];
        })}
      </Group>
    );
  });

/**
 * Stands in for the row's own chevron, which is switched off, because the tap unfolds the day in
 * place.
 */
const Unfold = () => (
  <View style={{ transform: [{ rotate: '90deg' }] }}>
    <BrovikIcon name="chev" size={16} color={light.text3} />
  </View>
);

/**
 * `at` is needed for the swap links: together with a lift's place in the day it names the exact
 * slot. The place is also part of the row's key, so the same exercise twice in a day doesn't
 * clash.
 */
function DayCard({ day, at, draft }: { day: WorkoutTemplate; at: number; draft: ScanPlanDraft }) {
  return (
    <Card>
      <View style={styles.head}>
        <T v="h3" style={styles.fill}>
          {day.name}
        </T>
        <T v="cap" muted num>
          {`${counted(day.exercises.length, 'lift')} · ~${templateMinutes(day)} min`}
        </T>
      </View>
      {day.exercises.map((te, place) => (
        <LiftRow
          key={`${te.exerciseId} ${place}`}
          te={te}
          isLow={liftTier(te.exerciseId, draft.targets) === 'bring_up'}
          onSwap={openGym('/gym/plan-swap', { day: String(at), lift: String(place) })}
        />
      ))}
    </Card>
  );
}

interface LiftRowProps {
  te: TemplateExercise;
  /** It trains one of the lowest scores. */
  isLow: boolean;
  onSwap: () => void;
}

function LiftRow({ te, isLow, onSwap }: LiftRowProps) {
  // May be undefined for an id that the catalogue doesn't hold. The row then still shows name,
  // sets and reps, but no muscles and no `Bring up` line.
  const lift = EXERCISE_BY_ID.get(te.exerciseId);
  const name = liftName(te.exerciseId);
  // The first primary muscle stands for the lift in the `Bring up` line, even when it has several.
  const muscle = lift?.primary[0];
  return (
    <View style={styles.lift}>
      <View style={styles.fill}>
        <T>{name}</T>
        <T v="cap" muted num>
          {dotted(`${te.sets} × ${te.reps}`, lift && mainMuscles(lift))}
        </T>
        {isLow && muscle && (
          <T v="cap" style={styles.low}>{`Bring up · ${GYM_MUSCLE_LABEL[muscle].toLowerCase()}`}</T>
        )}
      </View>
      <Press
        aria-label={`Swap ${name}`}
        onPress={onSwap}
        style={styles.swap}
        hoveredStyle={styles.hovered}
        pressedStyle={styles.pressed}
      >
        <BrovikIcon name="repeat" size={18} color={light.accent} />
      </Press>
    </View>
  );
}

/**
 * `minWidth: 0` in `fill` lets a long name wrap within the row, so that the swap button keeps its
 * place.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10, paddingBottom: 8 },
  fill: { flex: 1, minWidth: 0 },
  lift: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 9,
    borderTopWidth: HAIRLINE,
    borderColor: light.hairline,
  },
  low: { fontWeight: '600', color: light.tileInk },
  swap: {
    width: 38,
    height: 38,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: light.accentSoft,
  },
  hovered: { opacity: 0.8 },
  pressed: { transform: [{ scale: 0.94 }] },
});
