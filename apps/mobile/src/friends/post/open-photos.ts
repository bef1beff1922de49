import { router } from 'expo-router';

import { squadHref } from '../squad-href';

/** Opens the viewer on photos by their media paths, at one of them. */
export const openPhotos = (paths: readonly string[], index = 0) =>
  router.push(squadHref('/squad/photos', { photos: JSON.stringify(paths), at: String(index) }));

/** Opens the viewer on the photos of a body check-in, at one pose. */
export const openCheckin = (author: string, scan: string, side: string, poses: readonly string[]) =>
  router.push(squadHref('/squad/photos', { author, scan, side, poses: poses.join('|') }));
