import { useCallback, useState } from 'react';

import { tellIfNotSaved } from './alert/show-failure';

/** What a control was set to, until that is saved or has failed: it shows at once, and the next press starts from it. */
export function useWish<T>() {
  const [wish, setWish] = useState<{ value: T }>();
  const make = useCallback(async (value: T, save: (value: T) => Promise<unknown>) => {
    const made = { value };
    setWish(made);
    const saved = save(value);
    tellIfNotSaved(saved);
    await saved.catch(() => {});
    setWish((now) => (now === made ? undefined : now));
  }, []);
  return [wish?.value, make] as const;
}
