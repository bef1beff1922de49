import { keptPhotoNames } from '@/native/kept-photos';
import { useStore } from '@/store';

const forget: Record<string, () => Promise<void>> = {
  'scan.': async () => (await import('@/gym/body/scan-store')).useScans.getState().refresh(),
  'lift.': async () => (await import('@/gym/photos/forget-deleted')).forgetDeletedWorkouts(),
};

/** A check-in or a workout may have been deleted on another device: its photos go from this one too. */
export async function forgetDeleted() {
  const { userId } = useStore.getState();
  if (!userId) return;
  for (const [start, drop] of Object.entries(forget)) {
    const names = await keptPhotoNames(userId, start).catch(() => []);
    // Without a connection the next start does it.
    if (names.length > 0) await drop().catch(() => {});
  }
}
