import { AppBlocker } from '@/native/app-blocker';

import { load, placeList } from './place-list';

export const isPlaceBlocking = (placeId: string) => AppBlocker.isPlaceBlocking(placeId).catch(() => false);

/** Raises a place's block again if it holds now, so that it follows what was changed. */
export async function refreshPlaceBlock(placeId: string) {
  if (await isPlaceBlocking(placeId)) await AppBlocker.applyPlaceBlock(placeId).catch(() => {});
}

export async function refreshPlaceBlocks() {
  if (!placeList.getState().loaded) await load();
  await Promise.all(placeList.getState().places.map(({ id }) => refreshPlaceBlock(id)));
}
