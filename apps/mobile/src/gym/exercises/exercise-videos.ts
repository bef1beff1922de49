import { VIDEO_HOSTS } from '@/api/settings';

import { EXERCISE_VIDEO_TABLE } from './exercise-video-table';

/** A video of the video service. Only its id is always known. */
export interface ExerciseVideo {
  videoId: string;
  title?: string;
  channel?: string;
  durationSec?: number;
  /** Where the lesson begins. */
  startSec?: number;
}

function readRow(row: string): [exerciseId: string, video: ExerciseVideo] {
  const cells = row.split('|');
  const [exerciseId = '', videoId = '', length, start, channel] = cells.map((cell) => cell.trim());
  const video = {
    videoId,
    // It may hold the sign that parts the columns.
    title: cells.slice(5).join('|').trim() || undefined,
    channel: channel || undefined,
    durationSec: Number(length) || undefined,
    startSec: Number(start) || undefined,
  };
  return [exerciseId, video];
}

export const EXERCISE_VIDEOS: ReadonlyMap<string, ExerciseVideo> = new Map(
  EXERCISE_VIDEO_TABLE.trim().split('\n').map(readRow),
);

/** The how-to video of a library exercise. */
export const videoFor = (exerciseId?: string): ExerciseVideo | undefined =>
  exerciseId === undefined ? undefined : EXERCISE_VIDEOS.get(exerciseId);

export const embedUrl = ({ videoId, startSec }: ExerciseVideo) =>
  `https://${VIDEO_HOSTS.embed}/embed/${videoId}?autoplay=1&playsinline=1&rel=0${startSec ? `&start=${startSec}` : ''}`;

export const watchUrl = ({ videoId, startSec }: ExerciseVideo) =>
  `https://${VIDEO_HOSTS.watch}/watch?v=${videoId}${startSec ? `&t=${startSec}s` : ''}`;

export const thumbUrl = ({ videoId }: ExerciseVideo) =>
  `https://${VIDEO_HOSTS.stills}/vi/${videoId}/hqdefault.jpg`;
