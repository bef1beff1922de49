import { create } from 'zustand';

/** "connect" asks for all of Health, "heartRate" for the heart rate alone. */
export type HealthAskKind = 'connect' | 'heartRate';
export type HealthAsk = { kind: HealthAskKind; done: () => void };

const useAsk = create<{ open: HealthAsk | null }>(() => ({ open: null }));

/** The explainer that stands before the system's Health question now. */
export const useHealthAsk = () => useAsk((state) => state.open);

/** Opens the explainer; resolves when it has ended. Whoever waited for an earlier one goes on. */
export function showHealthAsk(kind: HealthAskKind = 'connect'): Promise<void> {
  useAsk.getState().open?.done();
  return new Promise((resolve) => {
    const ask: HealthAsk = {
      kind,
      done() {
        if (useAsk.getState().open === ask) useAsk.setState({ open: null });
        resolve();
      },
    };
    useAsk.setState({ open: ask });
  });
}
