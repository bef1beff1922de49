/*
 * Checks what the gym screens say when the workouts hold little or no weight, or no exercises at
 * all. Each test goes through open, which fakes the backend's answers, signs a user in and draws
 * the real screens at a path. The workouts below are shared between the tests; what differs is the
 * path and which of them the backend returns. The tests then look for texts and buttons as a user
 * would.
 */
import { GymPrefsSchema, type GymWorkout, localDay, ProgressionRuleSchema } from '@brovik/shared';
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { useStore } from '@/store';

import { accountRoutes } from '../../test/account';
import { fakeBackend } from '../../test/fake-backend';
import { renderRoutes } from '../../test/routes';
import { ExerciseScreen, PickerScreen } from './exercises/screens';
import { ProgressScreen } from './history/screens';
import { SummaryScreen } from './summary/screens';
import { GymScreen } from './today/screens';

/**
 * The date is today's, so the screens meet these as workouts of the current day whenever the tests
 * run.
 */
const workout = (id: string, title: string, exercises: GymWorkout['exercises']): GymWorkout => ({
  id,
  title,
  exercises,
  date: localDay(),
  createdAt: new Date().toISOString(),
});
/**
 * It has an activity and a note but no exercises, as a workout from a watch does.
 */
const recorded = { ...workout('w9', 'Workout', []), activity: 'lifting' as const, notes: 'Felt strong' };
const pushUps = workout('w1', 'Calisthenics', [
  { name: 'Push-ups', exerciseId: 'push_up', sets: [{ weightLb: 0, reps: 12 }] },
]);
const lightBench = workout('w2', 'Push', [
  { name: 'Bench press', exerciseId: 'bench_press', sets: [{ weightLb: 55, reps: 8 }] },
]);
/**
 * Its one set is a warm-up. The table below expects the same text for it as for no workout at all,
 * so a warm-up doesn't count as a logged lift.
 */
const onlyWarmedUp = workout('w4', 'Push', [
  { name: 'Bench press', exerciseId: 'bench_press', sets: [{ weightLb: 45, reps: 8, kind: 'warmup' }] },
]);
const rowing = workout('w3', 'Cardio day', [
  { name: 'Rowing machine', exerciseId: 'rowing_machine', sets: [{ weightLb: 0, reps: 10 }] },
]);
/**
 * The schema's parse fills in what the rule leaves out and throws if a field is wrong.
 */
const rules = { bench_press: ProgressionRuleSchema.parse({ kind: 'linear', warmup: true }) };

/**
 * The backend is faked first, so that the sign-in already gets its answers from it. The screens
 * are drawn last, when the user is known.
 */
async function open(path: string, ...workouts: GymWorkout[]) {
  fakeBackend({
    ...accountRoutes('ann'),
    '/v2/gym/workouts': { workouts },
    '/v2/gym/summary': { prefs: GymPrefsSchema.parse({ rules }) },
  });
  await useStore.getState().bootstrap();
  await useStore.getState().phoneVerify('5550100', '123456');
  // The keys are written like route files, so "[id]" takes the exercise from the path:
  // /gym/exercise/push_up opens ExerciseScreen for push_up.
  const screens = {
    './gym/index.tsx': { default: GymScreen },
    './gym/progress.tsx': { default: ProgressScreen },
    './gym/summary.tsx': { default: SummaryScreen },
    './gym/add-exercise.tsx': { default: PickerScreen },
    './gym/exercise/[id].tsx': { default: ExerciseScreen },
  };
  renderRoutes(screens, path);
}

// What one test leaves in the storage, such as a signed-in user, must not reach the next.
beforeEach(() => localStorage.clear());

// Each row is a path, the workouts the backend returns and a text that must turn up. Bench press
// speaks of an estimated max, while push-ups and assisted pull-ups, also without a log, speak of a
// history.
test.each([
  ['/gym/progress', [], 'No lifts yet'],
  ['/gym/progress', [pushUps], 'No weights yet'],
  ['/gym/exercise/bench_press', [], 'Log it once and your estimated max starts here.'],
  ['/gym/exercise/bench_press', [onlyWarmedUp], 'Log it once and your estimated max starts here.'],
  ['/gym/exercise/bench_press', [lightBench], '3 sets once you lift more'],
  ['/gym/exercise/push_up', [], 'Log it once and your history starts here.'],
  ['/gym/exercise/assisted_pull_up', [], 'Log it once and your history starts here.'],
  ['/gym/exercise/rowing_machine', [rowing], 'Cardio'],
  // The watch's workout has nothing to repeat.
  ['/gym', [recorded, pushUps], 'Repeat Calisthenics'],
])('%s promises only what there is for lifts with little or no weight', async (path, workouts, text) => {
  await open(path, ...workouts);
  await screen.findByText(text);
});

test('the note of a workout that a watch recorded can be changed', async () => {
  await open('/gym/summary?id=w9', recorded);
  await userEvent.click(await screen.findByText('Edit'));
  // A missing attribute passes as well as "false"; the test fails on "true" alone.
  expect(screen.getByRole('button', { name: 'Save' }).getAttribute('aria-disabled')).not.toBe('true');
});

// With the filter on "Legs" a search for a bench press finds nothing, and the text must end there,
// without pointing to an own exercise.
test('the picker points to an own exercise only where it offers one', async () => {
  await open('/gym/add-exercise');
  await userEvent.click(await screen.findByText('Legs'));
  await userEvent.type(screen.getByLabelText('Search exercises'), 'Bench press');
  await screen.findByText('Nothing matches.');
});
