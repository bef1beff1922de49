import { useEventListener } from 'expo';
import { Image } from 'expo-image';
import type * as ExpoVideo from 'expo-video';
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { MediaSource } from '@/api/media';
import { onAccountChange } from '@/store';

export type PosterProps = { source: MediaSource; fit: 'cover' | 'contain' };

/** Why a film doesn't play: there is none for this viewer, it can't be had now, or it can't be read. */
export type FilmFailure = 'missing' | 'unreachable' | 'broken';

export type VideoProps = PosterProps & {
  play: boolean;
  /** Lets the viewer pause it, where there is a mouse and a keyboard. */
  pausable?: boolean;
  /** Called with the film's length in seconds. */
  onLoad?: (seconds: number) => void;
  onFail?: (why: FilmFailure) => void;
};

// Posters show faces: the next account must not find them in memory.
onAccountChange(() => void Image.clearMemoryCache());

/** The still that stands for a film until it runs. It fills its parent, and no file of it is kept. */
export const FilmPoster = ({ source, fit }: PosterProps) => (
  <Image source={source} contentFit={fit} cachePolicy="memory" style={StyleSheet.absoluteFill} />
);

function videoOf({ useVideoPlayer, VideoView }: typeof ExpoVideo): ComponentType<VideoProps> {
  return function Video({ source, fit, play, onLoad, onFail }) {
    const player = useVideoPlayer({ ...source, useCaching: false }, (made) => {
      made.muted = true;
      made.loop = true;
      made.audioMixingMode = 'mixWithOthers';
    });
    const [drawn, setDrawn] = useState(false);
    useEventListener(player, 'sourceLoad', ({ duration }) => onLoad?.(duration));
    useEventListener(player, 'statusChange', ({ status }) => {
      if (status === 'error') onFail?.('unreachable');
    });
    useEffect(() => {
      if (play) player.play();
      else player.pause();
    }, [player, play]);
    return (
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls={false}
        allowsPictureInPicture={false}
        onFirstFrameRender={() => setDrawn(true)}
        style={[StyleSheet.absoluteFill, { opacity: drawn ? 1 : 0 }]}
      />
    );
  };
}

function load(): ComponentType<VideoProps> | undefined {
  try {
    return videoOf(require('expo-video') as typeof ExpoVideo);
  } catch {
    return undefined;
  }
}

const video = load();

/** What plays a film: muted, in a loop, over its poster. Nothing in a build without a player. */
export const videoModule = () => video;
