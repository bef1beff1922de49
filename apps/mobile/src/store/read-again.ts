import { useStore } from './app-store';

/** Reads what could not be read before. A start that found no connection is made up for. */
export function readAgain(read: 'refreshLock' | 'refreshAlarm'): Promise<unknown> {
  const store = useStore.getState();
  return store.userId ? store[read]() : store.bootstrap();
}
