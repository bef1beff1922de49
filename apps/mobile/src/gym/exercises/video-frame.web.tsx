import { useEffect, useState } from 'react';

import { type ExerciseVideo, embedUrl } from './exercise-videos';

export const canEmbed = () => true;

/** The video service's player. It fills its box. */
export function VideoFrame({ video }: { video: ExerciseVideo }) {
  // A sheet that opens with it would give it the focus, and no Escape would reach the sheet.
  const [isOpen, setOpen] = useState(false);
  useEffect(() => setOpen(true), []);
  return (
    isOpen && (
      <iframe
        src={embedUrl(video)}
        title={video.title ?? 'How to do it'}
        allow="autoplay; encrypted-media; picture-in-picture; fullscreen"
        referrerPolicy="strict-origin-when-cross-origin"
        style={{ display: 'block', width: '100%', height: '100%', border: 0 }}
      />
    )
  );
}
