/*
 * Gives the browser the same zoomable photo from plain elements and leaves the gestures to
 * `watchZoom`. Each render puts the newest sizes and callbacks into one ref that the gesture code
 * reads. So the listeners are attached once, and a new render doesn't reset the zoom.
 */
import { useEffect, useRef } from 'react';

import { haptic, useHint, useMotion } from '@/ui';

import { fittedSize } from './zoom';
import { watchZoom, type ZoomRoom } from './zoom-gestures';
import type { ZoomPhotoProps } from './zoom-photo';

export function ZoomPhoto({
  width,
  height,
  top,
  bottom,
  ratio,
  label,
  tabIndex,
  onTap,
  onZoom,
  children,
}: ZoomPhotoProps) {
  const { reduce } = useMotion();
  const page = useRef<HTMLDivElement>(null);
  const photo = useRef<HTMLDivElement>(null);
  const hinted = useHint('Pinch or double tap to zoom', page as never);
  const size = { width, height: Math.max(0, height - top - bottom) };
  const room = useRef<ZoomRoom>(null as never);
  room.current = { top, room: size, photo: fittedSize(size, ratio), reduce, onTap, onZoom };

  useEffect(() => {
    if (!page.current || !photo.current) return;
    // The function that stops the watching is returned as the effect's cleanup, which takes
    // listeners and timers away on unmount.
    return watchZoom(page.current, photo.current, () => room.current, haptic.tick);
  }, []);

  return (
    // biome-ignore lint/a11y/useSemanticElements: the photo's own gestures decide what a press is.
    <div
      ref={hinted as never}
      role="button"
      tabIndex={tabIndex}
      aria-label={label}
      onKeyDown={({ key }) => {
        // A `div` makes no click out of a key press, even with the role of a button, so both keys
        // are handled here.
        if (key === 'Enter' || key === ' ') onTap();
      }}
      style={{
        position: 'relative',
        width,
        height,
        overflow: 'hidden',
        cursor: 'zoom-in',
        outlineOffset: -3,
      }}
    >
      <div ref={photo} style={{ position: 'absolute', top, left: 0, width, height: size.height }}>
        {children}
      </div>
    </div>
  );
}
