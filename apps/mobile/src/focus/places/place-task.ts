import { AppBlocker } from '@/native/app-blocker';
import { type CircleEvent, geofences } from '@/native/geofences';
import { onForeground } from '@/native/on-foreground';
import { onAccountChange } from '@/store';
import { writeStored } from '@/store/device-storage';

import { arrivedKey, GYM_ID, PLACE_TASK } from './place';
import { isPlaceBlocking } from './place-blocks';
import { followPermission, freePlace, placesSupported, watchForUser } from './place-list';

/** Blocks a place's apps on arrival and frees them on leaving. */
async function onCircle({ entered, circleId: placeId = GYM_ID }: CircleEvent) {
  if (entered) {
    // The phone tells of a place again whenever it starts the app there.
    const isThere = await isPlaceBlocking(placeId);
    await AppBlocker.applyPlaceBlock(placeId);
    if (!isThere) await writeStored(arrivedKey(placeId), String(Date.now()));
    return;
  }
  await freePlace(placeId);
}

export function definePlaceTask() {
  if (!placesSupported()) return;
  geofences?.define(PLACE_TASK, onCircle);
  onAccountChange((userId, before) => void watchForUser(userId, before).then(followPermission));
  onForeground(followPermission);
}
