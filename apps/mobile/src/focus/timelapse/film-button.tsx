/*
 * Two chips for the timelapse, both fed by useTimelapse. One toggles the setting, the other opens
 * the recorder route for the running lock-in.
 */
import { router } from 'expo-router';

import { IconChip } from '@/ui';

import { useTimelapse } from './use-timelapse';

/** Switches the filming of lock-ins on and off. */
export function FilmSwitch() {
  const { on, toggle } = useTimelapse();
  return (
    <IconChip
      icon="film"
      label={on ? 'Timelapse on' : 'Timelapse off'}
      caption="Timelapse"
      value={on ? 'On' : 'Off'}
      on={on}
      onPress={toggle}
    />
  );
}

/** Opens the camera on the running lock-in. */
export function FilmButton({ lockedSince }: { lockedSince?: string }) {
  const { hasFootage } = useTimelapse(lockedSince);
  // Footage from earlier in this lock-in turns Start into Resume, and the same flag lights the
  // chip.
  const verb = hasFootage ? 'Resume' : 'Start';
  return (
    <IconChip
      icon="film"
      label={`${verb} timelapse`}
      caption="Timelapse"
      value={verb}
      on={hasFootage}
      onPress={() => router.push('/lock/timelapse')}
    />
  );
}
