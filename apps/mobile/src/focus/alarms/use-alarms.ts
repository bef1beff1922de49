import { useEffect, useState } from 'react';

import { useStore } from '@/store';

import { useWithoutDeleted } from './deleted';

/**
 * The account's alarms, read anew. They count as loaded when the reading has ended, whatever its outcome: without
 * `settings` it has failed then.
 */
export function useAlarms() {
  const settings = useStore((state) => state.alarmSettings);
  const alarms = useWithoutDeleted(settings?.alarms);
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    void useStore
      .getState()
      .refreshAlarm()
      .then(() => setSettled(true));
  }, []);
  return { settings, alarms, loaded: settings !== null || settled };
}
