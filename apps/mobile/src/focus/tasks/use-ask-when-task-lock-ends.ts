import { router, useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { lockApi } from '@/api/lock';
import { tasksApi } from '@/api/tasks';

/**
 * Asks whether a task is finished when the lock-in that it was worked on in has ended. The Focus home runs it;
 * a lock-in that ends while another screen shows is asked about on the return.
 */
export function useAskWhenTaskLockEnds(manualLock: boolean, lockedSince: string | undefined) {
  const isFocused = useIsFocused();
  const running = useRef<string>(undefined);
  const [ended, setEnded] = useState<string>();

  useEffect(() => {
    if (manualLock) {
      running.current = lockedSince ?? running.current;
    } else if (running.current) {
      setEnded(running.current);
      running.current = undefined;
    }
  }, [manualLock, lockedSince]);

  useEffect(() => {
    if (!ended || !isFocused) return;
    let isLeft = false;
    void questionAbout(ended).then((question) => {
      // Who has gone on to another screen isn't fetched back.
      if (isLeft) return;
      setEnded(undefined);
      if (question) router.push(question);
    });
    return () => {
      isLeft = true;
    };
  }, [ended, isFocused]);
}

async function questionAbout(lock: string) {
  const task = await tasksApi.current().catch(() => undefined);
  if (task?.summary.lockSessionId !== lock) return undefined;
  const sessions = await lockApi.sessions(2).then(
    (answer) => answer.sessions,
    () => [],
  );
  const session = sessions.find(({ id }) => id === lock);
  const minutes = session?.minutes ?? Math.round((Date.now() - Date.parse(lock)) / 60_000);
  return {
    pathname: '/lock/task-done' as const,
    params: { id: task.id, title: String(task.summary.title ?? ''), minutes: String(minutes) },
  };
}
