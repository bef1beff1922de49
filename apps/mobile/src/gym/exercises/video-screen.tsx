/*
 * Shows how to do the exercise named by the route: its name, a video or a note that there is none,
 * its cue and a button to close.
 */
import { EXERCISE_BY_ID } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';

import { Btn, Empty, SheetBody, T, Title, useCloseTo } from '@/ui';

import { videoFor } from './exercise-videos';
import { HowToVideo } from './how-to-video';

/** How an exercise is done. */
export function VideoScreen() {
  // A missing id becomes a blank one, so both lookups below still get a string.
  const { id = '' } = useLocalSearchParams<{ id: string }>();
  const close = useCloseTo('/gym');
  const exercise = EXERCISE_BY_ID.get(id);
  // Looked up apart from the exercise, so each can be missing without the other: the title and the
  // empty state cover either case.
  const video = videoFor(id);
  return (
    <SheetBody>
      <Title v="h2">{exercise?.name ?? 'How to do it'}</Title>
      {video ? <HowToVideo autoPlay video={video} /> : <Empty icon="play" title="No video for this one" />}
      {exercise?.cue && <T muted>{exercise.cue}</T>}
      <Btn kind="secondary" label="Done" onPress={close} />
    </SheetBody>
  );
}
