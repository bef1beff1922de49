import { type ExerciseVideo, embedUrl } from './exercise-videos';

export const canEmbed = () => true;

/** The video service's player. It fills its box. */
export const VideoFrame = ({ video }: { video: ExerciseVideo }) => (
  <iframe
    src={embedUrl(video)}
    title={video.title ?? 'How to do it'}
    allow="autoplay; encrypted-media; picture-in-picture; fullscreen"
    referrerPolicy="strict-origin-when-cross-origin"
    style={{ display: 'block', width: '100%', height: '100%', border: 0 }}
  />
);
