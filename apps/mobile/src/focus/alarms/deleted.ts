import { createFor } from '@/store';

/** Alarms and routines that the user has deleted, though the backend has yet to hear of it: until then they hold. */
const useDeleted = createFor<{ ids: readonly string[] }>('account', () => ({ ids: [] }));

/** Takes one off the lists at once; it is back when it couldn't be deleted. */
export async function hideDeleted(id: string, deletion: Promise<void>): Promise<void> {
  useDeleted.setState(({ ids }) => ({ ids: [...ids, id] }));
  try {
    await deletion;
  } finally {
    useDeleted.setState(({ ids }) => ({ ids: ids.filter((other) => other !== id) }));
  }
}

export function useWithoutDeleted<T extends { id: string }>(items: readonly T[] = []): T[] {
  const ids = useDeleted((state) => state.ids);
  return items.filter(({ id }) => !ids.includes(id));
}
