import { useStore } from '@/store';

/** What stops an alarm. Without a Block any tag does, and becomes it. */
export const useStopper = () =>
  useStore(({ alarmSettings, lockSettings }) =>
    alarmSettings && lockSettings && !alarmSettings.tagId && !lockSettings.tagId
      ? 'any NFC sticker'
      : 'your Block',
  );
