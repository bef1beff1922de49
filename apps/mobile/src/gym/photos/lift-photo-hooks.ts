import { type DayDate, LIFT_PHOTO_MAX } from '@brovik/shared';
import { useCallback, useEffect, useState } from 'react';

import { keptPhotoUri } from '@/native/kept-photos';
import { useStore } from '@/store';

import { keptName, type LiftShot, useLiftPhotos } from './lift-photo-store';
import type { PhotoPicker } from './photo-sources';
import { saveLiftPhotos } from './sync-lift-photos';

/** Every workout's photos, for a screen that shows them. */
export function useLiftPhotoList() {
  const userId = useStore((state) => state.userId);
  const { photos, loaded, load } = useLiftPhotos();
  useEffect(() => {
    if (userId !== null) void load();
  }, [userId, load]);
  return { photos, loaded };
}

const NONE: readonly LiftShot[] = [];

export function useLiftShots(workoutId: string): readonly LiftShot[] {
  const { photos } = useLiftPhotoList();
  return photos[workoutId]?.shots ?? NONE;
}

/** Reads photos from this device. Answers by which address an image view shows each; empty until it is read. */
export function useShotUris(shots: readonly LiftShot[]): (shot: LiftShot) => string {
  const userId = useStore((state) => state.userId);
  const [read, setRead] = useState<Readonly<Record<string, string>>>({});
  const missing = shots
    .map(keptName)
    .filter((name) => read[name] === undefined)
    .join('/');
  useEffect(() => {
    if (!userId || !missing) return;
    let wanted = true;
    const addresses = missing
      .split('/')
      .map(async (name) => [name, await keptPhotoUri(userId, name).catch(() => undefined)] as const);
    void Promise.all(addresses).then((entries) => {
      const found = Object.fromEntries(entries.map(([name, uri = '']) => [name, uri]));
      if (wanted) setRead((before) => ({ ...before, ...found }));
    });
    return () => {
      wanted = false;
    };
  }, [missing, userId]);
  return useCallback((shot) => read[keptName(shot)] ?? '', [read]);
}

export interface PhotographedWorkout {
  workoutId: string;
  date: DayDate;
  /** Friends see the workout. */
  shared: boolean;
}

/** Adds photos to a workout by one of the ways to photos; `add` answers how many. */
export function useAddPhotos({ workoutId, date, shared }: PhotographedWorkout) {
  const [busy, setBusy] = useState(false);
  const shots = useLiftShots(workoutId);
  const add = async (pick: PhotoPicker): Promise<number> => {
    const images = await pick();
    if (images.length === 0) return 0;
    setBusy(true);
    return saveLiftPhotos(workoutId, date, images, shared).finally(() => setBusy(false));
  };
  return { shots, room: LIFT_PHOTO_MAX - shots.length, busy, add };
}
