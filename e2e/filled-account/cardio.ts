/*
 * Saves a custom interval plan, posts one finished run with its route and heart rate, and answers
 * where the cardio screens open. The edit address repeats the id written to the prefs, while the
 * run's address needs the id that the backend gives.
 */
import { type GymWorkoutResponse, localDay } from '@brovik/shared';
import type { Fill } from './person';

export const fillCardio: Fill = async ({ me }) => {
  const intervals = { warmupMin: 5, reps: 8, workSec: 90, restSec: 60, cooldownMin: 5 };
  await me.call('PUT /v2/gym/prefs', {
    customCardio: [{ id: 'own_hills', name: 'Hill sprints behind the old town', type: 'run', intervals }],
  });
  // The splits add up to the duration: 540 + 600 + 510 is 1650 seconds, or 27.5 minutes.
  const { workout } = await me.call<GymWorkoutResponse>('POST /v2/gym/workouts', {
    date: localDay(),
    title: 'Morning run',
    activity: 'running',
    source: 'healthkit:Apple Watch',
    durationMin: 27.5,
    distanceMi: 3.1,
    splitsSecPerMi: [540, 600, 510],
    route: Array.from({ length: 30 }, (_, at) => [52 + Math.sin(at / 5) / 100, 13 + at / 2000]),
    avgHr: 151,
    maxHr: 178,
    kcal: 321,
  });
  return {
    '/gym/cardio': ['/gym/cardio', '/gym/cardio?target=program'],
    '/gym/cardio-edit': ['/gym/cardio-edit?target=start', '/gym/cardio-edit?id=own_hills'],
    '/gym/cardio-how': ['/gym/cardio-how?plan=norwegian_4x4', '/gym/cardio-how?plan=zone2_bike'],
    '/gym/cardio-run': ['norwegian_4x4', 'yoga_flow', 'gone'].map((plan) => `/gym/cardio-run?plan=${plan}`),
    '/gym/run/[id]': [`/gym/run/${workout.id}`, '/gym/run/gone'],
  };
};
