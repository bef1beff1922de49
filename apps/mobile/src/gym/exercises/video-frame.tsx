import type { ExerciseVideo } from './exercise-videos';

/** The phone opens videos in the service's own app or the browser. */
export const canEmbed = () => false;

export const VideoFrame = (_: { video: ExerciseVideo }) => null;
