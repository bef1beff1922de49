import { gymApi } from '@/gym/data';

import { useLiftPhotos } from './lift-photo-store';

/** Drops the photos of workouts that the backend has no more. */
export async function forgetDeletedWorkouts() {
  const { load, remove } = useLiftPhotos.getState();
  await load();
  // Those of a workout that is saved meanwhile aren't meant.
  const ids = Object.keys(useLiftPhotos.getState().photos);
  const workouts = await gymApi.workouts();
  for (const id of ids) if (!workouts.some((workout) => workout.id === id)) await remove(id);
}
