import { AppBlocker } from '@/native/app-blocker';
import { type CircleEvent, geofences } from '@/native/geofences';
import { onAccountChange } from '@/store';
import { writeStored } from '@/store/device-storage';

import { arrivedKey, GYM_ID, PLACE_TASK } from './place';
import { freePlace, placesSupported, watchForUser } from './place-list';

/** Blocks a place's apps on arrival and frees them on leaving. */
async function onCircle({ entered, circleId: placeId = GYM_ID }: CircleEvent) {
  if (entered) {
    await AppBlocker.applyPlaceBlock(placeId);
    await writeStored(arrivedKey(placeId), String(Date.now()));
    return;
  }
  await freePlace(placeId);
}

export function definePlaceTask() {
  if (!placesSupported()) return;
  geofences?.define(PLACE_TASK, onCircle);
  onAccountChange(watchForUser);
}
