import { useStore } from '@/store';

/** Between looks, in ms. The computer notices within seconds that its code was approved. */
const LOOKS = [3000, 3000, 4000, 10_000];

/** Reads the lock until it tells of the computer that was just linked, so that the Focus home shows it. */
export async function seeComputer() {
  for (const ms of LOOKS) {
    await new Promise((later) => setTimeout(later, ms));
    await useStore.getState().refreshLock();
    if (useStore.getState().lockState?.desktopLinked) return;
  }
}
