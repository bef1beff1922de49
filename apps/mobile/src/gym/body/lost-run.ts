import { type BodyScan, DAY_MS, localDay, RELAXED_POSES, SCAN_POSES, type ScanPose } from '@brovik/shared';

import { track } from '@/api/analytics';
import { cameraModule } from '@/native/camera';
import { storedTextFor } from '@/store';

import { flexPicks, picksFrom, runPoses } from './capture/pose-run';
import {
  type CameraShot,
  cameraShots,
  dropShot,
  dropShots,
  keepShot,
  type PosePhotos,
  type PreparedPhotos,
  readDraft,
  saveDraft,
} from './scan-photos';

const LOOK_BACK_MS = 3 * DAY_MS;
/** Pictures further apart belong to different runs. */
const GAP_MS = 15_000;

/** Set once there is no lost run to look for. */
const lookedFor = storedTextFor('account', 'brovik.scan.recoveredRun2');

let running = false;
let looking = false;

/**
 * A timed run on this device. Its pictures lie in the account's folder from the moment they are taken, so that a run
 * which the system ends is found again. One that the user ends leaves nothing.
 */
export function beginRun(userId: string) {
  running = true;
  const began = Date.now();
  const times = new Map<number, number>();
  let keeping: Promise<unknown> = Promise.resolve();

  async function keepAt(uri: string, place: number) {
    await lookedFor.remove();
    const before = times.get(place);
    // A second apart in the run's order: no pause and no second try tears a run into two.
    const at = before === undefined ? began + place * 1000 : before + 1;
    const kept = await keepShot(userId, uri, at);
    times.set(place, at);
    if (before !== undefined) await dropShot(userId, before).catch(() => {});
    return kept;
  }
  return {
    /**
     * Takes over the picture of the run's pose at `place`, in place of an earlier one. Answers where it lies from now
     * on: without room in the folder, where the camera put it.
     */
    keep(uri: string, place: number): Promise<string> {
      const kept = keepAt(uri, place).catch(() => uri);
      keeping = kept;
      return kept;
    },
    end() {
      running = false;
      void keeping.then(() => dropShots(userId)).catch(() => {});
    },
  };
}

/** The last run with a picture of each side at least. */
export function lastRun(shots: readonly CameraShot[]): CameraShot[] | undefined {
  const runs: CameraShot[][] = [];
  for (const shot of shots) {
    const run = runs.at(-1);
    const last = run?.at(-1);
    if (run && last && shot.at - last.at <= GAP_MS) run.push(shot);
    else runs.push([shot]);
  }
  return runs.findLast(({ length }) => length >= RELAXED_POSES.length);
}

/** Which poses a run of that many pictures shows, by the flex poses that are chosen on this device. */
export function posesOfRun(length: number, picks: readonly ScanPose[]): readonly ScanPose[] {
  if (length === SCAN_POSES.length) return SCAN_POSES;
  return length === RELAXED_POSES.length + picks.length ? runPoses(picks) : RELAXED_POSES;
}

type Prepare = (photos: PosePhotos) => Promise<PreparedPhotos>;

async function recover(userId: string, scans: readonly BodyScan[], prepare: Prepare) {
  const draft = await readDraft(userId);
  if (draft) return { from: 'saved', photos: draft.poses.length };
  const since = Math.max(Date.now() - LOOK_BACK_MS, ...scans.map(({ createdAt }) => Date.parse(createdAt)));
  const shots = (await cameraShots(userId)).filter(({ at }) => at > since);
  const run = lastRun(shots);
  const first = run?.[0];
  if (!run || !first) return { from: 'none', photos: 0, shots: shots.length };
  const poses = posesOfRun(run.length, picksFrom(await flexPicks.read()));
  const photos = Object.fromEntries(poses.map((pose, index) => [pose, run[index]?.uri]));
  const taken = new Date(first.at);
  await saveDraft(userId, localDay(taken), await prepare(photos), taken);
  return { from: 'camera', photos: poses.length, shots: shots.length, run: run.length };
}

/** Makes a run that was interrupted a check-in that waits to be scored. Best effort: it tries again next time. */
export async function recoverLostRun(userId: string, scans: readonly BodyScan[], prepare: Prepare) {
  if (running || looking || !cameraModule()) return;
  looking = true;
  try {
    if (await lookedFor.read()) return;
    const outcome = await recover(userId, scans, prepare);
    if (running) return;
    await dropShots(userId);
    track('body_scan_recovered', outcome, { server: true });
    await lookedFor.write('1');
  } catch {
    // The next refresh looks again.
  } finally {
    looking = false;
  }
}
