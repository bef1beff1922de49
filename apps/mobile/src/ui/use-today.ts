import { type DayDate, localDay } from '@brovik/shared';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { onForeground } from '@/native/on-foreground';

const MINUTE = 60_000;

/** The calendar day. Screens stay open for days, so it goes on while one is shown. */
export function useToday(): DayDate {
  const [today, setToday] = useState(() => localDay());
  useFocusEffect(
    useCallback(() => {
      const look = () => setToday(localDay());
      look();
      const timer = setInterval(look, MINUTE);
      const stop = onForeground(look);
      return () => {
        clearInterval(timer);
        stop();
      };
    }, []),
  );
  return today;
}
