import {
  type BodyScan,
  type DayDate,
  isFlexPose,
  SCAN_POSES,
  type ScanShare,
  scanPoses,
} from '@brovik/shared';

import { requirePhotoConsent } from '@/ai-consent/gate';
import { api } from '@/api/account';
import { preparePhoto } from '@/api/media';
import { ApiError } from '@/api/req';
import { sameRecord } from '@/api/same-record';
import { PHOTOS_WAIT } from '@/native/kept-photos';
import { dropPickedCopy } from '@/native/picked-copies';
import { createFor, sameSession, useStore, whenSignedIn } from '@/store';

import { recoverLostRun } from './lost-run';
import { PhotosNotOnPhone, scanApi, scanFailure } from './scan-api';
import {
  clearDraft,
  deletePhotos,
  draftBase64,
  keepPhotos,
  keptScans,
  type PosePhotos,
  type PreparedPhotos,
  photosBase64,
  readDraft,
  type ScanDraft,
  saveDraft,
} from './scan-photos';
import type { WeighIn } from './scan-weights';

const TREND_WEEKS = 26;

type Scans = {
  /** Newest first. */
  scans: BodyScan[];
  /** A first refresh has ended, with or without success. */
  loaded: boolean;
  /** The last refresh failed. */
  error: boolean;
  /** The backend doesn't offer body scans yet. */
  off: boolean;
  /** Not there before the first try to read them has ended, and null when that failed. */
  weights?: WeighIn[] | null;
  /** A check-in that was photographed but not scored, kept on this device. */
  saved?: ScanDraft;

  refresh: () => Promise<void>;
  refreshWeights: () => Promise<void>;
  /** Has new photos scored. They leave the device only here, to share them, and to read why they scored so. */
  submit: (date: DayDate, photos: PosePhotos) => Promise<BodyScan>;
  scoreSaved: () => Promise<BodyScan>;
  deleteSaved: () => Promise<void>;
  setShare: (id: string, share: ScanShare) => Promise<BodyScan>;
  explain: (id: string) => Promise<BodyScan>;
  /** Gone at once, and back when it couldn't be deleted. */
  remove: (id: string) => Promise<void>;
};

async function prepareAll(photos: PosePhotos): Promise<PreparedPhotos> {
  const prepared: PosePhotos = {};
  // One after the other: a phone's memory doesn't hold twelve open photos.
  for (const pose of SCAN_POSES) {
    const uri = photos[pose];
    if (uri) prepared[pose] = await preparePhoto(uri);
  }
  const { front, back } = prepared;
  if (!front || !back) throw new Error('A check-in needs a front and a back photo.');
  return { ...prepared, front, back };
}

/** Whose photos are meant. What began for one account never goes on in the session of the next. */
function begin() {
  const { userId } = useStore.getState();
  const still = sameSession();
  const check = () => {
    if (!still()) throw new ApiError(0, '', 'the session has ended');
  };
  if (!userId) throw new ApiError(0, '', 'nobody is signed in');
  return { userId, still, check };
}
type Begun = ReturnType<typeof begin>;

export const useScans = createFor<Scans>('account', (set, get) => {
  /** The newest check-in whose relaxed poses are all here still. */
  async function photosBefore(userId: string) {
    for (const scan of get().scans) {
      const relaxed = scanPoses(scan).filter((pose) => !isFlexPose(pose));
      const photos = await photosBase64(userId, scan.id, relaxed);
      if (!photos) continue;
      const { front, back, left, right } = photos;
      return { id: scan.id, front, back, left, right };
    }
    return undefined;
  }

  const showDraft = async ({ userId, still }: Begun) => {
    const saved = await readDraft(userId).catch(() => undefined);
    if (still()) set({ saved });
  };

  async function score(begun: Begun, date: DayDate, photos: PreparedPhotos): Promise<BodyScan> {
    const { userId, still, check } = begun;
    let scan: BodyScan;
    try {
      await requirePhotoConsent();
      const previous = await photosBefore(userId);
      check();
      scan = await scanApi.create({ date, ...photos, previous });
    } catch (error) {
      const why = scanFailure(error);
      // Such photos can never score.
      if (why === 'bad_photos' || why === 'no_body') await clearDraft(userId).catch(() => {});
      await showDraft(begun);
      if (still() && why === 'off') set({ off: true });
      throw error;
    }
    // It has scored: that its photos can't be kept here changes nothing about that.
    await keepPhotos(userId, scan.id, photos).catch(() => {});
    await clearDraft(userId).catch(() => {});
    if (still()) set({ scans: [scan, ...get().scans.filter(({ id }) => id !== scan.id)], saved: undefined });
    return scan;
  }

  async function keptPhotos(id: string): Promise<PreparedPhotos> {
    const { userId, check } = begin();
    const scan = get().scans.find((each) => each.id === id);
    const photos = scan && (await photosBase64(userId, id, scanPoses(scan)));
    check();
    if (!photos) throw new PhotosNotOnPhone();
    return photos;
  }

  const replace = (scan: BodyScan) => {
    set({ scans: get().scans.map((each) => (each.id === scan.id ? scan : each)) });
    return scan;
  };

  return {
    scans: [],
    loaded: false,
    error: false,
    off: false,

    refresh: async () => {
      if (!(await whenSignedIn())) return set({ loaded: true, error: true });
      const begun = begin();
      const { still } = begun;
      try {
        const kept = await keptScans(begun.userId).catch(() => []);
        const scans = await scanApi.list();
        if (!still()) return;
        // The same list again isn't a new one: its photos would be read once more.
        const isNew = !sameRecord(scans, get().scans);
        set({ ...(isNew && { scans }), loaded: true, error: false, off: false });
        // Deleted on another device, or here without an answer. What was kept since the list was asked for isn't in it.
        for (const id of kept)
          if (!scans.some((scan) => scan.id === id)) await deletePhotos(begun.userId, id).catch(() => {});
        await recoverLostRun(begun.userId, scans, prepareAll);
      } catch (error) {
        if (!still()) return;
        const off = scanFailure(error) === 'off';
        set({ loaded: true, error: !off, off });
      }
      await showDraft(begun);
    },

    refreshWeights: async () => {
      if (!(await whenSignedIn())) return;
      const still = sameSession();
      const trend = await api.getNutritionTrend(TREND_WEEKS).catch(() => undefined);
      const weights = trend?.days.map(({ date, weightLb }) => ({ date, weightLb }));
      if (still()) set({ weights: weights ?? get().weights ?? null });
    },

    submit: async (date, photos) => {
      const begun = begin();
      // Where nothing is lost with them, photos that nobody may read aren't kept.
      if (!PHOTOS_WAIT) await requirePhotoConsent();
      const prepared = await prepareAll(photos);
      await saveDraft(begun.userId, date, prepared).catch(() => {});
      const scan = await score(begun, date, prepared);
      for (const uri of Object.values(photos)) void dropPickedCopy(uri).catch(() => {});
      return scan;
    },

    scoreSaved: async () => {
      const begun = begin();
      const draft = get().saved ?? (await readDraft(begun.userId));
      if (!draft) throw new Error("There's no saved check-in.");
      return score(begun, draft.date, await draftBase64(begun.userId, draft));
    },

    deleteSaved: async () => {
      const { userId, still } = begin();
      await clearDraft(userId);
      if (still()) set({ saved: undefined });
    },

    setShare: async (id, share) => {
      const photos = share === 'photos' ? await keptPhotos(id) : undefined;
      return replace(await scanApi.share(id, { share, ...photos }));
    },

    explain: async (id) => replace(await scanApi.reasons(id, await keptPhotos(id))),

    remove: async (id) => {
      const { userId, still } = begin();
      const { scans } = get();
      const others = scans.filter((scan) => scan.id !== id);
      set({ scans: others });
      try {
        await scanApi.remove(id);
      } catch (error) {
        if (still() && get().scans === others) set({ scans });
        throw error;
      }
      await deletePhotos(userId, id).catch(() => {});
      // A read that was faster may have brought it back.
      if (still()) set({ scans: get().scans.filter((scan) => scan.id !== id) });
    },
  };
});
