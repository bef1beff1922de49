import { create } from 'zustand';

export type LocationAskStep = 'whileUsing' | 'always';
/** Finding where the user is, noticing arrivals, or finding who lifted at the same gym. */
export type LocationAskReason = 'here' | 'arrive' | 'lifted';
export type LocationAsk = { step: LocationAskStep; why: LocationAskReason; go: () => void };

const useAsk = create<{ open: LocationAsk | null }>(() => ({ open: null }));

/** The explainer that stands before the system's location question now. */
export const useLocationAsk = () => useAsk((state) => state.open);

/** Opens the explainer; resolves when the user goes on. Whoever waited for an earlier one goes on too. */
export function showLocationAsk(step: LocationAskStep, why: LocationAskReason): Promise<void> {
  useAsk.getState().open?.go();
  return new Promise((go) => useAsk.setState({ open: { step, why, go } }));
}

export function closeLocationAsk() {
  const { open } = useAsk.getState();
  if (!open) return;
  useAsk.setState({ open: null });
  open.go();
}
