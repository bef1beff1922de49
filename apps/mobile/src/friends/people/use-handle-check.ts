import { useEffect, useState } from 'react';

import { squadApi } from '@/api/squad';
import { haptic } from '@/ui';

import type { HandleCheck } from './handle';

const PAUSE_MS = 350;

/** Asks whether a handle is free, once its typing pauses; nothing while there is none to ask about. */
export function useHandleCheck(handle: string | undefined): HandleCheck | undefined {
  const [check, setCheck] = useState<HandleCheck>();
  useEffect(() => {
    if (handle === undefined) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const answer = await squadApi.checkHandle(handle).catch(() => undefined);
      if (!isWanted || answer?.handle !== handle) return;
      if (answer.available) haptic.tick();
      setCheck(answer);
    }, PAUSE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [handle]);
  return check?.handle === handle ? check : undefined;
}
