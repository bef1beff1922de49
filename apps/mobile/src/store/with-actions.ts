import type { StoreApi, UseBoundStore } from 'zustand';

/** The store with what changes it, which also who has written to it before, or resets it, doesn't undo. */
export function withActions<S extends object, A extends object>(
  store: UseBoundStore<StoreApi<S>>,
  actions: A,
): UseBoundStore<StoreApi<S & A>> {
  Object.assign(store.getInitialState(), actions);
  store.setState(actions as unknown as Partial<S>);
  return store as unknown as UseBoundStore<StoreApi<S & A>>;
}
