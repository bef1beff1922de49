import { useCallback, useState } from 'react';

/** What a control was set to, until that is saved or has failed: it shows at once, and the next press starts from it. */
export function useWish<T>() {
  const [wish, setWish] = useState<{ value: T }>();
  const make = useCallback(async (value: T, save: (value: T) => Promise<unknown>) => {
    const made = { value };
    setWish(made);
    await save(value).catch(() => {});
    setWish((now) => (now === made ? undefined : now));
  }, []);
  return [wish?.value, make] as const;
}
