/*
 * Asks about one task, given by the route's parameters, and marks it done with or without a photo.
 * The sheet closes by itself when the question no longer holds: there is no id, a lock runs again,
 * or the backend names another current task or none. The last is found by asking at intervals and
 * on each return to the foreground.
 */
import { tookLabel } from '@brovik/shared';
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';

import { tasksApi } from '@/api/tasks';
import { onForeground } from '@/native/on-foreground';
import { useStore } from '@/store';
import { useKeptToMe } from '@/store/settings';
import { Btn, haptic, LinkBtn, SheetBody, SoftBtn, T, Title, useCloseTo } from '@/ui';

import { chooseTaskPhoto } from './choose-photo';
import { markTaskDone } from './mark-done';

const CHECK_MS = 5000;

/** Asks whether the task of the lock-in that has just ended is finished. */
export function TaskDoneSheet() {
  const {
    id = '',
    title = '',
    minutes,
  } = useLocalSearchParams<{ id: string; title: string; minutes: string }>();
  // Covers both the request and the preparation of a photo, so neither button can start a second
  // answer meanwhile.
  const [marking, setMarking] = useState(false);
  const keptToMe = useKeptToMe('tasks');
  const lockedAgain = useStore(({ lockState }) => !!lockState?.shouldLock);
  const close = useCloseTo('/lock');
  useEffect(() => haptic.light(), []);
  useWhenTaskIsOver(id, close);
  // Opened by its address alone there is no task to ask about. Once locked again, "Unlocked" isn't so.
  const isOver = !id || lockedAgain;
  // Closing navigates, which belongs in an effect and not in the render.
  useEffect(() => {
    if (isOver) close();
  }, [isOver, close]);

  const finish = async (photo?: string) => {
    setMarking(true);
    const done = await markTaskDone(id, photo);
    setMarking(false);
    // After a failure the user has already been told, and the sheet stays for another try.
    if (done) close();
  };
  // Draws nothing during the moment until the effect above has closed the sheet.
  if (!id) return null;
  return (
    <SheetBody>
      <T v="sub" muted num>
        {`Unlocked · ${tookLabel(Number(minutes) || 0)}`}
      </T>
      <Title>{title ? `Did you finish "${title}"?` : 'Did you finish your task?'}</Title>
      <Btn label={keptToMe ? 'Done' : 'Done · post it'} loading={marking} onPress={() => finish()} />
      <SoftBtn
        wide
        icon="camera"
        label="Done, with a photo"
        disabled={marking}
        onPress={() => chooseTaskPhoto(finish, { onPreparing: setMarking })}
      />
      <LinkBtn label="Not yet" onPress={close} />
    </SheetBody>
  );
}

/** Notices that the task has been marked done elsewhere. */
function useWhenTaskIsOver(id: string, run: () => void) {
  useEffect(() => {
    const check = async () => {
      // A failed request must not look like "no current task", which would close the sheet
      // whenever the network drops. Hence a value of its own.
      const current = await tasksApi.current().catch(() => 'unknown' as const);
      if (current !== 'unknown' && current?.id !== id) run();
    };
    // The first check comes after five seconds or with the next return to the foreground, not on
    // mounting. A new `id` or `run` starts the interval afresh.
    const timer = setInterval(check, CHECK_MS);
    const stopWatching = onForeground(check);
    return () => {
      clearInterval(timer);
      stopWatching();
    };
  }, [id, run]);
}
