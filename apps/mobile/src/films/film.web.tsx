import { type CSSProperties, useEffect, useRef, useState } from 'react';

import type { MediaSource } from '@/api/media';
import { BrovikIcon, filmColors } from '@/ui';

import type { FilmFailure, PosterProps, VideoProps } from './film';

export type * from './film';

const fill: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };

/**
 * The bytes of a film, or of its poster, under an address that only this page knows and only for as long as they
 * are on show. A browser can't send the session with a media element's own request, and would keep the answer.
 */
function useBytes({ uri, headers }: MediaSource, wanted: boolean, onFail?: (why: FilmFailure) => void) {
  const [url, setUrl] = useState<string>();
  const authorization = headers?.Authorization;
  const fail = useRef(onFail);
  fail.current = onFail;
  useEffect(() => {
    if (!wanted) return;
    const leaving = new AbortController();
    let made: string | undefined;
    const read = async () => {
      const answer = await fetch(uri, {
        headers: authorization ? { authorization } : {},
        cache: 'no-store',
        signal: leaving.signal,
      });
      if (!answer.ok) return fail.current?.(answer.status < 500 ? 'missing' : 'unreachable');
      const bytes = await answer.blob();
      if (leaving.signal.aborted) return;
      made = URL.createObjectURL(bytes);
      setUrl(made);
    };
    read().catch(() => leaving.signal.aborted || fail.current?.('unreachable'));
    return () => {
      leaving.abort();
      if (made) URL.revokeObjectURL(made);
      setUrl(undefined);
    };
  }, [uri, authorization, wanted]);
  return url;
}

export function FilmPoster({ source, fit }: PosterProps) {
  const url = useBytes(source, true);
  return url && <img alt="" src={url} draggable={false} style={{ ...fill, objectFit: fit }} />;
}

/** Whether at least half of an element can be seen. */
function useInSight(element: React.RefObject<Element | null>) {
  const [inSight, setInSight] = useState(false);
  useEffect(() => {
    if (!element.current) return;
    const observer = new IntersectionObserver(([entry]) => setInSight(!!entry?.isIntersecting), {
      threshold: 0.5,
    });
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [element]);
  return inSight;
}

function Video({ source, fit, play, pausable, onLoad, onFail }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const plays = useInSight(video) && play;
  const [wanted, setWanted] = useState(false);
  const [drawn, setDrawn] = useState(false);
  const [paused, setPaused] = useState(false);
  if (plays && !wanted) setWanted(true);
  const url = useBytes(source, wanted, onFail);

  useEffect(() => {
    if (!url) return;
    if (plays && !paused) void video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [url, plays, paused]);

  return (
    <>
      <video
        ref={video}
        src={url}
        muted
        loop
        playsInline
        disablePictureInPicture
        aria-hidden
        onLoadedMetadata={({ currentTarget: { duration } }) =>
          onLoad?.(Number.isFinite(duration) ? duration : 0)
        }
        onLoadedData={() => setDrawn(true)}
        onError={() => onFail?.('broken')}
        style={{ ...fill, objectFit: fit, opacity: drawn ? 1 : 0 }}
      />
      {pausable && drawn && (
        <button
          type="button"
          aria-label={paused ? 'Play timelapse' : 'Pause timelapse'}
          onClick={() => setPaused(!paused)}
          style={{ ...fill, ...stage }}
        >
          {paused && (
            <span style={mark}>
              <BrovikIcon name="play" size={34} color={filmColors.ink} />
            </span>
          )}
        </button>
      )}
    </>
  );
}

const stage: CSSProperties = {
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  border: 0,
  background: 'none',
  outlineColor: filmColors.ink,
  outlineOffset: -4,
};
const mark: CSSProperties = {
  display: 'flex',
  padding: 20,
  borderRadius: '50%',
  background: filmColors.glass,
};

export const videoModule = () => Video;
