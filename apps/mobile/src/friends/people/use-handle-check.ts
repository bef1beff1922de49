import type { HandleCheck } from '@brovik/shared';
import { useCallback, useEffect, useRef, useState } from 'react';

import { squadApi } from '@/api/squad';
import { whenOutdated } from '@/store/when-outdated';
import { haptic } from '@/ui';

const PAUSE_MS = 350;

/**
 * Asks whether a handle is free, once its typing pauses; nothing while there is none to ask about. After a
 * failure it is asked again.
 */
export function useHandleCheck(handle: string | undefined): HandleCheck | Error | undefined {
  const [last, setLast] = useState<{ handle: string; check: HandleCheck | Error }>();
  const wanted = useRef(handle);
  wanted.current = handle;

  const ask = useCallback(async () => {
    if (handle === undefined) return;
    const check = await squadApi.checkHandle(handle).catch((error: Error) => error);
    if (wanted.current !== handle) return;
    if (!(check instanceof Error) && check.available) haptic.tick();
    setLast({ handle, check });
  }, [handle]);
  useEffect(() => {
    const timer = setTimeout(ask, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [ask]);

  const check = last?.handle === handle ? last?.check : undefined;
  useEffect(() => (check instanceof Error ? whenOutdated(ask) : undefined), [check, ask]);
  return check;
}
