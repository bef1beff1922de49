import { useStore } from '@/store';

/** Whether the account has a Block that ends its locks, or one that stops its alarms; undefined until that is read. */
export const useHasBlock = (ends: 'lock' | 'alarm') =>
  useStore((state) => {
    const settings = state[`${ends}Settings`];
    return settings ? settings.tagId !== undefined : undefined;
  });
