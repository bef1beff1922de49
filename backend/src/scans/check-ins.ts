import { createHash } from 'node:crypto';
import {
  type BodyScan,
  BodyScanSchema,
  type BodyScanUpload,
  SCAN_POSES,
  type ScanPose,
  type ScanShare,
  scanOverall,
  scanPoses,
} from '@brovik/shared';
import type { Context } from '../context';
import { Refusal } from '../http/refusal';
import { localDay } from '../lock/lock';
import { checkinPhoto } from '../squad/post-photos';
import { takeDown } from '../squad/take-down';
import { newId } from '../store/ids';
import { jpegFrom } from '../store/photo';
import { kind } from '../store/records';
import { iso } from '../time';
import { checkInSummary } from './check-in-post';
import { scoreMuscles, withReasons } from './scoring';

/** Who sees a scan isn't in its record: its post says that. */
export const SCANS = kind('body-scan', BodyScanSchema);
const A_DAY = 3;

type Photos = Partial<Record<ScanPose, string>>;

function bytesOf(photo: string): Uint8Array {
  try {
    return jpegFrom(photo);
  } catch {
    throw new Refusal(400, "Those photos couldn't be read. Try others.");
  }
}

const hashOf = (jpeg: Uint8Array) => createHash('sha256').update(jpeg).digest('hex');

function hashesOf(photos: Photos): BodyScan['photoHash'] {
  const hashes = SCAN_POSES.flatMap((pose) => {
    const photo = photos[pose];
    return photo ? [[pose, hashOf(bytesOf(photo))]] : [];
  });
  return BodyScanSchema.shape.photoHash.parse(Object.fromEntries(hashes));
}

/** The photos of exactly this scan, as its phone has kept them. */
function photosOf(scan: BodyScan, photos: Photos): [ScanPose, Uint8Array][] {
  return scanPoses(scan).map((pose) => {
    const jpeg = bytesOf(photos[pose] ?? '');
    if (hashOf(jpeg) !== scan.photoHash?.[pose]) {
      throw new Refusal(400, "Those aren't the photos of this check-in.");
    }
    return [pose, jpeg];
  });
}

/**
 * The body check-ins of the accounts. Photos are looked at and forgotten; only those of a check-in that is shared with
 * them are kept, as long as it is.
 */
export function checkIns(context: Context) {
  const { files, locks, now, posts, records } = context;

  /** A check-in's post has the scan's id. Without a post it is private, whoever took the post down. */
  function asShared(userId: string, scan: BodyScan): BodyScan {
    const post = posts.stored(userId, scan.id);
    if (!post) return { ...scan, share: 'private', postId: undefined };
    return { ...scan, share: post.summary.photos === true ? 'photos' : 'scores', postId: post.id };
  }

  /** Newest first. */
  const list = (userId: string): BodyScan[] =>
    records
      .of(userId)
      .list(SCANS)
      .sort((a, b) => (`${a.date} ${a.id}` < `${b.date} ${b.id}` ? 1 : -1))
      .map((scan) => asShared(userId, scan));

  function find(userId: string, id: string): BodyScan {
    const scan = records.of(userId).get(SCANS, id);
    if (!scan) throw new Refusal(410, 'This check-in is gone.');
    return asShared(userId, scan);
  }

  const dropPhotos = (userId: string, scan: BodyScan) => {
    for (const pose of scanPoses(scan)) files.remove(userId, checkinPhoto(scan.id, pose));
  };

  function writePost(userId: string, scan: BodyScan, photos: boolean) {
    const all = list(userId);
    const before = all[all.findIndex(({ id }) => id === scan.id) + 1];
    const { id, createdAt } = scan;
    const summary = checkInSummary(scan, photos, before);
    posts.change({ id, authorId: userId, createdAt, kind: 'checkin', refId: id, summary });
  }

  return {
    list,

    score(userId: string, { date, previous, ...photos }: BodyScanUpload): BodyScan {
      const photoHash = hashesOf(photos);
      const all = list(userId);
      // A phone that got no answer sends its photos again.
      const sent = all.find(
        (scan) =>
          scan.date === date && SCAN_POSES.every((pose) => scan.photoHash?.[pose] === photoHash?.[pose]),
      );
      if (sent) return sent;

      const { settings } = locks.read(userId);
      const today = localDay(settings, now());
      const made = all.filter(({ createdAt }) => localDay(settings, Date.parse(createdAt)) === today);
      if (made.length >= A_DAY) throw new Refusal(429, 'Three scans a day is the limit. Try again tomorrow.');

      const id = newId(now());
      const muscles = scoreMuscles(
        { photoHash },
        all.find((scan) => scan.id === previous?.id),
      );
      const scan: BodyScan = {
        id,
        date,
        createdAt: iso(now()),
        overall: scanOverall(muscles),
        muscles,
        notes: [],
        share: 'private',
        shareable: true,
        photoHash,
      };
      return records.of(userId).put(SCANS, scan, id);
    },

    share(userId: string, id: string, share: ScanShare, photos: Photos): BodyScan {
      const scan = find(userId, id);
      if (share === 'private') takeDown(context, userId, id);
      if (share === 'scores') {
        dropPhotos(userId, scan);
        writePost(userId, scan, false);
      }
      if (share === 'photos') {
        if (!scan.shareable) throw new Refusal(422, "These photos can't be shared.");
        const jpegs = photosOf(scan, photos);
        try {
          for (const [pose, jpeg] of jpegs) files.save(userId, checkinPhoto(id, pose), jpeg);
          writePost(userId, scan, true);
        } catch (error) {
          // What can't be shared whole is not kept in part.
          dropPhotos(userId, scan);
          if (scan.share !== 'private') writePost(userId, scan, false);
          throw error;
        }
      }
      return find(userId, id);
    },

    /** Says why each muscle scored as it did. The scores stay. */
    explain(userId: string, id: string, photos: Photos): BodyScan {
      const scan = find(userId, id);
      photosOf(scan, photos);
      const muscles = withReasons(scan.muscles, scanPoses(scan));
      records.of(userId).put(SCANS, { ...scan, muscles }, id);
      return find(userId, id);
    },

    remove(userId: string, id: string) {
      const all = list(userId);
      const at = all.findIndex((scan) => scan.id === id);
      const [scan, next] = [all[at], all[at - 1]];
      if (!scan) return;
      takeDown(context, userId, id);
      records.of(userId).remove(SCANS, id);
      // The next one's post tells how much has changed since this one.
      if (next && next.share !== 'private') writePost(userId, next, next.share === 'photos');
    },
  };
}
