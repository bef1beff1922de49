/*
 * Shows the stored length on a chip that opens the length sheet; null, for no end time, leaves the
 * caption without a value.
 */
import { router } from 'expo-router';

import { lengthTag, lengthWords, useLockLength } from '@/focus/session/lock-length';
import { IconChip } from '@/ui';

/** The length of the next lock-in, in the tool row. */
export function LockForButton() {
  // Picks the minutes alone, so a change of the ending doesn't render the chip.
  const minutes = useLockLength((state) => state.minutes);
  return (
    <IconChip
      icon="timer"
      caption={minutes === null ? 'Until you stop' : 'Lock for'}
      value={minutes === null ? undefined : lengthTag(minutes)}
      label={
        minutes === null ? 'Lock length: until you stop. Change' : `Lock for ${lengthWords(minutes)}. Change`
      }
      onPress={() => router.push('/lock/length')}
    />
  );
}
