import { create } from 'zustand';

/** Whether a press-and-hold control is being held: pages don't scroll under the finger then. */
export const useHoldInProgress = create(() => ({ holding: false }));

export const setHoldInProgress = (holding: boolean) => useHoldInProgress.setState({ holding });
