import { useEffect, useState } from 'react';

import { createFor, useStore } from '@/store';

/** Deleted by the user, though the backend has yet to hear of it. Until then the phone keeps them armed. */
const useDeleted = createFor<{ ids: readonly string[] }>('account', () => ({ ids: [] }));

/** Off the list at once, and back when it couldn't be deleted. */
export async function deleteAlarm(id: string): Promise<void> {
  useDeleted.setState(({ ids }) => ({ ids: [...ids, id] }));
  try {
    await useStore.getState().deleteAlarm(id);
  } finally {
    useDeleted.setState(({ ids }) => ({ ids: ids.filter((other) => other !== id) }));
  }
}

/**
 * The account's alarms, read anew. They count as loaded when the reading has ended, whatever its outcome: without
 * `settings` it has failed then.
 */
export function useAlarms() {
  const settings = useStore((state) => state.alarmSettings);
  const deleted = useDeleted((state) => state.ids);
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    void useStore
      .getState()
      .refreshAlarm()
      .then(() => setSettled(true));
  }, []);
  const alarms = settings?.alarms.filter(({ id }) => !deleted.includes(id)) ?? [];
  return { settings, alarms, loaded: settings !== null || settled };
}
