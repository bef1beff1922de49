import { useStore } from '@/store';
import { useModeOptions } from '@/store/lock-hooks';
import { usePrivacyNow } from '@/store/settings';

/** Whether friends see the running lock-in: its title, and how it ends. */
export function useIsPosted(): boolean {
  const mode = useStore(({ lockState }) => lockState?.activeModeId);
  const options = useModeOptions();
  return usePrivacyNow()?.lockIns !== 'me' && options.get(mode).postToSquad;
}
