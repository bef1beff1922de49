import { counted, type DayDate, type LiftPhotosUpload } from '@brovik/shared';

import { track } from '@/api/analytics';
import { photoCheckText } from '@/api/media';
import { makeQueue } from '@/api/queue';
import { ApiError, apiErrorMessage, isGone } from '@/api/req';
import { isPrivate, useGymData } from '@/gym/data';
import { onAccountChange, sameSession } from '@/store';
import { knownPrivacy, usePrivacy } from '@/store/settings';
import { haptic, showAlert } from '@/ui';

import { liftPhotoApi } from './lift-photo-api';
import { type LiftShot, toPost, useLiftPhotos } from './lift-photo-store';

const RETRY_MS = 30_000;

/** Each workout's photos are sent one time after the other, so that an older answer never comes last. */
const turns = new Map<string, ReturnType<typeof makeQueue>>();
/** Had their one try again. */
const retried = new Set<string>();
/** Were looked after when their photos were shown. */
const caughtUp = new Set<string>();
onAccountChange(() => {
  for (const each of [turns, retried, caughtUp]) each.clear();
});

/**
 * Puts on the workout's post what of this device goes along, and takes the rest of it off. It never fails; what nobody
 * has asked for says nothing of a lost connection either.
 */
export function syncLiftPhotos(workoutId: string, unasked = false): Promise<void> {
  const inTurn = turns.get(workoutId) ?? makeQueue();
  turns.set(workoutId, inTurn);
  const still = sameSession();
  return inTurn(async () => {
    if (still()) await sync(workoutId, still, unasked);
  });
}

/** Whether anybody besides the user sees the workout: asked anew each time, for it may have changed meanwhile. */
async function isSharedNow(workoutId: string): Promise<boolean> {
  const find = () => useGymData.getState().workouts.find(({ id }) => id === workoutId);
  if (!find()) await useGymData.getState().refresh();
  const workout = find();
  if (!workout || isPrivate(workout)) return false;
  // Where the backend doesn't tell in time, what it told last counts.
  const { workouts } = (await knownPrivacy()) ?? usePrivacy.getState().privacy;
  return workouts !== 'me';
}

async function sync(workoutId: string, still: () => boolean, unasked: boolean) {
  const { load, base64, setPosted } = useLiftPhotos.getState();
  await load();
  const isShared = await isSharedNow(workoutId);
  if (!still()) return;
  const { photos, takenBack } = useLiftPhotos.getState();
  const back = takenBack[workoutId];
  // That leaves the post also while nobody sees it: one day they may again.
  if (!isShared && !back) return;
  const entry = photos[workoutId];
  const posted = entry?.posted ?? [];
  const shots = toPost(entry).filter(({ id }) => isShared || posted.includes(id));
  const takenOff =
    back?.length === 0 ? undefined : (back ?? []).filter((id) => !shots.some((shot) => shot.id === id));
  let sent: LiftPhotosUpload['photos'] = [];
  const send = async (known: readonly string[]) => {
    sent = [];
    for (const { id } of shots) {
      const image = known.includes(id) ? undefined : await base64(workoutId, id);
      sent.push({ id, ...(image && { image }) });
    }
    return liftPhotoApi.putAll(workoutId, sent, takenOff);
  };

  try {
    let answer = await send(posted);
    if (isShared && answer.missing.length > 0) answer = await send(answer.photos);
    if (!still()) return;
    await setPosted(workoutId, answer.photos, answer.refused);
    retryLater(workoutId, answer.retry ?? []);
    if (answer.refused.length > 0) tellRefused(answer.refused.length);
  } catch (error) {
    if (!still()) return;
    // The workout was deleted, and its post with it.
    if (error instanceof ApiError && error.status === 410) return setPosted(workoutId, [], []);
    if (unasked) return;
    if (isGone(error)) return sendCover(workoutId, isShared ? shots[0] : undefined);
    if (back) caughtUp.delete(workoutId);
    if (!isShared) return;
    const told = (error instanceof Error ? error.message : String(error)).replace(workoutId, '<workout>');
    const props = {
      status: error instanceof ApiError ? error.status : 0,
      error: told.slice(0, 200),
      shots: (entry?.shots ?? []).map(({ id, file, hidden }) => ({
        id: typeof id,
        file: typeof file,
        hidden: !!hidden,
      })),
      sent: sent.map(({ id, image }) => ({ id: typeof id, image: image?.length ?? -1 })),
    };
    track('lift_photo_sync_failed', props, { server: true });
    if (isOff(error)) tell('Saved to your Lift photos', "Photos on posts aren't switched on yet.");
    else
      tell(
        "Couldn't update your post",
        back
          ? 'Friends still see what you took off it. Open this workout again to try once more.'
          : `Your photos are saved in your Lift photos. ${apiErrorMessage(error)}`,
      );
  }
}

const isOff = (error: unknown) => error instanceof ApiError && error.status === 503;

function tell(title: string, message: string) {
  haptic.warning();
  showAlert(title, message);
}

const tellRefused = (count: number) =>
  count === 1
    ? tell('This photo stays in your Lift photos', "It can't go on your post.")
    : tell(`${counted(count, 'photo')} stay in your Lift photos`, "They can't go on your post.");

/** Photos that could not be checked are sent once more by themselves, then when the user looks at them again. */
function retryLater(workoutId: string, retry: readonly string[]) {
  if (retry.length === 0) {
    retried.delete(workoutId);
  } else if (!retried.has(workoutId)) {
    retried.add(workoutId);
    const still = sameSession();
    setTimeout(() => still() && void syncLiftPhotos(workoutId), RETRY_MS);
  } else {
    retried.delete(workoutId);
    caughtUp.delete(workoutId);
    tell(
      'Not on your post yet',
      "Brovik couldn't check your photo just now. It goes on your post the next time you open this workout.",
    );
  }
}

/** For a backend that takes one photo for each post. */
async function sendCover(workoutId: string, cover?: LiftShot) {
  const image = cover && (await useLiftPhotos.getState().base64(workoutId, cover.id));
  if (image) await sendSinglePhoto(workoutId, image);
  else await liftPhotoApi.remove(workoutId).catch(() => {});
}

async function sendSinglePhoto(workoutId: string, image: string) {
  const still = sameSession();
  try {
    await liftPhotoApi.put(workoutId, image);
  } catch (error) {
    if (!still()) return;
    const reason = photoCheckText(error);
    if (error instanceof ApiError && error.status === 422) {
      await useLiftPhotos.getState().setShare(workoutId, 'me');
      tell('This photo stays in your Lift photos', reason ?? "It can't go on your post.");
    } else if (reason) tell('Not on your post yet', reason);
    else if (isOff(error)) tell('Saved to your Lift photos', "Photos on posts aren't switched on yet.");
    else tell("Couldn't add it to your post", `It's saved in your Lift photos. ${apiErrorMessage(error)}`);
  }
}

/** A workout that is shared again has a new post, without photos. */
export async function repostLiftPhotos(workoutId: string) {
  const { load, setPosted } = useLiftPhotos.getState();
  await load();
  if (useLiftPhotos.getState().photos[workoutId]?.share !== 'post') return;
  await setPosted(workoutId, [], []);
  await syncLiftPhotos(workoutId);
}

/**
 * When the user looks at the workout: sends what could not be sent, once for each start of the app. What was taken back is
 * tried each time. And what was on the post may have left it with the post, on another device.
 */
export function catchUp(workoutId: string) {
  const { photos, takenBack } = useLiftPhotos.getState();
  const entry = photos[workoutId];
  const wanted = toPost(entry);
  const isDue = workoutId in takenBack || wanted.some(({ id }) => !entry?.posted?.includes(id));
  if (!isDue && wanted.length > 0) void syncLiftPhotos(workoutId, true);
  if (!isDue || caughtUp.has(workoutId)) return;
  caughtUp.add(workoutId);
  void syncLiftPhotos(workoutId);
}

/** At each start: the user may never open the workouts again whose photos were taken back without a connection. */
export async function sendTakenBack() {
  await useLiftPhotos.getState().load();
  await Promise.all(Object.keys(useLiftPhotos.getState().takenBack).map((id) => syncLiftPhotos(id, true)));
}

/** Keeps picked images with the workout, and sends them to its post. Answers how many. */
export async function saveLiftPhotos(
  workoutId: string,
  date: DayDate,
  images: readonly string[],
  shared: boolean,
): Promise<number> {
  if (images.length === 0) return 0;
  try {
    const added = await useLiftPhotos.getState().add(workoutId, date, images);
    if (added > 0) {
      haptic.success();
      if (shared) void syncLiftPhotos(workoutId);
    }
    return added;
  } catch (error) {
    tell("Couldn't save the photo", apiErrorMessage(error, 'Please try again.'));
    return 0;
  }
}
