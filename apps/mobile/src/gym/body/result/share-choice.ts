/*
 * Holds the rules for when a check-in can be shared with its photos, and the texts for each level,
 * refusal and failure. The screen derives photosOff here once and hands it to the card, so that
 * the proposed level and the disabled option follow the same rule.
 */
import { type BodyScan, type ScanShare, scanPoses } from '@brovik/shared';

import { THIS_DEVICE } from '@/native/this-device';

import type { ShareFailure } from '../scan-api';
import type { PosePhotos } from '../scan-photos';

/** Why a check-in can't be shared with its photos. */
export type PhotosOff = 'unshareable' | 'not_here';

/**
 * False without a record of photos and when even one pose lacks an address: a scan of front and
 * back with only front kept gives false.
 */
export const hasAllPhotos = (scan: BodyScan, photos?: PosePhotos) =>
  !!photos && scanPoses(scan).every((pose) => photos[pose]);

export function photosOffFor(scan: BodyScan, areHere: boolean): PhotosOff | undefined {
  // Comes first, because having the photos here doesn't help when they can't be shared. After
  // that, a scan already shared with photos stays allowed without them on this device, while a
  // private one gives 'not_here'.
  if (!scan.shareable) return 'unshareable';
  return scan.share === 'photos' || areHere ? undefined : 'not_here';
}

export const PHOTOS_OFF: Record<PhotosOff, string> = {
  unshareable: "With photos is off for this check-in: these photos can't be shared. Your scores can.",
  not_here: `With photos is off for this check-in: its photos aren't on ${THIS_DEVICE}. Your scores can.`,
};

/** What each level shows to friends, and what becomes of the photos: `areHere` tells whether this device keeps them. */
export function shareText(share: ScanShare, scan: BodyScan, areHere: boolean): string {
  if (share === 'photos')
    return `Friends see your score, top muscles and ${areHere ? 'these' : 'its'} photos. Make it private any time and they're deleted from Brovik.`;
  // Only a scan now shared with photos has any to lose, and the loss is told only when this device
  // has no full set.
  const deleted = !areHere && scan.share === 'photos' ? ' Its photos are deleted from Brovik.' : '';
  if (share === 'scores')
    return `Friends see your score and top muscles.${areHere ? ` Your photos are kept only on ${THIS_DEVICE}.` : deleted}`;
  return `Private check-ins stay private: only you see this one${areHere ? `, and your photos are kept only on ${THIS_DEVICE}` : ''}.${deleted}`;
}

export const MAKE_USUAL: Record<ScanShare, string> = {
  private: 'Keep check-ins private from now on?',
  scores: 'Share check-in scores from now on?',
  photos: 'Share check-ins with photos from now on?',
};

/**
 * Leaves out 'failed', for which the screen shows the error itself.
 */
export const SHARE_FAILED: Record<Exclude<ShareFailure, 'failed'>, { title: string; text: string }> = {
  off: {
    title: "Sharing isn't available yet",
    text: 'Your scan is saved. Try again after the next update.',
  },
  unshareable: { title: "These photos can't be shared", text: 'Your scores can.' },
  photos: {
    title: "Couldn't share these photos",
    text: `This check-in's photos aren't on ${THIS_DEVICE}. Your scores can still be shared.`,
  },
};
