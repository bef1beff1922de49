/*
 * Gives the account a running program, two body scans and two workouts, all through the backend's
 * own routes. The local helpers `checkIn` and `workout` each set the backend's clock back before
 * they post, so they share that clock and must be called from the oldest day to the newest. The
 * later scan and the later workout supply the ids in the addresses, next to ids such as `gone`
 * that nothing here creates.
 */
import { type BodyScan, type GymWorkoutResponse, localDay } from '@brovik/shared';
import { type Fill, PHOTO } from './person';

const day = (id: string, name: string, lifts: string[]) => ({
  id,
  name,
  focus: 'Chest, back and arms',
  exercises: lifts.map((exerciseId) => ({ exerciseId, sets: 3, reps: 10 })),
});
const sets = (weightLb: number) => [10, 10, 9].map((reps) => ({ weightLb, reps }));

export const fillGym: Fill = async ({ me, daysAgo }) => {
  const workout = async (days: number) => {
    daysAgo(days);
    // `daysAgo` moves the backend's clock and not this process's, so the date is counted back here
    // as well.
    const at = new Date(Date.now() - days * 24 * 60 * 60_000).toISOString();
    // The sled drag has no `exerciseId`; its screen is addressed below by "custom:" and the name
    // in lower case.
    const exercises = [
      { name: 'Machine curl', exerciseId: 'machine_curl', machine: 'A', notes: 'Seat on 4.', sets: sets(60) },
      { name: 'Bench press', exerciseId: 'bench_press', sets: sets(135) },
      { name: 'Sled drag home', sets: sets(90) },
    ];
    return me.call<GymWorkoutResponse>('POST /v2/gym/workouts', {
      date: at.slice(0, 10),
      title: 'Upper',
      notes: 'Slept badly, went fine.',
      startedAt: at,
      durationMin: 50,
      exercises,
    });
  };
  // Started 30 days ago, a program of 8 weeks, or 56 days, is in its fifth week and still runs.
  await me.call('PUT /v2/gym/program', {
    programId: 'custom',
    startedOn: localDay(new Date(Date.now() - 30 * 24 * 60 * 60_000)),
    weeks: 8,
    customDays: [
      day('upper', 'Upper body with everything that is left of the week', ['bench_press', 'machine_curl']),
      day('lower', 'Lower', ['back_squat', 'romanian_deadlift', 'standing_calf_raise']),
    ],
    cardio: [{ planId: 'norwegian_4x4', perWeek: 2 }],
  });
  const checkIn = async (days: number) => {
    daysAgo(days);
    const date = localDay(new Date(Date.now() - days * 24 * 60 * 60_000));
    const photos = { front: PHOTO, left: PHOTO, back: PHOTO, frontFlex: PHOTO };
    return me.call<{ scan: BodyScan }>('POST /v2/gym/scans', { date, ...photos });
  };
  // 40, 12, 9 and 2 days ago: the order keeps the clock going forward across both helpers.
  await checkIn(40);
  const { scan } = await checkIn(12);
  await workout(9);
  const { id } = (await workout(2)).workout;
  return {
    '/gym/scan/result': [`/gym/scan/result?id=${scan.id}`, '/gym/scan/result?id=gone'],
    '/gym/scan/upload': '/gym/scan/upload?flex=frontFlex,backLat',
    '/gym/plan-setup': `/gym/plan-setup?scanId=${scan.id}`,
    '/gym/plan': ['/gym/plan', '/gym/plan?scanId=gone', '/gym/plan-swap?day=0&lift=0'],
    '/gym/preview': ['/gym/preview?templateId=upper', '/gym/preview?templateId=gone'],
    '/gym/summary': ['/gym/summary?id=gone', `/gym/summary?id=${id}`, `/gym/summary?id=${id}&fresh=1`],
    '/gym/exercise/[id]': ['/gym/exercise/machine_curl', '/gym/exercise/custom:sled drag home'],
    // The sheets of the workout that this one starts again.
    '/gym/live': [
      `/gym/live?repeat=${id}`,
      ...['swap', 'superset', 'machine', 'muscles'].map((sheet) => `/gym/${sheet}?ei=0`),
    ],
  };
};
