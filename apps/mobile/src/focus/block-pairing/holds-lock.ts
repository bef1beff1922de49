import { useStore } from '@/store';
import { showAlert } from '@/ui';

const advice = {
  replace: 'Tap your current Block to end the lock, then pair a different one.',
  remove: 'Tap your Block to end the lock, then you can remove it.',
};

/** Whether the paired Block holds a lock-in, which only it may end. The user is told so. */
export function holdsLock(wish: keyof typeof advice): boolean {
  const { lockSettings, lockState } = useStore.getState();
  const isLockedIn = lockState?.manualLock ?? lockSettings?.manualLock ?? false;
  const holds = isLockedIn && lockSettings?.tagId !== undefined;
  if (holds) showAlert('End your lock first', advice[wish]);
  return holds;
}
