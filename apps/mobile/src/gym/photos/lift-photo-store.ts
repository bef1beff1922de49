import { type DayDate, LIFT_PHOTO_MAX } from '@brovik/shared';

import { prepareTaskPhoto } from '@/api/media';
import { makeQueue } from '@/api/queue';
import { dropPhotos, keepPhoto, keptPhotoBase64, keptPhotoNames } from '@/native/kept-photos';
import { createFor, onAccountChange, sameSession, storedFor, useStore, whenSignedIn } from '@/store';

/** A photo of a workout. Its picture is kept on this device under the name `file`. */
export interface LiftShot {
  id: string;
  file: string;
  /** When it was added. */
  at: string;
  /** The backend can't show it to others. */
  hidden?: true;
}

/** Whether the photos go with the workout's post, or stay with the user. */
export type LiftPhotoShare = 'post' | 'me';

export interface LiftPhotoEntry {
  workoutId: string;
  date: DayDate;
  share: LiftPhotoShare;
  /** What the backend has last told to be on the post. */
  posted?: string[];
  /** The first is the cover; there is always one. */
  shots: LiftShot[];
}

/** The photos that go with the workout's post, in their order. */
export const toPost = (entry?: LiftPhotoEntry): LiftShot[] =>
  entry?.share === 'post' ? entry.shots.filter(({ hidden }) => !hidden) : [];

type Entries = Readonly<Record<string, LiftPhotoEntry>>;
/** Without ids it is all of them: earlier versions kept only the workouts. */
type TakenBack = Readonly<Record<string, readonly string[]>>;

type LiftPhotos = {
  /** By the workout's id. */
  photos: Entries;
  /** By the workout: the photos that its post may still show although the user took them back. */
  takenBack: TakenBack;
  loaded: boolean;
  load: () => Promise<void>;
  /** Prepares and keeps picked images as far as there is room. Answers how many; it keeps all of those or fails. */
  add: (workoutId: string, date: DayDate, images: readonly string[]) => Promise<number>;
  setShare: (workoutId: string, share: LiftPhotoShare) => Promise<void>;
  removeShot: (workoutId: string, shotId: string) => Promise<void>;
  remove: (workoutId: string) => Promise<void>;
  setPosted: (workoutId: string, posted: string[], refused: readonly string[]) => Promise<void>;
  base64: (workoutId: string, shotId: string) => Promise<string | undefined>;
};

const stored = storedFor<Entries>('account', 'brovik.liftPhotos');
const storedTakenBack = storedFor<TakenBack | string[]>('account', 'brovik.liftPhotosTakenBack');
/** Beside the photos of other features on this device. */
export const keptName = ({ file }: Pick<LiftShot, 'file'>) => `lift.${file}`;

/** Two additions at once would find the same room. */
const adding = makeQueue();

let loading: Promise<void> | undefined;
onAccountChange(() => {
  loading = undefined;
});

/** Without the photos whose pictures left the device: a browser's go with the sign-out, and no backup has a phone's. */
function withPictures(photos: Entries, names?: readonly string[]): Entries {
  if (!names) return photos;
  const entries = Object.values(photos).map((entry) => ({
    ...entry,
    shots: entry.shots.filter((shot) => names.includes(keptName(shot))),
  }));
  return Object.fromEntries(
    entries.filter(({ shots }) => shots.length > 0).map((entry) => [entry.workoutId, entry]),
  );
}

function newShot(workoutId: string): LiftShot {
  const random = Math.random().toString(36).slice(2, 6);
  const id = Date.now().toString(36) + random;
  return { id, file: `${encodeURIComponent(workoutId)}-${id}.jpg`, at: new Date().toISOString() };
}

function signedInUser(): string {
  const { userId } = useStore.getState();
  if (!userId) throw new Error('Nobody is signed in.');
  return userId;
}

/** The photos that the user took of workouts. Only those that go with a post ever leave the device. */
export const useLiftPhotos = createFor<LiftPhotos>('account', (set, get) => {
  async function read() {
    await whenSignedIn();
    const still = sameSession();
    const { userId } = useStore.getState();
    const [photos, takenBack] = await Promise.all([stored.read(), storedTakenBack.read()]);
    const names = userId ? await keptPhotoNames(userId, 'lift.').catch(() => undefined) : undefined;
    const known = Array.isArray(takenBack) ? Object.fromEntries(takenBack.map((id) => [id, []])) : takenBack;
    if (still()) set({ photos: withPictures(photos ?? {}, names), takenBack: known ?? {}, loaded: true });
  }

  /** What was never read would be written over. Answers whether the user is still the same. */
  async function isRead(): Promise<boolean> {
    const still = sameSession();
    await get().load();
    return still();
  }

  /** Changes an entry; without photos it goes. */
  async function change(workoutId: string, to: (entry?: LiftPhotoEntry) => LiftPhotoEntry | undefined) {
    if (!(await isRead())) return;
    const { [workoutId]: before, ...others } = get().photos;
    const after = to(before);
    if (after === before) return;
    const photos = after && after.shots.length > 0 ? { ...others, [workoutId]: after } : others;
    set({ photos });
    await stored.write(photos);
  }

  async function takeBack(workoutId: string, shots: readonly string[]) {
    if (!(await isRead())) return;
    const { takenBack } = get();
    await setTakenBack(workoutId, [...new Set([...(takenBack[workoutId] ?? []), ...shots])]);
  }

  /** Nothing more of a workout: its post has none of them. */
  async function setTakenBack(workoutId: string, shots: readonly string[]) {
    const { [workoutId]: before, ...others } = get().takenBack;
    if (!before && shots.length === 0) return;
    const takenBack = shots.length > 0 ? { ...others, [workoutId]: shots } : others;
    set({ takenBack });
    await storedTakenBack.write(takenBack);
  }

  return {
    photos: {},
    takenBack: {},
    loaded: false,

    load: () => {
      loading ??= read();
      return loading;
    },

    add: async (workoutId, date, images) => {
      const userId = signedInUser();
      const still = sameSession();
      return adding(async () => {
        await get().load();
        const room = LIFT_PHOTO_MAX - (get().photos[workoutId]?.shots.length ?? 0);
        const shots: LiftShot[] = [];
        const drop = () => dropPhotos(userId, shots.map(keptName)).catch(() => {});
        try {
          // One after the other: a phone's memory doesn't hold six open photos.
          for (const image of images.slice(0, Math.max(0, room))) {
            const jpeg = await prepareTaskPhoto(image);
            const shot = newShot(workoutId);
            shots.push(shot);
            await keepPhoto(userId, keptName(shot), jpeg);
          }
        } catch (error) {
          await drop();
          throw error;
        }
        if (!still()) {
          await drop();
          return 0;
        }
        if (shots.length > 0)
          await change(workoutId, (entry) => ({
            share: 'post',
            ...entry,
            workoutId,
            date,
            shots: [...(entry?.shots ?? []), ...shots],
          }));
        return shots.length;
      });
    },

    setShare: async (workoutId, share) => {
      if (share === 'me') await takeBack(workoutId, get().photos[workoutId]?.shots.map(({ id }) => id) ?? []);
      await change(workoutId, (entry) => entry && { ...entry, share });
    },

    removeShot: async (workoutId, shotId) => {
      const userId = signedInUser();
      const shot = get().photos[workoutId]?.shots.find(({ id }) => id === shotId);
      if (!shot) return;
      await takeBack(workoutId, [shotId]);
      await change(
        workoutId,
        (entry) => entry && { ...entry, shots: entry.shots.filter(({ id }) => id !== shotId) },
      );
      await dropPhotos(userId, [keptName(shot)]).catch(() => {});
    },

    remove: async (workoutId) => {
      const userId = signedInUser();
      await get().load();
      const names = get().photos[workoutId]?.shots.map(keptName) ?? [];
      await change(workoutId, () => undefined);
      await setTakenBack(workoutId, []);
      await dropPhotos(userId, names).catch(() => {});
    },

    setPosted: async (workoutId, posted, refused) => {
      await change(
        workoutId,
        (entry) =>
          entry && {
            ...entry,
            posted,
            shots: entry.shots.map((shot) => (refused.includes(shot.id) ? { ...shot, hidden: true } : shot)),
          },
      );
      const { photos, takenBack } = get();
      const wanted = toPost(photos[workoutId]).map(({ id }) => id);
      const left = (takenBack[workoutId] ?? []).filter((id) => posted.includes(id) && !wanted.includes(id));
      await setTakenBack(workoutId, left);
    },

    base64: async (workoutId, shotId) => {
      const shot = get().photos[workoutId]?.shots.find(({ id }) => id === shotId);
      return shot && keptPhotoBase64(signedInUser(), keptName(shot));
    },
  };
});
