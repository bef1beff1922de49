import { useStore } from './app-store';

/** Reads what could not be read before. A start that found no connection is made up for. */
export function readAgain(read: 'refreshLock' | 'refreshAlarm') {
  const store = useStore.getState();
  void (store.userId ? store[read]() : store.bootstrap());
}
