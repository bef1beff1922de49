import { useEffect, useState } from 'react';

import { whenOutdated } from '@/store/when-outdated';

/**
 * Whether a page couldn't load the picture at this address, as `onError` tells: it is left out then, or the browser draws
 * its own sign for a broken one. It is tried again with the connection.
 */
export function useMissing(address?: string) {
  const [missing, setMissing] = useState<string>();
  useEffect(() => (missing ? whenOutdated(() => setMissing(undefined)) : undefined), [missing]);
  return { isMissing: missing !== undefined && missing === address, onError: () => setMissing(address) };
}
