/*
 * Offers other lifts for one place in the plan that is being looked at. The address names the
 * place by two positions, the day in the draft and the lift in that day; PlanSwapSheet looks it up
 * and Swap lists the candidates. A choice goes to the store's swap, which also saves the program
 * if the draft is the followed plan. The full search gets the same positions handed on.
 */
import {
  type Equipment,
  EXERCISE_BY_ID,
  EXERCISES,
  type Exercise,
  GYM_MUSCLE_LABEL,
  swapOptions,
  type TemplateExercise,
  type WorkoutTemplate,
} from '@brovik/shared';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { videoFor } from '@/gym/exercises/exercise-videos';
import { gymHref } from '@/gym/gym-href';
import { EquipmentChips } from '@/gym/live/equipment-chips';
import { openVideo } from '@/gym/live/lift-options';
import { equipmentName } from '@/gym/live/swap-lists';
import { TallSheet } from '@/gym/live/tall-sheet';
import { mainMuscles } from '@/gym/session';
import { YouTubePlay } from '@/gym/widgets';
import { Empty, Group, haptic, LinkBtn, Row, T, Title, useCloseTo } from '@/ui';

import { useScanPlan } from './scan-plan';

/**
 * Cardio is left out, so the number on the search link counts strength work alone.
 */
const LIFTS = EXERCISES.filter(({ equipment }) => equipment !== 'cardio').length;

/** Another lift for the same muscle. */
export function PlanSwapSheet() {
  const params = useLocalSearchParams<{ day?: string; lift?: string }>();
  // A missing parameter becomes NaN, and a position past the end is just as harmless: both find
  // undefined below, and the sheet says that the lift isn't in the plan.
  const [day, lift] = [Number(params.day), Number(params.lift)];
  const template = useScanPlan(({ draft }) => draft?.days[day]);
  const te = template?.exercises[lift];
  const exercise = EXERCISE_BY_ID.get(te?.exerciseId ?? '');
  if (template && te && exercise) return <Swap {...{ day, lift, template, te, exercise }} />;
  return (
    <TallSheet>
      <Title v="h2">Swap a lift</Title>
      <Empty icon="dumbbell" title="That lift isn't in your plan" />
    </TallSheet>
  );
}

/**
 * The day and lift are positions counted from 0, as the store's swap expects them, not ids.
 */
interface SwapProps {
  day: number;
  lift: number;
  template: WorkoutTemplate;
  te: TemplateExercise;
  exercise: Exercise;
}

function Swap({ day, lift, template, te, exercise }: SwapProps) {
  const close = useCloseTo('/gym/plan');
  const [kind, setKind] = useState<Equipment>();
  const inDay = template.exercises.map(({ exerciseId }) => exerciseId);
  // The current lift leads the list. Lifts that the day already has are dropped so that a swap
  // can't put one in twice: in a day with bench_press and push_up, push_up isn't offered in place
  // of bench_press.
  const candidates = [exercise, ...swapOptions(exercise.id).filter(({ id }) => !inDay.includes(id))];
  // Taken from the candidates before the filter, so a chosen kind doesn't make the other chips
  // disappear, and each chip has at least one lift behind it.
  const kinds = [...new Set(candidates.map(({ equipment }) => equipment))];
  const muscle = exercise.primary[0];

  const swap = ({ id }: Exercise) => {
    haptic.success();
    useScanPlan.getState().swap(day, lift, id);
    close();
  };
  // Address parameters are text, so the positions go as strings.
  const searchAll = () => {
    close();
    router.push(gymHref('/gym/add-exercise', { target: 'plan', day: String(day), replace: String(lift) }));
  };
  return (
    <TallSheet>
      <View>
        <Title v="h2">{`Swap ${exercise.name}`}</Title>
        <T v="sub" muted>
          {`Same muscle (${muscle ? GYM_MUSCLE_LABEL[muscle].toLowerCase() : ''}), same ${te.sets} × ${te.reps}.`}
        </T>
      </View>
      <EquipmentChips kinds={kinds} value={kind} onChange={setKind} />
      <Group>
        {candidates
          .filter(({ equipment }) => !kind || equipment === kind)
          .map((each) => {
            // Comparing objects is enough, since the first candidate is this very exercise. Its
            // row can't be pressed and has no video button.
            const isCurrent = each === exercise;
            return (
              <Row
                key={each.id}
                label={each.name}
                sub={`${equipmentName(each.equipment)} · ${mainMuscles(each)}`}
                chevron={false}
                trail={isCurrent && <T accent>Current</T>}
                button={
                  !isCurrent &&
                  videoFor(each.id) && (
                    <YouTubePlay label={`Watch ${each.name}`} onPress={() => openVideo(each.id)} />
                  )
                }
                onPress={isCurrent ? undefined : () => swap(each)}
              />
            );
          })}
      </Group>
      <LinkBtn label={`Search all ${LIFTS} lifts`} onPress={searchAll} />
    </TallSheet>
  );
}
