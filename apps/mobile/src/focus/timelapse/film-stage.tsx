/*
 * Shows one film over its poster, and a message in its place when it can't be played. A single
 * state runs the view: loading shows a spinner, playing leaves the video alone, and a FilmFailure
 * takes the video away and gives the reason. A retry returns to loading and raises the attempt
 * count, which is part of the keys, so React mounts a fresh poster and video instead of keeping
 * the failed ones.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useRetryHint } from '@/api/last-failure';
import { mediaSource } from '@/api/media';
import { posterPath, videoPath } from '@/api/timelapse';
import { type FilmFailure, FilmPoster, videoModule } from '@/films/film';
import { whenOutdated } from '@/store/when-outdated';
import { filmColors, T } from '@/ui';

import { GlassButton } from './glass';

export interface FilmStageProps {
  author: string;
  tl: string;
  own: boolean;
  /**
   * Can run more than once for a film, since a retry mounts a new player that reports its own
   * load.
   */
  onLoad: (seconds: number) => void;
  /** There is no such film for this viewer. */
  onMissing: () => void;
}

/** The film itself, whole on the screen, or why it doesn't show. */
export function FilmStage({ author, tl, own, onLoad, onMissing }: FilmStageProps) {
  // Falsy where there is no player. Then only the poster shows: the spinner is tied to it, and no
  // failure can come up without a video to report one.
  const Video = videoModule();
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'loading' | 'playing' | FilmFailure>('loading');
  // Leaves just the FilmFailure reasons, which also lets TypeScript narrow state where it is
  // passed to Failure.
  const failed = state !== 'loading' && state !== 'playing';

  const retry = () => {
    setState('loading');
    setAttempt(attempt + 1);
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <FilmPoster key={`poster ${attempt}`} source={mediaSource(posterPath(author, tl))} fit="contain" />
      {Video && !failed && (
        <Video
          key={attempt}
          source={mediaSource(videoPath(author, tl))}
          fit="contain"
          play
          pausable
          onLoad={(seconds) => {
            setState('playing');
            onLoad(seconds);
          }}
          onFail={(why) => {
            setState(why);
            // The other failures stay on the stage; only a missing film is passed up to the
            // caller.
            if (why === 'missing') onMissing();
          }}
        />
      )}
      {Video && state === 'loading' && (
        <View style={styles.middle}>
          <ActivityIndicator aria-label="Loading the video" size="large" color={filmColors.ink} />
        </View>
      )}
      {failed && <Failure why={state} own={own} onRetry={retry} />}
    </View>
  );
}

/**
 * Gives the title and the text. What is neither unreachable nor broken falls to the last pair,
 * where the author and other viewers read different reasons.
 */
const words = (why: FilmFailure, own: boolean, hint: string) => {
  if (why === 'unreachable') return ["Couldn't load the video", hint];
  if (why === 'broken') return ["This video can't be played", 'Its file is damaged.'];
  return own
    ? ['No timelapse here', "It was discarded, or its video hasn't arrived yet."]
    : ['Not shared with you', 'Its author may have taken it down.'];
};

function Failure({ why, own, onRetry }: { why: FilmFailure; own: boolean; onRetry: () => void }) {
  // The hint is asked for whatever the reason, because a hook can't be called conditionally; only
  // unreachable shows it.
  const [title, text] = words(why, own, useRetryHint());
  // Lets an unreachable film retry without a press. What whenOutdated returns becomes the effect's
  // cleanup; the other reasons subscribe to nothing.
  useEffect(() => (why === 'unreachable' ? whenOutdated(onRetry) : undefined), [why, onRetry]);
  return (
    <View style={styles.middle}>
      <View role="alert" style={styles.failure}>
        <T v="h3" center style={styles.ink}>
          {title}
        </T>
        <T v="sub" center style={styles.faint}>
          {text}
        </T>
      </View>
      {why === 'unreachable' && (
        <GlassButton onPress={onRetry} style={styles.retry}>
          <T v="sub" style={styles.ink}>
            Try again
          </T>
        </GlassButton>
      )}
    </View>
  );
}

/**
 * With box-none the middle layer takes no touches itself, but the retry button inside it still
 * does.
 */
const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    pointerEvents: 'box-none',
  },
  failure: {
    maxWidth: 360,
    paddingHorizontal: 22,
    paddingVertical: 18,
    borderRadius: 18,
    gap: 4,
    backgroundColor: filmColors.glass,
    backdropFilter: filmColors.blur,
  },
  retry: { paddingHorizontal: 18 },
  ink: { color: filmColors.ink },
  faint: { color: filmColors.faintInk },
});
