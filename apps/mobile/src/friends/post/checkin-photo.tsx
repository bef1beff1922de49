import { SCAN_POSES, type ScanPose } from '@brovik/shared';

import { checkinPhotoPath, mediaSource } from '@/api/media';
import { Photo, type PhotoProps } from '@/ui';

/** The poses of a check-in's photos in the order of a scan; the front and the back where none is named. */
export function checkinPoses(text = ''): ScanPose[] {
  const named = text.split('|');
  const poses = SCAN_POSES.filter((pose) => named.includes(pose));
  return poses.length > 0 ? poses : ['front', 'back'];
}

interface CheckinPhotoProps extends Pick<PhotoProps, 'fit' | 'style' | 'onRatio'> {
  authorId: string;
  scanId: string;
  pose: ScanPose;
}

export const CheckinPhoto = ({ authorId, scanId, pose, ...photo }: CheckinPhotoProps) => (
  <Photo source={mediaSource(checkinPhotoPath(authorId, scanId, pose))} {...photo} />
);
