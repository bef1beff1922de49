import type { BodyScan } from '@brovik/shared';
import { useEffect, useState } from 'react';

import { useStore } from '@/store';

import { type PosePhotos, photoUris } from './scan-photos';

/** Each check-in's photos on this device, by its id. */
export type KeptPhotos = Readonly<Record<string, PosePhotos>>;

/** The check-ins that a new one is compared with: their photos go along with its own. */
export const comparable = (scans: readonly BodyScan[], kept: KeptPhotos): BodyScan[] =>
  scans.filter(({ id }) => kept[id]?.front);

/** Nothing until the device has told for all of them. */
export function useKeptPhotos(scans: readonly BodyScan[]): KeptPhotos | undefined {
  const userId = useStore((state) => state.userId);
  const [kept, setKept] = useState<{ of: string; photos: KeptPhotos }>();
  useEffect(() => {
    if (!userId) return;
    let wanted = true;
    const read = scans.map(async ({ id }) => [id, await photoUris(userId, id).catch(() => ({}))] as const);
    void Promise.all(read).then(
      (entries) => wanted && setKept({ of: userId, photos: Object.fromEntries(entries) }),
    );
    return () => {
      wanted = false;
    };
  }, [scans, userId]);
  return kept?.of === userId ? kept?.photos : undefined;
}
